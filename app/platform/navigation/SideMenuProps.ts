/*
 * Lists what a side menu gets from its owner, which holds the open state.
 */
import type { ReactNode } from 'react';

export interface SideMenuProps {
  isOpen: boolean;
  width: number;
  onClose: () => void;
  children: ReactNode;
}
