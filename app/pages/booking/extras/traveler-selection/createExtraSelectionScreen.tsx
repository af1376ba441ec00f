import type { ComponentType } from 'react';

import { useBookingCart } from '#/components/step';
import type { AncillaryOfferUIModel } from '#/models/booking/bookingOffers';
import type { AncillaryUIModel } from '#/models/booking/BookingAncillary';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';

import { extraModalButtons } from '../ExtraModal';

/** What the choice of who gets an extra works on. */
export interface ExtraSelectionProps {
  ancillaryItem: AncillaryOfferUIModel;
  cart: BookingShoppingCartUIModel;
  product: AncillaryUIModel;
}

/** The screen of such a choice. It is empty while there is no cart. */
export const createExtraSelectionScreen = (Choice: ComponentType<ExtraSelectionProps>) => {
  const ChoiceScreen = ({ ancillaryItem }: Pick<ExtraSelectionProps, 'ancillaryItem'>) => {
    const { cart } = useBookingCart();
    const { ancillary: product } = ancillaryItem;
    return cart && product && <Choice {...{ ancillaryItem, cart, product }} />;
  };
  ChoiceScreen.navigatorButtons = extraModalButtons;
  return ChoiceScreen;
};
