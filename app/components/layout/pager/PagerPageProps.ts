/*
 * Props that the native and the web version of a page share.
 */
import type { ReactNode } from 'react';

export interface PagerPageProps {
  width: number | '100%';
  height?: number | '100%';
  isInert: boolean;
  /**
   * The web version calls it when an inert page is clicked; the native one ignores it.
   */
  onActivate: () => void;
  children: ReactNode;
}
