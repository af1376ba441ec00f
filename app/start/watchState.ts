import { shallowEqual } from 'react-redux';

import type { AppStore, RootState } from '#/store/asyncActions';

/**
 * Calls `act` now, and from then on whenever a value that `look` finds in the state is another one. It hears what there
 * was before, too: at first nothing.
 */
export const watchState = <View extends object>(
  { getState, subscribe }: AppStore,
  look: (state: RootState) => View,
  act: (now: View, before: Partial<View>) => void,
): void => {
  let former: Partial<View> = {};
  const follow = () => {
    const now = look(getState());
    if (shallowEqual(now, former)) return;
    const before = former;
    former = now;
    act(now, before);
  };
  follow();
  subscribe(follow);
};
