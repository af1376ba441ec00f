import type { Store } from 'redux';

import { Navigation } from '#/platform/navigation';

/**
 * The store as those hear it who are out of sight at times: nothing while `isQuiet`, and when that is
 * over, once, of all that has changed. So what nobody sees costs no drawing.
 */
export const quietStore = (store: Store, isQuiet: () => boolean): Store => ({
  ...store,
  subscribe: (listener) => {
    let hasMissed = false;
    let heard = store.getState();
    const hear = () => {
      hasMissed = isQuiet();
      // An action that is only reported changes nothing.
      if (hasMissed || store.getState() === heard) return;
      heard = store.getState();
      listener();
    };
    const stopStore = store.subscribe(hear);
    const stopHost = Navigation.subscribe(() => hasMissed && hear());
    return () => {
      stopStore();
      stopHost();
    };
  },
});
