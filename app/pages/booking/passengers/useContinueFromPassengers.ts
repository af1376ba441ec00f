import { useDispatch, useSelector } from 'react-redux';

import type { BookingStepControl } from '#/components/step';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { TravelerSlot } from '#/models/booking/travelerSlots';
import { setAcceptedTUACharge } from '#/store/booking/bookingFlowActions';
import { getStorefront } from '#/store/sessionSelectors';

export const useContinueFromPassengers = (
  step: BookingStepControl,
  slots: readonly TravelerSlot[],
) => {
  const dispatch = useDispatch();
  const storefront = useSelector(getStorefront);

  const showFee = (cart: BookingShoppingCartUIModel) =>
    NavigationService.showOverlay({
      screen: ScreenNames.BOOKING_PASSENGER_SELECTION_TUA_SUMMARY_OVERLAY,
      passProps: {
        onClose: NavigationService.dismissOverlay,
        onContinue: async (overlayId) => {
          await NavigationService.dismissOverlay(overlayId);
          dispatch(setAcceptedTUACharge(true));
          await step.saveAndContinue(cart);
        },
      },
    });
  const needsFeeSummary = (cart: BookingShoppingCartUIModel) =>
    cart.hasTUACharge && storefront === 'mx' && !cart.isFareLockOfferSelected;
  return () => {
    const cart = step.cart?.setTravelers(
      slots.flatMap(({ selectedPassenger }) => selectedPassenger ?? []),
    );
    return cart && (needsFeeSummary(cart) ? showFee(cart) : step.saveAndContinue(cart));
  };
};
