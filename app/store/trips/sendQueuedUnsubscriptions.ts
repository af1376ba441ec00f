import type { AppThunk } from '#/store/asyncActions';

import { unsubscribeFromTrip } from './tripActions';

/** Ends the news of trips that left this device with a member. Answers whether the airline knows of all of them. */
export const sendQueuedUnsubscriptions =
  (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
    // One by one, as the list is read anew after each. Meanwhile somebody may follow the next one again.
    for (const pnrCode of getState().newsToEnd) {
      const isDue = getState().newsToEnd.includes(pnrCode);
      if (isDue && (await dispatch(unsubscribeFromTrip({ pnrCode })))) return false;
    }
    return true;
  };
