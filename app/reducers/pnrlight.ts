import type { PnrLight, PnrLightResponse } from '#/models/trips/pnrLight';
import { now } from '#/platform/clock';

import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';

export const PnrLightActionTypes = {
  REMOVE_PNR_LIGHT: 'REMOVE_PNR_LIGHT',
  REMOVE_ALL_PNR_LIGHT: 'REMOVE_ALL_PNR_LIGHT',
} as const;

interface PnrLightState {
  tripsPNRLight: Record<string, PnrLight | undefined>;
}

const initialState: PnrLightState = { tripsPNRLight: {} };

export default createReducer<PnrLightState>()(initialState, {
  [ActionTypes.RETRIVE_PNR_LIGHT.SUCCESS]: (
    state,
    { result }: ActionWith<{ result?: PnrLightResponse }>,
  ) => {
    if (!result || result.hasError) return state;
    const trip = { ...result.data, createdAt: now().getTime() };
    return { tripsPNRLight: { ...state.tripsPNRLight, [trip.reservationCode]: trip } };
  },
  [PnrLightActionTypes.REMOVE_PNR_LIGHT]: (
    state,
    { payload }: ActionWith<{ payload: { reservationCode: string } }>,
  ) => {
    const { [payload.reservationCode]: removed, ...tripsPNRLight } = state.tripsPNRLight;
    return removed ? { tripsPNRLight } : state;
  },
  [PnrLightActionTypes.REMOVE_ALL_PNR_LIGHT]: () => initialState,
});
