import { whenIdle } from '#/platform/idle';
import type { AppStore, RootState } from '#/store/asyncActions';
import { describeReminders, updateReminders } from '#/store/trips/reminders';

import { followState } from './followState';

/** What the upkeep follows. */
const look = ({ tripsCollection, orders, profile, language }: RootState) => ({
  tripsCollection,
  orders,
  myTrips: profile.myTrips,
  language: language.language,
});

/** Keeps the reminders from now on as the trips are, whichever way one comes, changes or goes. */
export const followReminders = (store: AppStore): void => {
  let set: string | undefined;
  followState(store, look, async () => {
    await whenIdle();
    const due = describeReminders(store.getState());
    if (due === set) return;
    set = due;
    void store.dispatch(updateReminders());
  });
};
