import { useEffect } from 'react';

import type { ScreenName } from '#/config/ScreenNames';
import { whenIdle } from '#/platform/idle';
import { Navigation } from '#/platform/navigation';

/** Loads the screens that a press on this one opens, as soon as there is nothing else to do. */
export const useNextScreens = (names: readonly ScreenName[]): void => {
  useEffect(() => {
    void whenIdle().then(() => Navigation.preloadScreens(names));
  }, [names]);
};
