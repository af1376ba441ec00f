import { useDispatch } from 'react-redux';

import { useWhileSeen } from '#/platform/navigation';
import type { AppDispatch, AppThunk } from '#/store/asyncActions';
import { ifInTime } from '#/store/ifInTime';
import { shownByScreen } from '#/store/shownByScreen';
import { getAllPNRFromTripCollection } from '#/store/trips/legTimes';
import { linkTrip, useLinkedTrip } from '#/store/trips/linkedTrip';
import { refreshMemberTrips } from '#/store/trips/tripActions';

import { openAddTrip } from '../shared/openAddTrip';

const findTrip =
  (pnrCode: string, isWanted: () => boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isMissing = () =>
      !getAllPNRFromTripCollection(getState()).some((pnr) => pnr.pnrCode === pnrCode);
    if (isMissing()) await ifInTime(shownByScreen(dispatch)(refreshMemberTrips()));
    if (!isMissing() || !isWanted()) return;
    linkTrip();
    await dispatch(openAddTrip({ pnrCode, onAdded: linkTrip }));
  };

/**
 * Looks for the trip that a link leads to and that is not on this device. Members may have booked it on another one;
 * everybody else is asked for what the airline wants to know before it shows a trip.
 */
export const useMissingTrip = (): void => {
  const dispatch = useDispatch<AppDispatch>();
  const linked = useLinkedTrip();
  useWhileSeen(() => {
    if (!linked) return undefined;
    let isSeen = true;
    void dispatch(findTrip(linked, () => isSeen));
    return () => {
      isSeen = false;
    };
  }, [linked]);
};
