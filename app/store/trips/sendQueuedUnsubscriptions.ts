import type { AppThunk } from '#/store/asyncActions';

import { unsubscribeFromTrip } from './tripActions';

export const sendQueuedUnsubscriptions =
  (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
    // One after another, because each request fetches the subscriptions again. Meanwhile the user
    // may subscribe to the next trip again.
    for (const pnrCode of getState().newsToEnd) {
      const isDue = getState().newsToEnd.includes(pnrCode);
      if (isDue && (await dispatch(unsubscribeFromTrip({ pnrCode })))) return false;
    }
    return true;
  };
