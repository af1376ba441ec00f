import { PnrLightActionTypes } from '#/reducers/pnrlight';

import actionTypes from './pnrLightActionTypes';

export const deletePNRLight = (reservationCode: string) => ({
  type: PnrLightActionTypes.REMOVE_PNR_LIGHT,
  payload: { reservationCode },
});
export const deleteAllPNRLight = () => ({ type: PnrLightActionTypes.REMOVE_ALL_PNR_LIGHT });

const { PENDING, SUCCESS, ERROR } = actionTypes.RETRIEVE_PNR_LIGHT;

export const fetchData = () => ({ type: PENDING });
export const fetchSuccess = <Payload>(payload: Payload) => ({ type: SUCCESS, payload });
export const fetchError = <Payload>(payload: Payload) => ({ type: ERROR, payload });
