import { retryWithBackoff } from '#/config/retryWithBackoff';
import { waitForIdle } from '#/platform/idle';
import type { AppStore, RootState } from '#/store/asyncActions';
import { sendQueuedUnsubscriptions } from '#/store/trips/sendQueuedUnsubscriptions';
import { syncMemberTripList } from '#/store/trips/syncMemberTripList';

import { watchState } from './watchState';

const selectWatchedState = ({ newsToEnd, profile }: RootState) => ({
  newsToEnd,
  listReadAt: profile.lastSuccessfulMyTripsCall,
});

/**
 * Sends changes that have not reached the server: ended notifications of removed trips, and trips
 * that are missing on the member's list or should not be there. The latter can only be compared
 * after the list was loaded.
 */
export const watchUnsentTripChanges = (store: AppStore): void =>
  watchState(store, selectWatchedState, ({ newsToEnd, listReadAt }, before) => {
    if (newsToEnd.length > (before.newsToEnd?.length ?? 0)) {
      void waitForIdle().then(() =>
        retryWithBackoff(() => store.dispatch(sendQueuedUnsubscriptions())),
      );
    }
    if (listReadAt && listReadAt !== before.listReadAt) {
      void waitForIdle().then(() => store.dispatch(syncMemberTripList()));
    }
  });
