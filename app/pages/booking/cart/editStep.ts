import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import { ScreenNames } from '#/config/ScreenNames';
import { closeNavigationButton } from '#/config/tabs';
import bookingFlow from '#/flows/bookingFlow';

type Cart = PropsOf<'BOOKING_BOOKING_CART'>;

export type EditedPlace = 1 | 2 | 3 | 4 | 5;

/** These open over the cart, which is there again when they are done. */
const OVER_CART = {
  3: ScreenNames.BOOKING_PASSENGER_SELECTION,
  4: ScreenNames.BOOKING_SEAT_SELECTION,
  5: ScreenNames.BOOKING_ANCILLARIES,
} as const;

const isOverCart = (place: EditedPlace): place is keyof typeof OVER_CART => place in OVER_CART;

export const closeAndGoBack = async ({ componentId, goBack }: Cart, place: number) => {
  await NavigationService.dismissModal(componentId);
  goBack(place);
};

/** Answers what changes a step of the booking: nothing for one that is yet to come. */
export const editStep = (cart: Cart, place: EditedPlace) => {
  if (place >= cart.currentBookingFlowIndex) return undefined;
  return () =>
    isOverCart(place)
      ? NavigationService.showModal({
          screen: OVER_CART[place],
          navigatorButtons: { rightButtons: [closeNavigationButton] },
          passProps: { flowObject: bookingFlow, openAsModal: true },
        })
      : closeAndGoBack(cart, place);
};
