import { createPersonMatcher } from '#/models/person/findProfilePassenger';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import {
  getAllPNRFromTripCollection,
  getPNRUIModelByPNRCode,
} from '#/store/api/reservationSelectors';
import type { RootState } from '#/store/asyncActions';

import { isTripPaid } from './purchaseStatus';

const haveSameFlight = (one: PNRUIModel, other: PNRUIModel): boolean => {
  const flights = other.legs.getSegmentCodesForAllLegs();
  return one.legs.getSegmentCodesForAllLegs().some((flight) => flights.includes(flight));
};

const haveSamePerson = (one: PNRUIModel, other: PNRUIModel): boolean =>
  one.getTravelers().some((person) => other.getTravelers().some(createPersonMatcher(person)));

/**
 * The code of a paid trip with which somebody of this one takes the same flight. Whoever books anew after their card was
 * refused has both, and would pay twice.
 */
export const findPaidDuplicateTrip = (state: RootState, pnrCode: string): string | undefined => {
  const held = getPNRUIModelByPNRCode(state, pnrCode);
  return getAllPNRFromTripCollection(state).find(
    (pnr) =>
      held &&
      pnr.pnrCode !== pnrCode &&
      haveSameFlight(pnr, held) &&
      haveSamePerson(pnr, held) &&
      isTripPaid(state, pnr.pnrCode),
  )?.pnrCode;
};
