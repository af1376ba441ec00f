import { hasLanded } from '#/models/trips/legProgress';
import { getIsAnyUserCheckedIn } from '#/models/trips/travelerCheckin';
import { clockSynced } from '#/platform/clock';
import { waitForIdle } from '#/platform/idle';
import { waitForConnection } from '#/platform/network/waitForConnection';
import { isServerUnavailable } from '#/services/incidents';
import { type AppStore, isFailure, type RootState } from '#/store/asyncActions';
import { removeOldTrips } from '#/store/updateTripsCollection';
import { getHomeLegs, toLegKey, type TripLeg } from '#/store/trips/legTimes';
import { fetchBoardingPasses } from '#/store/trips/fetchBoardingPasses';

import { watchState } from './watchState';

/** Before the airline is asked again after it could not answer, in milliseconds. */
const RETRY_DELAY_MS = 60_000;

/** What the upkeep follows. */
const look = ({ tripsCollection, network, boardingPass }: RootState) => ({
  tripsCollection,
  isConnected: network.isConnected,
  isReading: boardingPass.loading,
});

/** Who is checked in on which flight and seat. */
const getCheckedInSeats = ({ pnr, leg }: TripLeg): string[] =>
  (pnr.getCartForLeg(leg.legCode)?.getAllTravelers().toArray() ?? [])
    .filter(({ checkinStatus }) => checkinStatus)
    .flatMap(({ ticketNumber, segmentChoices }) =>
      leg
        .getSegmentCodesForSeatmap()
        .map((code) => [ticketNumber, code, segmentChoices.getSelectedSeatCode(code)].join()),
    );

/** Whether the device has no passes of the leg, or has those from before somebody took another seat or checked in. */
const isMissingPasses =
  ({ boardingPasses }: RootState) =>
  (trip: TripLeg): boolean => {
    const { pnr, leg } = trip;
    if (!getIsAnyUserCheckedIn(pnr, leg.legCode) || pnr.tsaRequired || hasLanded(leg)) return false;
    const held = boardingPasses
      .filter((passes) => passes.pnr === pnr.pnrCode && passes.legCode === leg.legCode)
      .flatMap(({ items }) => items)
      .map(({ ticketNumber, segmentStatus, seat }) =>
        [ticketNumber, segmentStatus?.segment.segmentCode, seat.seatCode].join(),
      );
    return held.length === 0 || getCheckedInSeats(trip).some((seat) => !held.includes(seat));
  };

const toKey = (trip: TripLeg): string =>
  [toLegKey(trip.pnr.pnrCode, trip.leg.legCode), ...getCheckedInSeats(trip)].join();

/**
 * Sees to it from now on that the device holds the passes of everybody who is checked in, without being asked:
 * at the gate there may be no connection. They come one leg after the other. What the airline doesn't have is
 * asked for once for every connection. What nobody flies any more goes.
 */
export const watchMissingPasses = (store: AppStore): void => {
  const { dispatch, getState } = store;
  const asked = new Set<string>();

  const readNext = async () => {
    await waitForIdle();
    const state = getState();
    const { isConnected, isReading } = look(state);
    if (!isConnected || isReading) return;
    const lacking = getHomeLegs(state).filter(isMissingPasses(state));
    const keys = lacking.map(toKey);
    // What has come, or left with its trip, is asked for again once it is missing.
    asked.forEach((key) => !keys.includes(key) && asked.delete(key));
    const next = lacking.find((trip) => !asked.has(toKey(trip)));
    if (!next) return;
    const { pnrCode } = next.pnr;
    const { legCode } = next.leg;
    const key = toKey(next);
    asked.add(key);
    const answer = await dispatch(fetchBoardingPasses({ pnrCode, legCode }));
    if (!isFailure(answer) || !isServerUnavailable(answer.incident)) return;
    await waitForConnection(RETRY_DELAY_MS);
    asked.delete(key);
    void readNext();
  };

  watchState(store, look, (now, before) => {
    const hasNewTrips = now.tripsCollection !== before.tripsCollection;
    if (hasNewTrips) void clockSynced.then(waitForIdle).then(() => dispatch(removeOldTrips()));
    if (now.isConnected && !before.isConnected) asked.clear();
    void readNext();
  });
};
