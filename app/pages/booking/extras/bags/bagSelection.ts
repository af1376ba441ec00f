import type { BaggageAncillaryOfferUIModel } from '#/models/booking/bookingOffers';
import type { AncillaryUIModel } from '#/models/booking/BookingAncillary';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import type { AncillarySelection } from '#/models/booking/ancillarySelection';
import { sumAmounts } from '#/models/base/money';
import { MARKETS } from '#/models/cart/markets';
import { isSoldOnLeg } from '#/models/rules/isSoldOnLeg';

export type BaggageModalTypeEnum = 'CARRY_ON_BAGGAGE' | 'DOCUMENTED_BAGGAGE';

export type BagWeight = 'light' | 'regular';

/**
 * A bag that a traveler can buy beyond the included ones. Domestic flights also have a lighter one
 * at a lower price.
 */
export interface ExtraBagOption {
  regular: AncillaryUIModel;
  light?: AncillaryUIModel;
}

export interface BagSelection {
  bags: readonly BagWeight[];
  specialBags: readonly string[];
}

export interface AvailableBags {
  legCode: string;
  includedCount: number;
  extraBags: readonly ExtraBagOption[];
  specialBags: readonly AncillaryUIModel[];
}

export interface BagOffer {
  cart: BookingShoppingCartUIModel;
  ancillary: BaggageAncillaryOfferUIModel;
  type: BaggageModalTypeEnum;
}

type BagsByNumber = Readonly<Record<number, AncillaryUIModel | undefined>>;

/** Keyed by the number of the bag, from 1. */
const getOfferedBags = ({
  cart,
  ancillary,
  type,
}: BagOffer): { regular: BagsByNumber; light: BagsByNumber } => {
  if (type === 'CARRY_ON_BAGGAGE') {
    const carryOn = ancillary.carryOn?.collection ?? [];
    return {
      regular: Object.fromEntries(carryOn.map((bag, index) => [index + 1, bag])),
      light: {},
    };
  }
  const isDomestic = cart.typeFlightMarket === MARKETS.DOMESTIC;
  return {
    regular: ancillary.extraBags?.collection ?? {},
    light: (isDomestic && ancillary.extraBagsLight?.collection) || {},
  };
};

/**
 * The airline numbers extra bags from the allowance that all travelers share. A traveler with one
 * more included bag starts with the second.
 */
export const getAvailableBags = (
  offer: BagOffer,
  traveler: BookingTravelerUIModel,
  legCode: string,
): AvailableBags => {
  const { cart, ancillary, type } = offer;
  const isChecked = type === 'DOCUMENTED_BAGGAGE';
  const allowance = traveler.getFreeBaggageAllowanceForLeg(legCode);
  const includedCount = (isChecked ? allowance?.checked : allowance?.carryOn) ?? 0;
  const sharedCount = isChecked
    ? cart.getMinimumCheckedBaggageAllowanceForNonInfant()
    : cart.getMinimumCarryOnBaggageAllowanceForNonInfant();
  const { regular, light } = getOfferedBags(offer);
  const isOnSale = (bag: AncillaryUIModel) => isChecked || isSoldOnLeg(bag, legCode);
  const hasPrice = (bag?: AncillaryUIModel) => typeof bag?.getTotal(legCode) === 'number';
  const extraBags: ExtraBagOption[] = [];
  for (const [number, bag] of Object.entries(regular)) {
    if (!bag || !isOnSale(bag) || Number(number) <= includedCount - (sharedCount ?? 0)) continue;
    // A bag without a price cannot be bought, and neither can those after it.
    if (!hasPrice(bag)) break;
    const lightBag = light[Number(number)];
    extraBags.push({ regular: bag, light: hasPrice(lightBag) ? lightBag : undefined });
  }
  const specialBags = (isChecked && ancillary.specialBags?.collection.filter(hasPrice)) || [];
  return { legCode, includedCount, extraBags, specialBags };
};

export const getBagSelection = (
  traveler: BookingTravelerUIModel,
  { legCode, extraBags, specialBags }: AvailableBags,
): BagSelection => {
  const isInCart = (bag?: AncillaryUIModel) =>
    bag !== undefined && traveler.hasAncillaryForLeg(bag, legCode);
  return {
    bags: extraBags.flatMap((option): BagWeight[] => {
      if (isInCart(option.light)) return ['light'];
      return isInCart(option.regular) ? ['regular'] : [];
    }),
    specialBags: specialBags.filter(isInCart).map(({ type }) => type ?? ''),
  };
};

export const setNumberOfBags = (choice: BagSelection, count: number): BagSelection => ({
  ...choice,
  bags: Array.from({ length: count }, (_, index) => choice.bags[index] ?? 'regular'),
});

export const setBagWeight = (
  choice: BagSelection,
  bagIndex: number,
  weight: BagWeight,
): BagSelection => ({
  ...choice,
  bags: choice.bags.map((current, index) => (index === bagIndex ? weight : current)),
});

const getSelectedBags = (
  { extraBags, specialBags }: AvailableBags,
  choice: BagSelection,
): AncillaryUIModel[] => [
  ...choice.bags.flatMap(
    (weight, index) => extraBags[index]?.[weight] ?? extraBags[index]?.regular ?? [],
  ),
  ...specialBags.filter(({ type }) => choice.specialBags.includes(type ?? '')),
];

export const getBagTotal = (availableBags: AvailableBags, choice: BagSelection): number =>
  sumAmounts(
    getSelectedBags(availableBags, choice).map((bag) => bag.getTotal(availableBags.legCode)),
  );

export const getBagChanges = (
  traveler: BookingTravelerUIModel,
  availableBags: AvailableBags,
  choice: BagSelection,
): AncillarySelection[] => {
  const { legCode, extraBags, specialBags } = availableBags;
  const selectedBags = getSelectedBags(availableBags, choice);
  return [
    ...extraBags.flatMap(({ light, regular }) => (light ? [light, regular] : [regular])),
    ...specialBags,
  ]
    .filter((bag) => selectedBags.includes(bag) || traveler.hasAncillaryForLeg(bag, legCode))
    .map((ancillary) => ({
      ancillary,
      quantity: selectedBags.includes(ancillary) ? 1 : 0,
      legCode,
      options: [],
    }));
};
