import { useDispatch } from 'react-redux';

import { useVisibleEffect } from '#/platform/navigation';
import type { AppDispatch, AppThunk } from '#/store/asyncActions';
import { getAllPNRFromTripCollection } from '#/store/trips/reservationSelectors';
import { tryWithTimeout } from '#/store/tryWithTimeout';
import { restrictDispatch } from '#/store/restrictDispatch';
import { setLinkedTrip, useLinkedTrip } from '#/store/trips/linkedTrip';
import { usePreviousTrips } from '#/store/trips/tripHooks';
import { refreshMemberTrips } from '#/store/trips/tripActions';

import { openAddTrip } from './openAddTrip';
import { openPreviousTrips } from './PreviousTripsButton';

const findLinkedTrip =
  (pnrCode: string, isCurrent: () => boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isMissing = () =>
      !getAllPNRFromTripCollection(getState()).some((pnr) => pnr.pnrCode === pnrCode);
    if (isMissing())
      await tryWithTimeout(
        restrictDispatch(dispatch, { showsFailure: false })(refreshMemberTrips()),
      );
    if (!isMissing() || !isCurrent()) return;
    setLinkedTrip();
    await dispatch(openAddTrip({ pnrCode, onAdded: setLinkedTrip }));
  };

/**
 * Looks for the trip of a link if it is not in the list. It may be over, or the member may have
 * booked it on another device. Otherwise the user has to enter the data that the server needs to
 * find it.
 */
export const useFindLinkedTrip = (): void => {
  const dispatch = useDispatch<AppDispatch>();
  const linkedCode = useLinkedTrip();
  const isOver = usePreviousTrips().some(({ pnrCode }) => pnrCode === linkedCode);
  useVisibleEffect(() => {
    if (!linkedCode) return undefined;
    if (isOver) {
      setLinkedTrip();
      void openPreviousTrips();
      return undefined;
    }
    let isVisible = true;
    void dispatch(findLinkedTrip(linkedCode, () => isVisible));
    return () => {
      isVisible = false;
    };
  }, [linkedCode, isOver]);
};
