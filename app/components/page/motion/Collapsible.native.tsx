import { Activity } from 'react';

import type { CollapsibleProps } from './CollapsibleProps';

/** Folds its content away, and back. Phones let the page glide meanwhile, by `animateNextLayout`. */
export const Collapsible = ({ isCollapsed, children }: CollapsibleProps) => (
  <Activity mode={isCollapsed ? 'hidden' : 'visible'}>{children}</Activity>
);
