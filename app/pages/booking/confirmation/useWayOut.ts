import { useEffect, useRef } from 'react';
import { useDispatch } from 'react-redux';

import { NavigationService } from '#/config/NavigationService';
import { showBookingTab } from '#/config/showBookingTab';
import { showTrips } from '#/config/showTrips';
import { MAIN_STACK, TabIndex } from '#/config/tabs';
import { endBooking } from '#/flows/bookingSteps';
import { useBackPress, useScreenEvents } from '#/platform/navigation';
import { useEffectEvent } from '#/platform/useEffectEvent';
import type { AppDispatch } from '#/store/asyncActions';
import { closeConfirmation } from '#/store/orders/paidBookings';

/** The button of the bar that closes the confirmation. */
export const DONE = 'done';

/**
 * Whichever way somebody leaves: what is paid lies behind them, and their trip before them. Answers the way to a new
 * search, for a booking that has come to nothing.
 */
export const useWayOut = (pnrCode?: string): (() => void) => {
  const dispatch = useDispatch<AppDispatch>();
  const nextTab = useRef<number>(TabIndex.MY_TRIPS);
  useBackPress(() => {
    void showTrips();
    return true;
  });
  useScreenEvents({
    navigationButtonPressed: ({ buttonId }) => {
      if (buttonId === DONE) void showTrips();
    },
  });
  const end = useEffectEvent(() => {
    NavigationService.switchToTab(MAIN_STACK, { tabIndex: nextTab.current });
    if (pnrCode) dispatch(closeConfirmation(pnrCode));
    void dispatch(endBooking());
  });
  useEffect(() => () => end(), []);
  return () => {
    nextTab.current = TabIndex.BOOK_A_FLIGHT;
    // First of all: Home would open the confirmation once more.
    showBookingTab();
    void NavigationService.dismissAllModals();
  };
};
