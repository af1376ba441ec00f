import type { ReactElement } from 'react';

export interface OverlaysProps {
  children: ReactElement;
  overlays: readonly ReactElement[];
}
