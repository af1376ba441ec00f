import { useEffect, useLayoutEffect, useSyncExternalStore } from 'react';

import { emit } from './events';
import type { HostState } from './layout';
import { OpenScreens } from './OpenScreens';
import { getState, settleDrawing, subscribe } from './store';

const DRAWN = ['root', 'sideMenu', 'modals', 'overlays'] as const satisfies (keyof HostState)[];
let drawn = getState();

/** The state as it was last drawn, while only panels have opened or closed: these are drawn by their screens. */
const getDrawnState = (): HostState => {
  const state = getState();
  if (DRAWN.some((part) => state[part] !== drawn[part])) drawn = state;
  return drawn;
};

/** The one component that draws the whole app. */
export const NavigationRoot = () => {
  const state = useSyncExternalStore(subscribe, getDrawnState, getDrawnState);
  useEffect(settleDrawing, [state]);
  // Before anything is painted: the start goes on meanwhile.
  useLayoutEffect(() => emit('appLaunched', undefined), []);

  const isEmpty = !state.root && state.modals.length === 0 && state.overlays.length === 0;
  return isEmpty ? null : <OpenScreens state={state} />;
};
