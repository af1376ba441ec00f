import { shallowEqual } from 'react-redux';

import { hasLanded } from '#/models/trips/legProgress';
import { getIsAnyUserCheckedIn, getPNRHasBoardingPasses } from '#/models/trips/travelerCheckin';
import { whenIdle } from '#/platform/idle';
import type { AppStore, RootState } from '#/store/asyncActions';
import { getLegsOnHome, toLegKey, type TripLeg } from '#/store/trips/legTimes';
import { readOrderedTrip } from '#/store/trips/orderedTrip';
import { readPasses } from '#/store/trips/readPasses';

/** What the upkeep follows. */
const look = ({ tripsCollection, network, boardingPass }: RootState) => ({
  tripsCollection,
  isConnected: network.isConnected,
  isReading: boardingPass.loading,
});

const lacksPasses =
  ({ boardingPasses }: RootState) =>
  ({ pnr, leg }: TripLeg): boolean =>
    getIsAnyUserCheckedIn(pnr, leg.legCode) &&
    !pnr.tsaRequired &&
    !hasLanded(leg) &&
    !getPNRHasBoardingPasses(boardingPasses, pnr.pnrCode, leg.legCode);

/**
 * Sees to it from now on that the device holds the passes of everybody who is checked in, without being asked:
 * at the gate there may be no connection. They come one leg after the other, each once for every connection.
 */
export const followPasses = ({ dispatch, getState, subscribe }: AppStore): void => {
  const asked = new Set<string>();
  let former: Partial<ReturnType<typeof look>> = {};

  const readNext = async () => {
    await whenIdle();
    const state = getState();
    const { isConnected, isReading } = look(state);
    if (!isConnected || isReading) return;
    const next = getLegsOnHome(state)
      .filter(lacksPasses(state))
      .find(({ pnr, leg }) => !asked.has(toLegKey(pnr.pnrCode, leg.legCode)));
    if (!next) return;
    const { pnrCode } = next.pnr;
    const { legCode } = next.leg;
    asked.add(toLegKey(pnrCode, legCode));
    await dispatch(readPasses({ pnrCode, legCode }));
  };

  const follow = () => {
    const now = look(getState());
    if (shallowEqual(now, former)) return;
    const isNewConnection = now.isConnected && !former.isConnected;
    former = now;
    if (isNewConnection) {
      asked.clear();
      // An order may have been cut off by the end of the app, or of the connection.
      void dispatch(readOrderedTrip());
    }
    void readNext();
  };
  follow();
  subscribe(follow);
};
