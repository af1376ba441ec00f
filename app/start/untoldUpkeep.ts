import { keepTrying } from '#/config/keepTrying';
import { whenIdle } from '#/platform/idle';
import type { AppStore, RootState } from '#/store/asyncActions';
import { endNews } from '#/store/trips/endNews';
import { sendTripsAgain } from '#/store/trips/sendTripsAgain';

import { followState } from './followState';

/** What the upkeep follows. */
const look = ({ newsToEnd, profile }: RootState) => ({
  newsToEnd,
  listReadAt: profile.lastSuccessfulMyTripsCall,
});

/**
 * Sees to it from now on that the airline hears of trips that have left this device, and, once it has sent the member's
 * list, of those that should be on it or not.
 */
export const followUntold = (store: AppStore): void =>
  followState(store, look, ({ newsToEnd, listReadAt }, before) => {
    if (newsToEnd.length > (before.newsToEnd?.length ?? 0)) {
      void whenIdle().then(() => keepTrying(() => store.dispatch(endNews())));
    }
    if (listReadAt && listReadAt !== before.listReadAt) {
      void whenIdle().then(() => store.dispatch(sendTripsAgain()));
    }
  });
