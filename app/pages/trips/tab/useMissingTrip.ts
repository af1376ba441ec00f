import { useDispatch } from 'react-redux';

import { useWhileSeen } from '#/platform/navigation';
import type { AppDispatch, AppThunk } from '#/store/asyncActions';
import { ifInTime } from '#/store/ifInTime';
import { shownByScreen } from '#/store/shownByScreen';
import { getAllPNRFromTripCollection } from '#/store/api/reservationSelectors';
import { linkTrip, useLinkedTrip } from '#/store/trips/linkedTrip';
import { usePreviousTrips } from '#/store/trips/tripHooks';
import { refreshMemberTrips } from '#/store/trips/tripActions';

import { openAddTrip } from './openAddTrip';
import { openPreviousTrips } from './PreviousTripsButton';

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
 * Looks for the trip that a link leads to and that is not in the list. It may be over; members may have booked it on
 * another device; everybody else is asked for what the airline wants to know before it shows a trip.
 */
export const useMissingTrip = (): void => {
  const dispatch = useDispatch<AppDispatch>();
  const linked = useLinkedTrip();
  const isOver = usePreviousTrips().some(({ pnrCode }) => pnrCode === linked);
  useWhileSeen(() => {
    if (!linked) return undefined;
    if (isOver) {
      linkTrip();
      void openPreviousTrips();
      return undefined;
    }
    let isSeen = true;
    void dispatch(findTrip(linked, () => isSeen));
    return () => {
      isSeen = false;
    };
  }, [linked, isOver]);
};
