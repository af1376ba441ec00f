import { useLayoutEffect } from 'react';
import { useDispatch } from 'react-redux';

import { NavigationService } from '#/config/NavigationService';
import { showBookingTab } from '#/config/showBookingTab';
import { showTrips } from '#/config/showTrips';
import { clearPaidBooking } from '#/flows/actions/discardBooking';
import { useBackPress, useScreenEvents } from '#/platform/navigation';
import { useEffectEvent } from '#/platform/useEffectEvent';
import type { AppDispatch } from '#/store/asyncActions';

/** The button of the bar that closes the confirmation. */
export const DONE = 'done';

/**
 * What is paid lies behind whoever leaves, and their trip before them, unless they have followed something else. Answers
 * the way to a new search, for a booking that has come to nothing.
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
  const end = useEffectEvent(() => dispatch(clearPaidBooking(pnrCode)));
  // Before anybody hears that the screen has gone: Home would open it once more.
  useLayoutEffect(() => () => void end(), []);
  return () => {
    showBookingTab();
    void NavigationService.dismissAllModals();
  };
};
