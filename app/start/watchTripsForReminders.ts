import { waitForIdle } from '#/platform/idle';
import type { AppStore, RootState } from '#/store/asyncActions';
import { getRemindersKey, updateReminders } from '#/store/trips/reminders';

import { watchState } from './watchState';

/** What the upkeep follows. */
const look = ({ tripsCollection, orders, profile, language }: RootState) => ({
  tripsCollection,
  orders,
  myTrips: profile.myTrips,
  language: language.language,
});

/** Keeps the reminders from now on as the trips are, whichever way one comes, changes or goes. */
export const watchTripsForReminders = (store: AppStore): void => {
  let set: string | undefined;
  watchState(store, look, async () => {
    await waitForIdle();
    const due = getRemindersKey(store.getState());
    if (due === set) return;
    set = due;
    void store.dispatch(updateReminders());
  });
};
