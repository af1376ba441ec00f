import { Activity } from 'react';

import type { FoldingProps } from './FoldingProps';

/** Folds its content away, and back. Phones let the page glide meanwhile, by `animateNextLayout`. */
export const Folding = ({ isFolded, children }: FoldingProps) => (
  <Activity mode={isFolded ? 'hidden' : 'visible'}>{children}</Activity>
);
