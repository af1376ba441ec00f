import type { ReactNode } from 'react';

export interface FoldingProps {
  isFolded: boolean;
  /** It takes its whole height at once when it unfolds, so that the page can scroll there. */
  unfoldsAtOnce?: boolean;
  children: ReactNode;
}
