import { useEffect, useLayoutEffect, useSyncExternalStore } from 'react';

import { emit } from './events';
import type { HostState } from './layout';
import { OpenScreens } from './OpenScreens';
import { getState, handleRendered, subscribe } from './store';

const RENDERED_PARTS = [
  'root',
  'sideMenu',
  'modals',
  'overlays',
] as const satisfies (keyof HostState)[];
let renderedState = getState();

/** The state as it was last drawn, while only panels have opened or closed: these are drawn by their screens. */
const getRenderedState = (): HostState => {
  const state = getState();
  if (RENDERED_PARTS.some((part) => state[part] !== renderedState[part])) renderedState = state;
  return renderedState;
};

/** The one component that draws the whole app. */
export const NavigationRoot = () => {
  const state = useSyncExternalStore(subscribe, getRenderedState, getRenderedState);
  useEffect(handleRendered, [state]);
  // Before anything is painted: the start goes on meanwhile.
  useLayoutEffect(() => emit('appLaunched', undefined), []);

  const isEmpty = !state.root && state.modals.length === 0 && state.overlays.length === 0;
  return isEmpty ? null : <OpenScreens state={state} />;
};
