import { PNRUIModel } from '#/models/trips/PNRUIModel';
import { setPNR } from '#/store/api/reservationActions';
import {
  getLegUIModelByPNRCodeAndLegCode,
  getPNRUIModelByPNRCode,
} from '#/store/api/reservationSelectors';
import type { StoreAccess } from '#/store/asyncActions';

import { setLeg } from './setLeg';

/** Tells the store which reservation and which leg the flow works on. */
export const setCurrentTrip = (
  { dispatch, getState }: StoreAccess,
  pnrCode: string,
  legCode: string,
): void => {
  const state = getState();
  dispatch(setPNR(getPNRUIModelByPNRCode(state, pnrCode) ?? new PNRUIModel()));
  dispatch(setLeg(getLegUIModelByPNRCodeAndLegCode(state, pnrCode, legCode)));
};
