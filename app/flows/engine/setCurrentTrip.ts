import { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { StoreAccess } from '#/store/asyncActions';
import { setPNR } from '#/store/trips/reservationActions';
import {
  getLegUIModelByPNRCodeAndLegCode,
  getPNRUIModelByPNRCode,
} from '#/store/trips/reservationSelectors';

import { setLeg } from './setLeg';

export const setCurrentTrip = (
  { dispatch, getState }: StoreAccess,
  pnrCode: string,
  legCode: string,
): void => {
  const state = getState();
  const pnr = getPNRUIModelByPNRCode(state, pnrCode) ?? new PNRUIModel();
  const leg = getLegUIModelByPNRCodeAndLegCode(state, pnrCode, legCode) ?? null;
  if (pnr !== state.pnr.pnr) dispatch(setPNR(pnr));
  if (leg !== state.kx.leg) dispatch(setLeg(leg));
};
