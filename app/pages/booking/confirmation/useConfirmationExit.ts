import { useLayoutEffect } from 'react';
import { useDispatch } from 'react-redux';

import { NavigationService } from '#/config/NavigationService';
import { showBookingTab } from '#/config/showBookingTab';
import { showTrips } from '#/config/showTrips';
import { clearPaidBooking } from '#/flows/actions/discardBooking';
import { useBackPress, useScreenEvents } from '#/platform/navigation';
import { useEffectEvent } from '#/platform/useEffectEvent';
import type { AppDispatch } from '#/store/asyncActions';

export const DONE = 'done';

/**
 * Clears the paid booking when the confirmation closes. Back and the close button open the user's
 * trips. Returns a function that opens a new search instead.
 */
export const useConfirmationExit = (pnrCode: string): (() => void) => {
  const dispatch = useDispatch<AppDispatch>();
  useBackPress(() => {
    void showTrips();
    return true;
  });
  useScreenEvents({
    navigationButtonPressed: ({ buttonId }) => {
      if (buttonId === DONE) void showTrips();
    },
  });
  const clearBooking = useEffectEvent(() => dispatch(clearPaidBooking(pnrCode)));
  // A layout effect runs before other code learns that the screen has closed. Otherwise Home would
  // show a notice of the payment for a moment.
  useLayoutEffect(() => () => void clearBooking(), []);
  return () => {
    showBookingTab();
    void NavigationService.dismissAllModals();
  };
};
