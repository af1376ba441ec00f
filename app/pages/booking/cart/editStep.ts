import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import { type ScreenName, ScreenNames } from '#/config/ScreenNames';
import { closeNavigationButton } from '#/config/tabs';
import bookingFlow from '#/flows/bookingFlow';

/** These open over the cart, which is there again when they are done. */
const STEPS = {
  3: ScreenNames.BOOKING_PASSENGER_SELECTION,
  4: ScreenNames.BOOKING_SEAT_SELECTION,
  5: ScreenNames.BOOKING_ANCILLARIES,
} satisfies Record<number, ScreenName>;

/** Answers what changes a step of the booking: nothing for one that is yet to come. */
export const editStep =
  ({ componentId, currentBookingFlowIndex, goBack }: PropsOf<'BOOKING_BOOKING_CART'>) =>
  (place: 1 | 2 | 3 | 4 | 5) => {
    if (place >= currentBookingFlowIndex) return undefined;
    if (place > 2) {
      return () =>
        NavigationService.showModal({
          screen: STEPS[place as keyof typeof STEPS],
          navigatorButtons: { rightButtons: [closeNavigationButton] },
          passProps: { flowObject: bookingFlow, openAsModal: true },
        });
    }
    return async () => {
      await NavigationService.dismissModal(componentId);
      goBack(place);
    };
  };
