import type { ReactNode } from 'react';

export interface PagerPageProps {
  width: number;
  /** Beside the page in view: neither keys nor screen readers reach it. */
  isAside: boolean;
  children: ReactNode;
}
