import { mergeReservation } from '#/models/trips/mergeReservation';
import { PNRCollectionUIModel } from '#/models/trips/PNRCollectionUIModel';
import { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { ReservationList } from '#/models/trips/ReservationList';

import { PNRActionTypes } from './actionTypes';
import { ActionTypes } from './asyncActionTypes';
import { CheckInActionTypes } from './checkInActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import { type ReservationsFoundAction, getFoundReservations } from './foundReservations';

export interface PnrState {
  pnrCollection: ReservationList<PNRUIModel>;
  pnr: PNRUIModel;
}

const initialState: PnrState = {
  pnrCollection: new PNRCollectionUIModel({ items: [] }),
  pnr: new PNRUIModel(),
};

function setFoundReservations(state: PnrState, action: ReservationsFoundAction): PnrState {
  const { reservations, warnings, source } = getFoundReservations(action);
  const items = reservations.map((pnr) => {
    const previous = state.pnrCollection.getByPNRCode(pnr.pnrCode);
    return previous ? mergeReservation(previous, pnr, source) : pnr;
  });
  return { ...state, pnrCollection: new PNRCollectionUIModel({ items, warnings }) };
}

export default createReducer<PnrState>()(initialState, {
  [ActionTypes.RETRIEVE_PNR.SUCCESS]: setFoundReservations,
  [PNRActionTypes.SET_PNR]: (state, { pnr }: ActionWith<{ pnr: PNRUIModel }>) => ({
    ...state,
    pnr,
  }),
  [CheckInActionTypes.RESET_CHECK_IN]: () => initialState,
});
