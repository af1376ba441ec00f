import { retryWithBackoff } from '#/config/retryWithBackoff';
import { waitForIdle } from '#/platform/idle';
import type { AppStore, RootState } from '#/store/asyncActions';
import { sendQueuedUnsubscriptions } from '#/store/trips/sendQueuedUnsubscriptions';
import { syncMemberTripList } from '#/store/trips/syncMemberTripList';

import { watchState } from './watchState';

/** What the upkeep follows. */
const look = ({ newsToEnd, profile }: RootState) => ({
  newsToEnd,
  listReadAt: profile.lastSuccessfulMyTripsCall,
});

/**
 * Sees to it from now on that the airline hears of trips that have left this device, and, once it has sent the member's
 * list, of those that should be on it or not.
 */
export const watchUnsentTripChanges = (store: AppStore): void =>
  watchState(store, look, ({ newsToEnd, listReadAt }, before) => {
    if (newsToEnd.length > (before.newsToEnd?.length ?? 0)) {
      void waitForIdle().then(() =>
        retryWithBackoff(() => store.dispatch(sendQueuedUnsubscriptions())),
      );
    }
    if (listReadAt && listReadAt !== before.listReadAt) {
      void waitForIdle().then(() => store.dispatch(syncMemberTripList()));
    }
  });
