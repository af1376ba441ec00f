/*
 * Props shared by the native and web versions of `Collapsible`.
 */
import type { ReactNode } from 'react';

export interface CollapsibleProps {
  isCollapsed: boolean;
  /**
   * The web version then skips the animation on expanding, but still animates collapsing.
   */
  expandsInstantly?: boolean;
  children: ReactNode;
}
