import { PnrLightActionTypes } from '#/reducers/pnrlight';

/** Forgets what the light look-up knew of a reservation. */
export const deletePNRLight = (reservationCode: string) => ({
  type: PnrLightActionTypes.REMOVE_PNR_LIGHT,
  payload: { reservationCode },
});
export const deleteAllPNRLight = () => ({ type: PnrLightActionTypes.REMOVE_ALL_PNR_LIGHT });
