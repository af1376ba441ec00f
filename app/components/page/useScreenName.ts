import { useEffect } from 'react';

import { Navigation, useScreenId } from '#/platform/navigation';

/**
 * Names a screen whose top bar has no title, for screen readers and the browser's history. A modal
 * with a single screen does not need it, as its heading names it.
 */
export const useScreenName = (name?: string | null): void => {
  const screenId = useScreenId();
  useEffect(() => {
    if (name) Navigation.mergeOptions(screenId, { topBar: { name } });
  }, [screenId, name]);
};
