import { useEffect } from 'react';

import type { ScreenName } from '#/config/ScreenNames';
import { waitForPaint, waitForIdle } from '#/platform/idle';
import { Navigation } from '#/platform/navigation';

/** Waits for the first paint: a browser can be idle before it, and the work would delay it. */
export const usePreloadScreens = (names: readonly ScreenName[]): void => {
  useEffect(() => {
    void waitForPaint()
      .then(waitForIdle)
      .then(() => Navigation.preloadScreens(names));
  }, [names]);
};
