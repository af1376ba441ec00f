import type { AncillaryUIModel } from '#/models/booking/BookingAncillary';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import { isSelected, type AncillaryProduct } from '#/models/booking/ancillarySelection';
import { ancillaryTypes } from '#/models/cart/ancillaryTypes';
import { calculateKitPrice } from '#/models/rules/calculateKitPrice';
import { isInsurable } from '#/models/rules/insurable';
import type { BookingExtraTexts } from '#/reducers/bookingAncillaries';

interface KitOption {
  key: string;
  name: string;
  price: number;
  product: AncillaryProduct;
  isInCart: boolean;
}

export interface TravelerKit {
  traveler: BookingTravelerUIModel;
  options: readonly KitOption[];
}

/** Leaves out travelers who cannot be insured, because every kit includes insurance. */
export const getTravelersForKit = (cart: BookingShoppingCartUIModel): BookingTravelerUIModel[] =>
  (cart.getTravelersCollection() ?? []).filter((traveler) =>
    isInsurable(traveler, ancillaryTypes.QVS),
  );

export const getTravelerKits = (
  cart: BookingShoppingCartUIModel,
  product: AncillaryUIModel,
  texts?: BookingExtraTexts,
): TravelerKit[] =>
  getTravelersForKit(cart).map((traveler) => ({
    traveler,
    options: (traveler.getAncillaryOptions(product) ?? []).map((option) => {
      const { type, currency } = option.ancillary;
      const text = texts?.ancillaries?.find(({ ancillary }) => ancillary.type === type);
      return {
        key: `${traveler.indexId}/${type}`,
        name: text?.ancillary.headline ?? type ?? '',
        price: currency?.total ?? 0,
        product: option.ancillary,
        isInCart: isSelected(option),
      };
    }),
  }));

export const getSelectedKitPrice = (
  { options }: TravelerKit,
  bundlePrice: number,
  isChecked: (key: string) => boolean,
) =>
  calculateKitPrice(
    options.map(({ key, price }) => ({ price, isSelected: isChecked(key) })),
    bundlePrice,
  );
