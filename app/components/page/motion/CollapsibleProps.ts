import type { ReactNode } from 'react';

export interface CollapsibleProps {
  isCollapsed: boolean;
  /** Expands without an animation, so that the page can scroll to the content at once. */
  expandsInstantly?: boolean;
  children: ReactNode;
}
