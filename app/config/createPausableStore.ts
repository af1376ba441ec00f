import type { Store } from 'redux';

import { Navigation } from '#/platform/navigation';

/**
 * The store as those hear it who are out of sight at times: nothing while `isQuiet`, and when that is
 * over, once, of all that has changed. So what nobody sees costs no render. Where `catchUp` is given, they hear of
 * it as soon as that settles, so that nobody waits for it when they are seen again.
 */
export const createPausableStore = (
  store: Store,
  isQuiet: () => boolean,
  catchUp?: () => Promise<unknown>,
): Store => ({
  ...store,
  subscribe: (listener) => {
    let hasMissed = false;
    let heard = store.getState();
    const tell = () => {
      hasMissed = false;
      // An action that is only reported changes nothing.
      if (store.getState() === heard) return;
      heard = store.getState();
      listener();
    };
    const hear = () => {
      if (!isQuiet()) tell();
      else if (!hasMissed) {
        hasMissed = true;
        void catchUp?.().then(() => hasMissed && tell());
      }
    };
    const stopStore = store.subscribe(hear);
    const stopHost = Navigation.subscribe(() => hasMissed && hear());
    return () => {
      hasMissed = false;
      stopStore();
      stopHost();
    };
  },
});
