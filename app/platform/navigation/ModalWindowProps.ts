import type { ReactNode } from 'react';

export interface ModalWindowProps {
  isOpen: boolean;
  /** What a screen reader calls the window. */
  label?: string;
  /** A warning: a screen reader says what it holds as soon as it opens. */
  isAlert?: boolean;
  /** Android's back button, the browser's, or Escape. */
  onBack: () => void;
  children: ReactNode;
}
