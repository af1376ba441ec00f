import { useDispatch } from 'react-redux';

import { useVisibleEffect } from '#/platform/navigation';
import type { AppDispatch, AppThunk } from '#/store/asyncActions';
import { tryWithTimeout } from '#/store/tryWithTimeout';
import { getAllPNRFromTripCollection } from '#/store/api/reservationSelectors';
import { restrictDispatch } from '#/store/restrictDispatch';
import { setLinkedTrip, useLinkedTrip } from '#/store/trips/linkedTrip';
import { usePreviousTrips } from '#/store/trips/tripHooks';
import { refreshMemberTrips } from '#/store/trips/tripActions';

import { openAddTrip } from './openAddTrip';
import { openPreviousTrips } from './PreviousTripsButton';

const findLinkedTrip =
  (pnrCode: string, isWanted: () => boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isMissing = () =>
      !getAllPNRFromTripCollection(getState()).some((pnr) => pnr.pnrCode === pnrCode);
    if (isMissing())
      await tryWithTimeout(
        restrictDispatch(dispatch, { showsFailure: false })(refreshMemberTrips()),
      );
    if (!isMissing() || !isWanted()) return;
    setLinkedTrip();
    await dispatch(openAddTrip({ pnrCode, onAdded: setLinkedTrip }));
  };

/**
 * Looks for the trip that a link leads to and that is not in the list. It may be over; members may have booked it on
 * another device; everybody else is asked for what the airline wants to know before it shows a trip.
 */
export const useFindLinkedTrip = (): void => {
  const dispatch = useDispatch<AppDispatch>();
  const linked = useLinkedTrip();
  const isOver = usePreviousTrips().some(({ pnrCode }) => pnrCode === linked);
  useVisibleEffect(() => {
    if (!linked) return undefined;
    if (isOver) {
      setLinkedTrip();
      void openPreviousTrips();
      return undefined;
    }
    let isSeen = true;
    void dispatch(findLinkedTrip(linked, () => isSeen));
    return () => {
      isSeen = false;
    };
  }, [linked, isOver]);
};
