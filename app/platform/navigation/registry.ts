import type { ComponentType } from 'react';

import type { PassProps } from './layout';
import type { ScreenOptions } from './options';

export type ScreenComponent = ComponentType<PassProps & { componentId: string }>;

interface RegisteredScreen {
  component: ScreenComponent;
  options?: (props: PassProps) => ScreenOptions;
  /** Loads the screen's code. The screen opens after a short wait even if this takes longer. */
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

export const isReady = (name: string): boolean => {
  const { load, isLoaded } = getScreen(name);
  return !load || (isLoaded?.() ?? false);
};

export const loadScreens = async (names: readonly string[]): Promise<boolean> => {
  await Promise.allSettled(names.map((name) => getScreen(name).load?.()));
  return names.every(isReady);
};

export const prepareScreens = (names: readonly string[]): Promise<unknown> | undefined => {
  if (names.every(isReady)) return undefined;
  return Promise.race([
    loadScreens(names),
    new Promise((resolve) => setTimeout(resolve, LOAD_GRACE_MS)),
  ]);
};
