import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import bookingFlow from '#/flows/bookingFlow';
import { getBridgePassFlags } from '#/models/booking/bridgePasses';
import { readPaidBooking } from '#/models/booking/paidBooking';
import type { AppThunk } from '#/store/asyncActions';
import { getBookingPurchase } from '#/store/orders/orderSelectors';

export const openConfirmation =
  (pnrCode: string): AppThunk =>
  (_dispatch, getState) => {
    const purchase = getBookingPurchase(getState(), pnrCode);
    const booking = purchase && readPaidBooking(purchase);
    if (!booking) return;
    void NavigationService.showModal({
      screen: ScreenNames.BOOKING_CONFIRMATION,
      passProps: { flowObject: bookingFlow, pnrCode, ...getBridgePassFlags(booking.cart) },
    });
  };
