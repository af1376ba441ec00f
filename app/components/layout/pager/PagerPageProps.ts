import type { ReactNode } from 'react';

export interface PagerPageProps {
  width: number | '100%';
  /** Left out, the page is as high as its content. */
  height?: number | '100%';
  /** Beside the page in view: neither keys nor screen readers reach it. */
  isInert: boolean;
  /** Brings it into view. */
  onActivate: () => void;
  children: ReactNode;
}
