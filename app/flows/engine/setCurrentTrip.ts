import { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { SavedReservation } from '#/reducers/tripsCollection';
import { setPNR } from '#/store/api/reservationActions';
import {
  getLegUIModelByPNRCodeAndLegCode,
  getPNRUIModelByPNRCode,
} from '#/store/api/reservationSelectors';
import type { StoreAccess } from '#/store/asyncActions';

import { setLeg } from './setLeg';

/** A trip that only the member's profile lists has no carts yet. */
const toPNR = (reservation: SavedReservation | null): PNRUIModel => {
  if (!reservation || reservation instanceof PNRUIModel) return reservation ?? new PNRUIModel();
  const { pnrCode, lastName, legs } = reservation;
  return new PNRUIModel({ pnrCode, lastName, legs: legs.getAllLegs() });
};

/** Tells the store which reservation and which leg the flow works on. */
export const setCurrentTrip = (
  { dispatch, getState }: StoreAccess,
  pnrCode: string,
  legCode: string,
): void => {
  const state = getState();
  dispatch(setPNR(toPNR(getPNRUIModelByPNRCode(state, pnrCode))));
  dispatch(setLeg(getLegUIModelByPNRCodeAndLegCode(state, pnrCode, legCode)));
};
