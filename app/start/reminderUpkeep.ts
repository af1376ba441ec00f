import { whenIdle } from '#/platform/idle';
import type { AppStore, RootState } from '#/store/asyncActions';
import { describeReminders, updateReminders } from '#/store/trips/reminders';

const look = ({ tripsCollection, orders, profile, language }: RootState) => [
  tripsCollection,
  orders,
  profile.myTrips,
  language.language,
];

/** Keeps the reminders from now on as the trips are, whichever way one comes, changes or goes. */
export const followReminders = ({ dispatch, getState, subscribe }: AppStore): void => {
  let seen: readonly unknown[] = [];
  let set: string | undefined;

  const follow = () => {
    const now = look(getState());
    if (now.every((part, place) => part === seen[place])) return;
    seen = now;
    void whenIdle().then(() => {
      const due = describeReminders(getState());
      if (due === set) return;
      set = due;
      void dispatch(updateReminders());
    });
  };
  follow();
  subscribe(follow);
};
