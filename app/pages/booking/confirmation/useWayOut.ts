import { useEffect, useEffectEvent } from 'react';
import { useDispatch } from 'react-redux';

import { NavigationService } from '#/config/NavigationService';
import { BottomTabIds, MAIN_STACK, TabIndex } from '#/config/tabs';
import { endBooking } from '#/flows/bookingSteps';
import { useBackPress, useScreenEvents } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';
import { closeConfirmation } from '#/store/orders/paidBookings';

/** The button of the bar that closes the confirmation. */
export const DONE = 'done';

/** Shows the list of trips, whatever somebody has last looked at there. */
export const showTrips = () => {
  void NavigationService.popToRoot(BottomTabIds.MY_TRIPS);
  NavigationService.switchToTab(MAIN_STACK, { tabIndex: TabIndex.MY_TRIPS });
  return NavigationService.dismissAllModals();
};

/** Whichever way somebody leaves: what is paid lies behind them, and their trip before them. */
export const useWayOut = (pnrCode?: string) => {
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
  const end = useEffectEvent(() => {
    NavigationService.switchToTab(MAIN_STACK, { tabIndex: TabIndex.MY_TRIPS });
    if (pnrCode) dispatch(closeConfirmation(pnrCode));
    void dispatch(endBooking());
  });
  useEffect(() => () => end(), []);
};
