import { shallowEqual } from 'react-redux';

import type { AppStore, RootState } from '#/store/asyncActions';

export const watchState = <View extends object>(
  { getState, subscribe }: AppStore,
  select: (state: RootState) => View,
  onChange: (now: View, before: Partial<View>) => void,
): void => {
  let previous: Partial<View> = {};
  const update = () => {
    const now = select(getState());
    if (shallowEqual(now, previous)) return;
    const before = previous;
    previous = now;
    onChange(now, before);
  };
  update();
  subscribe(update);
};
