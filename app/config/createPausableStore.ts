import type { Store } from 'redux';

import { Navigation } from '#/platform/navigation';

/**
 * Returns a store that does not notify its subscribers while `isQuiet()` is true, so that hidden
 * screens do not render. If the state has changed, they are notified once when that ends, or as
 * soon as the promise of `catchUp` resolves.
 */
export const createPausableStore = (
  store: Store,
  isQuiet: () => boolean,
  catchUp?: () => Promise<unknown>,
): Store => ({
  ...store,
  subscribe: (listener) => {
    let hasMissedChange = false;
    let lastState = store.getState();
    const notify = () => {
      hasMissedChange = false;
      // Actions for analytics do not change the state.
      if (store.getState() === lastState) return;
      lastState = store.getState();
      listener();
    };
    const handleChange = () => {
      if (!isQuiet()) notify();
      else if (!hasMissedChange) {
        hasMissedChange = true;
        void catchUp?.().then(() => hasMissedChange && notify());
      }
    };
    const unsubscribeStore = store.subscribe(handleChange);
    const unsubscribeNavigation = Navigation.subscribe(() => hasMissedChange && handleChange());
    return () => {
      hasMissedChange = false;
      unsubscribeStore();
      unsubscribeNavigation();
    };
  },
});
