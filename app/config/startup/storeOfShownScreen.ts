import type { Store } from 'redux';

import { Navigation } from '#/platform/navigation';

/**
 * The store as a screen hears it: while the screen's tab is hidden it hears nothing, and when the tab
 * is shown again it hears once of all that has changed. So hidden tabs cost no drawing. Screens
 * that are merely covered go on hearing, because what covers them calls them back.
 */
export const storeOfShownScreen = (store: Store, componentId: string): Store => ({
  ...store,
  subscribe: (listener) => {
    let hasMissed = false;
    const hear = () => {
      hasMissed = Navigation.isInHiddenTab(componentId);
      if (!hasMissed) listener();
    };
    const stopStore = store.subscribe(hear);
    const stopHost = Navigation.subscribe(() => hasMissed && hear());
    return () => {
      stopStore();
      stopHost();
    };
  },
});
