import type { ReactNode } from 'react';

export interface CollapsibleProps {
  isCollapsed: boolean;
  /** It takes its whole height at once when it unfolds, so that the page can scroll there. */
  expandsInstantly?: boolean;
  children: ReactNode;
}
