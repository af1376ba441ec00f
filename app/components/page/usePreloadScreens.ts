import { useEffect } from 'react';

import type { ScreenName } from '#/config/ScreenNames';
import { waitForPaint, waitForIdle } from '#/platform/idle';
import { Navigation } from '#/platform/navigation';

/**
 * Loads the screens that a press on this one opens, as soon as there is nothing else to do. A browser is idle already
 * while it waits to draw the picture of this one, which that work would keep waiting.
 */
export const usePreloadScreens = (names: readonly ScreenName[]): void => {
  useEffect(() => {
    void waitForPaint()
      .then(waitForIdle)
      .then(() => Navigation.preloadScreens(names));
  }, [names]);
};
