import { createSelector } from 'reselect';

import { getFlightNumber } from '#/models/trips/itinerary';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { TripCentralRegistration } from '#/reducers/tripCentral';
import { getPNRUIModelByPNRCode } from '#/store/api/reservationSelectors';
import type { RootState } from '#/store/asyncActions';
import { getPurchaseStatus } from '#/store/purchases/purchaseStatus';
import { getStorefrontData } from '#/store/sessionSelectors';

/** The market that sold a trip. It is known of the member's trips alone. */
export const getTripStorefront = ({ profile }: RootState, pnrCode: string): string =>
  profile.myTrips.find((trip) => trip.pnrCode === pnrCode)?.store ?? '';

/**
 * Whether the person may remove the trip: not while a payment for it is on its way, and a member not where the list
 * forbids it.
 */
export const getPNRHasDeleteOption = (state: RootState, pnrCode: string): boolean => {
  const { kind } = getPurchaseStatus(state, pnrCode);
  const isSettled = !['being-paid', 'perhaps-charged', 'unresolved'].includes(kind);
  const listed = state.profile.myTrips.find((trip) => trip.pnrCode === pnrCode);
  return isSettled && (!listed || Boolean(listed.hasDelete));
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

/** Whether this device is notified about every flight of the trip. A flight is a number on one day. */
export const getPNRHasNotification = createSelector(
  [getPNRUIModelByPNRCode, ({ tripCentral }: RootState) => tripCentral],
  (pnr, registrations): boolean => {
    if (!pnr) return false;
    const active = registrations.filter(({ deviceData }) => deviceData?.status === 'ACTIVE');
    const followed = active.map(getSubscribedFlightDay);
    return getFlightDays(pnr).every((day) => followed.includes(day));
  },
);

/** Whether the market tells travellers of a missing remark about their travel documents. */
export const getStorefrontSsrAdocFlag = (state: RootState): boolean =>
  getStorefrontData(state)?.ssrAdocApp === 'true';

/** Whether the market tells travellers of their priority at the gate. */
export const getStorefrontSsrPtbbFlag = (state: RootState): boolean =>
  getStorefrontData(state)?.ssrPtbbApp === 'true';

/** The rental car that is offered for a trip. */
export const getCarOptionByPNRCode = ({ carRentals }: RootState, pnrCode: string) =>
  carRentals.carOptionsCollection.getCarOptionsByPnrCode(pnrCode);
