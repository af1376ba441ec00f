import { useEffect } from 'react';

import type { ScreenName } from '#/config/ScreenNames';
import { waitForPaint, waitForIdle } from '#/platform/idle';
import { Navigation } from '#/platform/navigation';

/**
 * Loads the screens that the user can open from this one, once the app is idle. It waits for the
 * first paint, because a browser can be idle before that, and the work would delay the paint.
 */
export const usePreloadScreens = (names: readonly ScreenName[]): void => {
  useEffect(() => {
    void waitForPaint()
      .then(waitForIdle)
      .then(() => Navigation.preloadScreens(names));
  }, [names]);
};
