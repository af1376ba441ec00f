import type { ReactElement } from 'react';

import type { ModalPresentationStyle } from './options';

export interface Layer {
  key: string;
  /**
   * This must stay the same object while nothing in it changes, so that covered layers do not
   * render again.
   */
  content: ReactElement;
  modal?: ModalPresentationStyle;
  animated: boolean;
  canSwipeBack?: boolean;
  statusBarStyle: 'light' | 'dark';
  title: string;
}

export interface LayersProps {
  layers: readonly Layer[];
  /** Called when the system has closed a layer itself, for example by a swipe. */
  onDismissed: (key: string) => void;
}
