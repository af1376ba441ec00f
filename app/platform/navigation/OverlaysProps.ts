import type { ReactElement } from 'react';

export interface OverlaysProps {
  /** Cannot be touched while there is an overlay. */
  children: ReactElement;
  overlays: readonly ReactElement[];
}
