import { createSelector } from 'reselect';

import { getFlightNumber } from '#/models/trips/itinerary';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { TripCentralRegistration } from '#/reducers/tripCentral';
import type { RootState } from '#/store/asyncActions';
import { getPurchaseStatus } from '#/store/purchases/purchaseStatus';
import { getStorefrontData } from '#/store/sessionSelectors';

import { getPNRUIModelByPNRCode } from './reservationSelectors';

/** The market that sold a trip. Known only for trips on the member's list. */
export const getTripStorefront = ({ profile }: RootState, pnrCode: string): string =>
  profile.myTrips.find((trip) => trip.pnrCode === pnrCode)?.store ?? '';

/**
 * True if the user may remove the trip: no payment for it is pending or uncertain, and the member's
 * list allows it.
 */
export const getPNRHasDeleteOption = (state: RootState, pnrCode: string): boolean => {
  const { kind } = getPurchaseStatus(state, pnrCode);
  const isPaymentResolved = !['being-paid', 'unresolved'].includes(kind);
  // The list can contain a trip twice.
  const isProtected = state.profile.myTrips.some(
    (trip) => trip.pnrCode === pnrCode && !trip.hasDelete,
  );
  return isPaymentResolved && !isProtected;
};

const getFlightDays = (pnr: PNRUIModel): string[] =>
  pnr
    .getAllLegs()
    .flatMap(({ segments }) => segments)
    .filter((flight) => !flight.isTJXSegment())
    .map(
      (flight) => `${getFlightNumber(flight)} ${flight.departureDateTime?.format('YYYY-MM-DD')}`,
    );

const getSubscribedFlightDay = ({ flightData }: TripCentralRegistration): string =>
  `${flightData.number} ${String(flightData.departureDate).slice(0, 10)}`;

/**
 * True if this device is notified about every flight of the trip. Flights are compared by their
 * number and day.
 */
export const getPNRHasNotification = createSelector(
  [getPNRUIModelByPNRCode, ({ tripCentral }: RootState) => tripCentral],
  (pnr, registrations): boolean => {
    if (!pnr) return false;
    const active = registrations.filter(({ deviceData }) => deviceData?.status === 'ACTIVE');
    const subscribedFlightDays = active.map(getSubscribedFlightDay);
    return getFlightDays(pnr).every((day) => subscribedFlightDays.includes(day));
  },
);

/** True if the market tells travelers that the remark about their travel documents is missing. */
export const getStorefrontSsrAdocFlag = (state: RootState): boolean =>
  getStorefrontData(state)?.ssrAdocApp === 'true';

/** True if the market shows travelers their priority at the gate. */
export const getStorefrontSsrPtbbFlag = (state: RootState): boolean =>
  getStorefrontData(state)?.ssrPtbbApp === 'true';

export const getCarOptionByPNRCode = ({ carRentals }: RootState, pnrCode: string) =>
  carRentals.carOptionsCollection.getCarOptionsByPnrCode(pnrCode);
