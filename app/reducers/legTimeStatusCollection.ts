import { getLegTimeStatusCollection, type LegTimeStatus } from '#/models/trips/legTimeStatus';
import { UPDATE_LEG_TIME_STATUS_COLLECTION } from '#/services/actionTypes';

import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import { type FoundReservations, toPNRCollection } from './foundReservations';
import type { TripsCollectionState } from './tripsCollection';

/** The check-in timing of every leg, as it was when it was computed. */
export type LegTimeStatusCollectionState = LegTimeStatus[];

export default createReducer<LegTimeStatusCollectionState>([], {
  [UPDATE_LEG_TIME_STATUS_COLLECTION]: (
    _state,
    { payload }: ActionWith<{ payload: TripsCollectionState }>,
  ) => getLegTimeStatusCollection(payload),
  [ActionTypes.RETRIEVE_PNR.SUCCESS]: (state, action: FoundReservations) => {
    const added = getLegTimeStatusCollection([toPNRCollection(action)]).filter(
      ({ pnrCode, legCode }) =>
        !state.some((held) => held.pnrCode === pnrCode && held.legCode === legCode),
    );
    return added.length ? [...state, ...added] : state;
  },
});
