import { useEffect, useLayoutEffect, useSyncExternalStore } from 'react';

import { emit } from './events';
import { OpenScreens } from './OpenScreens';
import { getState, settleDrawing, subscribe } from './store';

/** The one component that draws the whole app. */
export const NavigationRoot = () => {
  const state = useSyncExternalStore(subscribe, getState, getState);
  useEffect(settleDrawing, [state]);
  // Before anything is painted: the start goes on meanwhile.
  useLayoutEffect(() => emit('appLaunched', undefined), []);

  const isEmpty = !state.root && state.modals.length === 0 && state.overlays.length === 0;
  return isEmpty ? null : <OpenScreens state={state} />;
};
