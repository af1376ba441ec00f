import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { closeNavigationButton } from '#/config/tabs';
import bookingFlow from '#/flows/bookingFlow';

/** The steps that also open beside the others, to change what was chosen there. */
export const STEPS_ASIDE = {
  3: ScreenNames.BOOKING_PASSENGER_SELECTION,
  4: ScreenNames.BOOKING_SEAT_SELECTION,
  5: ScreenNames.BOOKING_ANCILLARIES,
} as const;

/** Opens a step over this screen, which is there again when the step is saved or closed. */
export const openAside = (place: keyof typeof STEPS_ASIDE) =>
  NavigationService.showModal({
    screen: STEPS_ASIDE[place],
    navigatorButtons: { rightButtons: [closeNavigationButton] },
    passProps: { flowObject: bookingFlow, openAsModal: true },
  });
