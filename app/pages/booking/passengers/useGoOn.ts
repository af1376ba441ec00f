import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import type { BookingStepControl } from '#/components/step';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { TravelerSlot } from '#/models/booking/travelerSlots';
import { setAcceptedTUACharge } from '#/store/bookingFlowActions';
import { getStorefront } from '#/store/sessionSelectors';

import { validateRules } from './ageRules';

/** Writes the travellers into the cart and goes on, once they may travel together and know what the airport costs. */
export const useGoOn = (step: BookingStepControl, slots: readonly TravelerSlot[]) => {
  const dispatch = useDispatch();
  const storefront = useSelector(getStorefront);
  const [isTooYoung, setTooYoung] = useState(false);
  const { cart } = step;

  const save = () => {
    const travelers = slots.flatMap(({ passenger }) => passenger ?? []);
    return cart && step.saveAndGoOn(cart.setTravelers(travelers));
  };
  const showFee = () =>
    NavigationService.showOverlay({
      screen: ScreenNames.BOOKING_PASSENGER_SELECTION_TUA_SUMMARY_OVERLAY,
      passProps: {
        onContinue: async (overlayId) => {
          await NavigationService.dismissOverlay(overlayId);
          dispatch(setAcceptedTUACharge(true));
          await save();
        },
      },
    });
  const goOn = () => {
    const hasFee = cart?.hasTUACharge && storefront === 'mx' && !cart.isFareLockOfferSelected;
    return hasFee ? showFee() : save();
  };
  return {
    isTooYoung,
    closeWarning: () => setTooYoung(false),
    checkAges: () => {
      const isAllowed = validateRules(slots);
      setTooYoung(!isAllowed);
      return isAllowed;
    },
    goOn,
  };
};
