import { waitForIdle } from '#/platform/idle';
import type { AppStore, RootState } from '#/store/asyncActions';
import { getRemindersKey, updateReminders } from '#/store/trips/reminders';

import { watchState } from './watchState';

const selectWatchedState = ({ tripsCollection, orders, profile, language }: RootState) => ({
  tripsCollection,
  orders,
  myTrips: profile.myTrips,
  language: language.language,
});

export const watchTripsForReminders = (store: AppStore): void => {
  let scheduledKey: string | undefined;
  watchState(store, selectWatchedState, async () => {
    await waitForIdle();
    const currentKey = getRemindersKey(store.getState());
    if (currentKey === scheduledKey) return;
    scheduledKey = currentKey;
    void store.dispatch(updateReminders());
  });
};
