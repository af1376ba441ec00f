import type { ComponentType } from 'react';

import { useBookingCart } from '#/components/step';
import type { AncillaryOfferUIModel } from '#/models/booking/bookingOffers';
import type { AncillaryUIModel } from '#/models/booking/BookingAncillary';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';

import { extraModalButtons } from '../ExtraModal';

/** What the choice of who gets an extra works on. */
export interface ChoiceProps {
  ancillaryItem: AncillaryOfferUIModel;
  cart: BookingShoppingCartUIModel;
  product: AncillaryUIModel;
}

/** The screen of such a choice. It is empty while there is no cart. */
export const choiceScreen = (Choice: ComponentType<ChoiceProps>) => {
  const ChoiceScreen = ({ ancillaryItem }: Pick<ChoiceProps, 'ancillaryItem'>) => {
    const { cart } = useBookingCart();
    const { ancillary: product } = ancillaryItem;
    return cart && product && <Choice {...{ ancillaryItem, cart, product }} />;
  };
  ChoiceScreen.navigatorButtons = extraModalButtons;
  return ChoiceScreen;
};
