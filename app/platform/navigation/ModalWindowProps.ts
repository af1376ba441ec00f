import type { ReactNode } from 'react';

export interface ModalWindowProps {
  isOpen: boolean;
  label?: string;
  /** Screen readers announce the texts of an alert as soon as it opens. */
  isAlert?: boolean;
  /** Called for Android's back button, the browser's Back, and Escape. */
  onBack: () => void;
  children: ReactNode;
}
