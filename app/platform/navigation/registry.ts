import type { ComponentType } from 'react';

import type { PassProps } from './layout';
import type { ScreenOptions } from './options';

/** A screen's component. The host hands it the properties of its opener and its `componentId`. */
export type ScreenComponent = ComponentType<PassProps & { componentId: string }>;

interface RegisteredScreen {
  component: ScreenComponent;
  /** What the screen's own code asks of the host; read when it opens and after `refreshOptions`. */
  options?: (props: PassProps) => ScreenOptions;
  /** Loads the screen's code. The host waits a moment for it, so that a screen opens complete. */
  load?: () => Promise<unknown>;
  isLoaded?: () => boolean;
}

const LOAD_GRACE_MS = 150;

const screens = new Map<string, RegisteredScreen>();

export const registerScreen = (name: string, screen: RegisteredScreen): void => {
  screens.set(name, screen);
};

export const getScreen = (name: string): RegisteredScreen => {
  const screen = screens.get(name);
  if (!screen) throw new Error(`No screen is registered as "${name}"`);
  return screen;
};

/** Whether a screen's code is there. */
export const isReady = (name: string): boolean => {
  const { load, isLoaded } = getScreen(name);
  return !load || (isLoaded?.() ?? false);
};

/** Loads the code of screens, and answers whether all of it is there then. */
export const loadScreens = async (names: readonly string[]): Promise<boolean> => {
  await Promise.allSettled(names.map((name) => getScreen(name).load?.()));
  return names.every(isReady);
};

/** Gives the code of screens a moment to load. Answers nothing when all of it is there already. */
export const prepareScreens = (names: readonly string[]): Promise<unknown> | undefined => {
  if (names.every(isReady)) return undefined;
  return Promise.race([
    loadScreens(names),
    new Promise((resolve) => setTimeout(resolve, LOAD_GRACE_MS)),
  ]);
};
