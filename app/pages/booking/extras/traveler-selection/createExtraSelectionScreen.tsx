import type { ComponentType } from 'react';

import { useBookingCart } from '#/components/step';
import type { AncillaryOfferUIModel } from '#/models/booking/bookingOffers';
import type { AncillaryUIModel } from '#/models/booking/BookingAncillary';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';

import { extraModalButtons } from '../ExtraModal';

export interface ExtraSelectionProps {
  ancillaryItem: AncillaryOfferUIModel;
  cart: BookingShoppingCartUIModel;
  product: AncillaryUIModel;
}

export const createExtraSelectionScreen = (Selection: ComponentType<ExtraSelectionProps>) => {
  const SelectionScreen = ({ ancillaryItem }: Pick<ExtraSelectionProps, 'ancillaryItem'>) => {
    const { cart } = useBookingCart();
    const { ancillary: product } = ancillaryItem;
    return cart && product && <Selection {...{ ancillaryItem, cart, product }} />;
  };
  SelectionScreen.navigatorButtons = extraModalButtons;
  return SelectionScreen;
};
