import { hasLanded } from '#/models/trips/legProgress';
import { getIsAnyUserCheckedIn, mayAllBeCheckedIn } from '#/models/trips/travelerCheckin';
import { clockSynced } from '#/platform/clock';
import { waitForIdle } from '#/platform/idle';
import { waitForConnection } from '#/platform/network/waitForConnection';
import { isServerUnavailable } from '#/services/incidents';
import { type AppStore, isFailure, type RootState } from '#/store/asyncActions';
import { getHomeLegs, toLegKey, type TripLeg } from '#/store/trips/legTimes';
import { fetchBoardingPasses } from '#/store/trips/fetchBoardingPasses';
import { removeOldTrips } from '#/store/trips/updateTripsCollection';

import { watchState } from './watchState';

const RETRY_DELAY_MS = 60_000;

const selectWatchedState = ({ tripsCollection, network, boardingPass }: RootState) => ({
  tripsCollection,
  isConnected: network.isConnected,
  isLoading: boardingPass.loading,
});

const getCheckedInSeats = ({ pnr, leg }: TripLeg): string[] => {
  const cart = pnr.getCartForLeg(leg.legCode);
  return (cart?.getAllTravelers().toArray() ?? [])
    .filter(({ checkinStatus }) => checkinStatus || cart?.numTravelers === 0)
    .flatMap(({ ticketNumber, segmentChoices }) =>
      leg
        .getSegmentCodesForSeatmap()
        .map((code) => [ticketNumber, code, segmentChoices.getSelectedSeatCode(code)].join()),
    );
};

/**
 * True if the device has no passes of the leg, or if a traveler has checked in or changed seats
 * since.
 */
const isMissingPasses =
  ({ boardingPasses }: RootState) =>
  (trip: TripLeg): boolean => {
    const { pnr, leg } = trip;
    const mayHavePasses = getIsAnyUserCheckedIn(pnr, leg.legCode) || mayAllBeCheckedIn(pnr, leg);
    if (!mayHavePasses || pnr.tsaRequired || hasLanded(leg)) return false;
    const storedSeats = boardingPasses
      .filter((passes) => passes.pnr === pnr.pnrCode && passes.legCode === leg.legCode)
      .flatMap(({ items }) => items)
      .map(({ ticketNumber, segmentStatus, seat }) =>
        [ticketNumber, segmentStatus?.segment.segmentCode, seat.seatCode].join(),
      );
    return (
      storedSeats.length === 0 ||
      getCheckedInSeats(trip).some((seat) => !storedSeats.includes(seat))
    );
  };

const toKey = (trip: TripLeg): string =>
  [toLegKey(trip.pnr.pnrCode, trip.leg.legCode), ...getCheckedInSeats(trip)].join();

/**
 * Fetches the boarding passes that the device lacks, one leg at a time, so that they open offline
 * at the gate. Passes that the server does not have are requested once per connection. Also removes
 * old trips.
 */
export const watchMissingPasses = (store: AppStore): void => {
  const { dispatch, getState } = store;
  const requestedKeys = new Set<string>();

  const fetchNextPasses = async () => {
    await waitForIdle();
    const state = getState();
    const { isConnected, isLoading } = selectWatchedState(state);
    if (!isConnected || isLoading) return;
    const legsWithoutPasses = getHomeLegs(state).filter(isMissingPasses(state));
    const keys = legsWithoutPasses.map(toKey);
    // Forget passes that have arrived, or whose trip was removed, so that they are requested again
    // when they are missing.
    requestedKeys.forEach((key) => !keys.includes(key) && requestedKeys.delete(key));
    const next = legsWithoutPasses.find((trip) => !requestedKeys.has(toKey(trip)));
    if (!next) return;
    const { pnrCode } = next.pnr;
    const { legCode } = next.leg;
    const key = toKey(next);
    requestedKeys.add(key);
    const result = await dispatch(fetchBoardingPasses({ pnrCode, legCode }));
    if (!isFailure(result) || !isServerUnavailable(result.incident)) return;
    await waitForConnection(RETRY_DELAY_MS);
    requestedKeys.delete(key);
    void fetchNextPasses();
  };

  watchState(store, selectWatchedState, (now, before) => {
    const hasNewTrips = now.tripsCollection !== before.tripsCollection;
    if (hasNewTrips) void clockSynced.then(waitForIdle).then(() => dispatch(removeOldTrips()));
    if (now.isConnected && !before.isConnected) requestedKeys.clear();
    void fetchNextPasses();
  });
};
