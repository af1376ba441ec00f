import type { ReactElement } from 'react';

export interface OverlaysProps {
  /** What lies behind the overlays: no touch reaches it while there is one. */
  children: ReactElement;
  overlays: readonly ReactElement[];
}
