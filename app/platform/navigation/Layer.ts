import type { ReactElement } from 'react';

import type { ModalPresentationStyle } from './options';

/** One thing on top of another: a screen in a stack, or a modal over the root. The last one is shown. */
export interface Layer {
  key: string;
  /** Keeps its identity while nothing in it changes, so that covered layers are not rendered again. */
  content: ReactElement;
  /** Absent for a screen that is pushed. */
  modal?: ModalPresentationStyle;
  animated: boolean;
  /** Whether an iPhone's swipe from the edge closes it. */
  canSwipeBack?: boolean;
  /** The system's own signs above it, such as the time. */
  statusBarStyle: 'light' | 'dark';
  /** What a screen reader says when the layer opens. */
  title: string;
}

export interface LayersProps {
  layers: readonly Layer[];
  /** The device itself has closed a layer. */
  onDismissed: (key: string) => void;
}
