import { useEffect } from 'react';

import { Navigation, useScreenId } from '#/platform/navigation';

/**
 * Names a screen that has no title in its bar: for screen readers and the browser's history. A window with one screen
 * does without it, and is not drawn again for it: there its heading is its name.
 */
export const useScreenName = (name?: string | null): void => {
  const screenId = useScreenId();
  useEffect(() => {
    if (name) Navigation.mergeOptions(screenId, { topBar: { name } });
  }, [screenId, name]);
};
