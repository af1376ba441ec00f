import type { ReactNode } from 'react';

export interface ModalWindowProps {
  isOpen: boolean;
  label?: string;
  isAlert?: boolean;
  onBack: () => void;
  children: ReactNode;
}
