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

/**
 * Returns the same state while only panels open or close, because the screens render these
 * themselves.
 */
const getRenderedState = (): HostState => {
  const state = getState();
  if (RENDERED_PARTS.some((part) => state[part] !== renderedState[part])) renderedState = state;
  return renderedState;
};

export const NavigationRoot = () => {
  const state = useSyncExternalStore(subscribe, getRenderedState, getRenderedState);
  useEffect(handleRendered, [state]);
  // A layout effect runs before the first paint, so that startup continues without waiting for it.
  useLayoutEffect(() => emit('appLaunched', undefined), []);

  const isEmpty = !state.root && state.modals.length === 0 && state.overlays.length === 0;
  return isEmpty ? null : <OpenScreens state={state} />;
};
