import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { closeNavigationButton } from '#/config/tabs';
import { colors } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import bookingFlow from '#/flows/bookingFlow';
import { AncillaryOfferUIModel, type BookingAncillaryOffer } from '#/models/booking/bookingOffers';
import { ancillaryTypes } from '#/models/cart/ancillaryTypes';

const openSeats = () =>
  NavigationService.showModal({
    screen: ScreenNames.BOOKING_SEAT_SELECTION,
    navigatorButtons: { rightButtons: [closeNavigationButton] },
    passProps: { flowObject: bookingFlow, openAsModal: true },
  });

export const openExtra = (offer: BookingAncillaryOffer): unknown => {
  const { showModal } = NavigationService;
  if (!(offer instanceof AncillaryOfferUIModel)) return openSeats();
  const title = TranslateManager.get('NATIVE_BOOKING_ANCILLARIES_MODAL_TITLE');
  const passProps = { ancillaryItem: offer };
  if (offer.isZondaKitAncillary) {
    const screen = ScreenNames.BOOKING_ANCILLARIES_OPTIONS_ANCILLARY_MODAL;
    return showModal({ screen, title, passProps, topBarTransparent: true });
  }
  if (offer.appliesToIndividualLegs) {
    const screen = ScreenNames.BOOKING_ANCILLARIES_INDIVIDUAL_LEGS_ANCILLARY_MODAL;
    return showModal({ screen, title, passProps, topBarTransparent: true });
  }
  const screen = ScreenNames.BOOKING_ANCILLARIES_SELECT_PASSENGERS;
  if (offer.ancillary?.type !== ancillaryTypes.SVI) {
    return showModal({ screen, title, passProps, topBarTransparent: true });
  }
  // The insurance has no header image, so its top bar is white.
  return showModal({
    screen,
    title: TranslateManager.get('NATIVE_BOOKING_TRAVELER_INSURANCE_TITLE'),
    titleStyle: { color: colors.QV_BRAND_BLUE },
    topBarColor: colors.WHITE,
    passProps,
  });
};
