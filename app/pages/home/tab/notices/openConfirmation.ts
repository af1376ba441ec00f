import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import bookingFlow from '#/flows/bookingFlow';
import { getBridgePasses } from '#/models/booking/bridgePasses';
import { readPaidBooking } from '#/models/booking/paidBooking';
import type { BookingPurchase } from '#/models/booking/PurchaseOrderTransformer';

/** Shows once more what was booked. */
export const openConfirmation = (purchase: BookingPurchase): void => {
  const booking = readPaidBooking(purchase);
  if (!booking) return;
  void NavigationService.showModal({
    screen: ScreenNames.BOOKING_CONFIRMATION,
    passProps: { flowObject: bookingFlow, ...getBridgePasses(booking.cart) },
  });
};
