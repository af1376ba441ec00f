import { createPersonMatcher } from '#/models/person/findProfilePassenger';
import { hasReservationEnded } from '#/models/trips/onHold';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { RootState } from '#/store/asyncActions';
import {
  getAllPNRFromTripCollection,
  getPNRUIModelByPNRCode,
} from '#/store/trips/reservationSelectors';

import { isTripPaid } from './purchaseStatus';

const haveSameFlight = (a: PNRUIModel, b: PNRUIModel): boolean => {
  const flights = b.legs.getSegmentCodesForAllLegs();
  return a.legs.getSegmentCodesForAllLegs().some((flight) => flights.includes(flight));
};

const haveSamePerson = (a: PNRUIModel, b: PNRUIModel): boolean =>
  a.getTravelers().some((person) => b.getTravelers().some(createPersonMatcher(person)));

/**
 * Returns the code of a paid trip that has the same traveler on the same flight. A user who books
 * again after their card was declined has both trips, and would pay twice.
 */
export const findPaidDuplicateTrip = (state: RootState, pnrCode: string): string | undefined => {
  const heldTrip = getPNRUIModelByPNRCode(state, pnrCode);
  if (!heldTrip) return undefined;
  return getAllPNRFromTripCollection(state).find(
    (pnr) =>
      pnr.pnrCode !== pnrCode &&
      // A canceled trip still counts as paid, but the user no longer has its flights.
      !hasReservationEnded(pnr.reservationStatus) &&
      haveSameFlight(pnr, heldTrip) &&
      haveSamePerson(pnr, heldTrip) &&
      isTripPaid(state, pnr.pnrCode),
  )?.pnrCode;
};
