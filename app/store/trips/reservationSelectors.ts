import { createSelector } from 'reselect';

import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { TripsCollectionState } from '#/reducers/tripsCollection';

interface TripsState {
  tripsCollection: TripsCollectionState;
}

type ReservationSelector = (state: TripsState, pnrCode: string) => PNRUIModel | null;

/** If several trips contain the reservation, returns it from the one that was added last. */
const findReservation = (trips: TripsCollectionState, pnrCode: string): PNRUIModel | null =>
  trips.findLast((trip) => trip?.getByPNRCode(pnrCode))?.getByPNRCode(pnrCode) ?? null;

export const createGetPNRUIModelByPNRCodeSelector = (): ReservationSelector =>
  createSelector(
    [
      (state: TripsState) => state.tripsCollection,
      (_state: TripsState, pnrCode: string) => pnrCode,
    ],
    findReservation,
  );

export const getPNRUIModelByPNRCode = createGetPNRUIModelByPNRCodeSelector();

export const createGetLegUIModelByPNRCodeAndLegCodeSelector = (
  selectReservation: ReservationSelector = createGetPNRUIModelByPNRCodeSelector(),
) =>
  createSelector(
    [
      (state: TripsState, pnrCode: string) => selectReservation(state, pnrCode),
      (_state: TripsState, _pnrCode: string, legCode: string) => legCode,
    ],
    (reservation, legCode) => (reservation ? reservation.getLegByCode(legCode) : null),
  );

export const getLegUIModelByPNRCodeAndLegCode =
  createGetLegUIModelByPNRCodeAndLegCodeSelector(getPNRUIModelByPNRCode);

export const getAllPNRFromTripCollection = createSelector(
  [({ tripsCollection }: TripsState) => tripsCollection],
  (trips) => trips.flatMap((trip) => trip?.getAllPNR() ?? []),
);

export const findFlight = (state: TripsState, segmentCode: string) =>
  getAllPNRFromTripCollection(state)
    .flatMap((pnr) => pnr.getAllLegs())
    .map((leg) => leg.getSegmentByCode(segmentCode)?.segment)
    .find((segment) => segment !== undefined);

export const isTripStored = (state: TripsState, pnrCode: string): boolean =>
  getPNRUIModelByPNRCode(state, pnrCode) !== null;
