import { useDispatch, useSelector } from 'react-redux';

import type { BookingStepControl } from '#/components/step';
import { useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { TravelerSlot } from '#/models/booking/travelerSlots';
import { showDialog } from '#/platform/dialog';
import { Navigation } from '#/platform/navigation';
import { setAcceptedTUACharge } from '#/store/bookingFlowActions';
import { getStorefront } from '#/store/sessionSelectors';

/** Writes the travellers into the cart and goes on. Before that they learn what it changes and what the airport costs. */
export const useGoOn = (step: BookingStepControl, slots: readonly TravelerSlot[]) => {
  const t = useTexts();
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
          await step.saveAndGoOn(cart);
        },
      },
    });
  const asksFee = (cart: BookingShoppingCartUIModel) =>
    cart.hasTUACharge && storefront === 'mx' && !cart.isFareLockOfferSelected && !step.isAside;
  const save = (cart: BookingShoppingCartUIModel) =>
    asksFee(cart) ? showFee(cart) : step.saveAndGoOn(cart);
  /** The fee stands beside what the booking costs, which only the airline knows after such a change. */
  const saveCheaper = async (cart: BookingShoppingCartUIModel) => {
    if (!asksFee(cart)) return step.saveAndGoOn(cart);
    const saved = await step.save(cart);
    const isThere = Navigation.getTopScreenId() === step.props.componentId;
    return saved && isThere && showFee(saved);
  };
  return () => {
    const cart = step.cart?.setTravelers(slots.flatMap(({ passenger }) => passenger ?? []));
    if (!cart) return undefined;
    const tooOld = cart.getWronglyInsuredTravelers();
    if (tooOld.length === 0) return save(cart);
    return showDialog({
      title: t('NATIVE_BOOKING_PAX_SELECTION_INSURANCE_LOST_TITLE'),
      message: t('NATIVE_BOOKING_PAX_SELECTION_INSURANCE_LOST', {
        names: tooOld.map(({ firstName }) => firstName).join(', '),
      }),
      buttons: [
        { text: t('NATIVE_BUTTON_CANCEL'), isCancel: true },
        {
          text: t('NATIVE_BUTTON_CONTINUE'),
          onPress: () => void saveCheaper(cart.removeInsurances(tooOld)),
        },
      ],
    });
  };
};
