import type { BaggageAncillaryOfferUIModel } from '#/models/booking/bookingOffers';
import type { AncillaryUIModel } from '#/models/booking/BookingAncillary';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import type { AncillarySelection } from '#/models/booking/ancillarySelection';
import { sumAmounts } from '#/models/base/money';
import { MARKETS } from '#/models/cart/markets';

/** Which bags are chosen: those of the cabin, or those that are checked. */
export type BaggageModalTypeEnum = 'CARRY_ON_BAGGAGE' | 'DOCUMENTED_BAGGAGE';

export type BagWeight = 'light' | 'regular';

/** A bag that a traveller can buy beyond what the fare includes; at home also a lighter one for less. */
export interface ExtraBagOption {
  regular: AncillaryUIModel;
  light?: AncillaryUIModel;
}

/** What one traveller takes along on one leg. */
export interface BagSelection {
  /** The weight of each bag, in the order of the places. */
  bags: readonly BagWeight[];
  /** The codes of the sports equipment and instruments, each of which takes the place of a bag. */
  special: readonly string[];
}

/** What one traveller can buy on one leg. */
export interface AvailableBags {
  legCode: string;
  /** How many the fare includes. */
  includedCount: number;
  extraBags: readonly ExtraBagOption[];
  special: readonly AncillaryUIModel[];
}

export interface BagOffer {
  cart: BookingShoppingCartUIModel;
  ancillary: BaggageAncillaryOfferUIModel;
  type: BaggageModalTypeEnum;
}

type BagsByNumber = Readonly<Record<number, AncillaryUIModel | undefined>>;

/** By their number, from 1. */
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
 * The airline numbers its bags from what everybody has: who has one more included than the others begins
 * with the second.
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
  const everybodyHas = isChecked
    ? cart.getMinimumCheckedBaggageAllowanceForNonInfant()
    : cart.getMinimumCarryOnBaggageAllowanceForNonInfant();
  const { regular, light } = getOfferedBags(offer);
  // Not every fare has more for the cabin on sale.
  const isOnSale = ({ currencyPerLegArray }: AncillaryUIModel) =>
    currencyPerLegArray?.some((price) => price.legCode === legCode) ?? true;
  const extraBags = Object.entries(regular).flatMap(([number, bag]) =>
    bag && isOnSale(bag) && Number(number) > includedCount - (everybodyHas ?? 0)
      ? [{ regular: bag, light: light[Number(number)] }]
      : [],
  );
  const special = isChecked ? (ancillary.specialBags?.collection ?? []) : [];
  return { legCode, includedCount, extraBags, special };
};

/** The choice as the cart has it. */
export const getBagSelection = (
  traveler: BookingTravelerUIModel,
  { legCode, extraBags, special }: AvailableBags,
): BagSelection => {
  const isHeld = (bag?: AncillaryUIModel) =>
    bag !== undefined && traveler.hasAncillaryForLeg(bag, legCode);
  return {
    bags: extraBags.flatMap((place): BagWeight[] => {
      if (isHeld(place.light)) return ['light'];
      return isHeld(place.regular) ? ['regular'] : [];
    }),
    special: special.filter(isHeld).map(({ type }) => type ?? ''),
  };
};

/** A bag that joins is a regular one. */
export const setNumberOfBags = (choice: BagSelection, count: number): BagSelection => ({
  ...choice,
  bags: Array.from({ length: count }, (_, place) => choice.bags[place] ?? 'regular'),
});

export const setBagWeight = (
  choice: BagSelection,
  place: number,
  weight: BagWeight,
): BagSelection => ({
  ...choice,
  bags: choice.bags.map((known, index) => (index === place ? weight : known)),
});

const getSelectedBags = (
  { extraBags, special }: AvailableBags,
  choice: BagSelection,
): AncillaryUIModel[] => [
  ...choice.bags.flatMap(
    (weight, index) => extraBags[index]?.[weight] ?? extraBags[index]?.regular ?? [],
  ),
  ...special.filter(({ type }) => choice.special.includes(type ?? '')),
];

/** What the choice costs on its leg. */
export const getBagTotal = (sale: AvailableBags, choice: BagSelection): number =>
  sumAmounts(getSelectedBags(sale, choice).map((bag) => bag.getTotal(sale.legCode)));

/** What the cart has to learn: what is chosen, and with quantity 0 what is given up. */
export const getBagChanges = (
  traveler: BookingTravelerUIModel,
  sale: AvailableBags,
  choice: BagSelection,
): AncillarySelection[] => {
  const { legCode, extraBags, special } = sale;
  const chosen = getSelectedBags(sale, choice);
  return [
    ...extraBags.flatMap(({ light, regular }) => (light ? [light, regular] : [regular])),
    ...special,
  ]
    .filter((bag) => chosen.includes(bag) || traveler.hasAncillaryForLeg(bag, legCode))
    .map((ancillary) => ({
      ancillary,
      quantity: chosen.includes(ancillary) ? 1 : 0,
      legCode,
      options: [],
    }));
};
