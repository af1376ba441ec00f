import type { BaggageAncillaryOfferUIModel } from '#/models/booking/bookingOffers';
import type { AncillaryUIModel } from '#/models/booking/BookingAncillary';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import type { ChosenExtra } from '#/models/booking/travelerExtras';
import { sumAmounts } from '#/models/base/money';
import { MARKETS } from '#/models/cart/markets';

/** Which bags are chosen: those of the cabin, or those that are checked. */
export type BaggageModalTypeEnum = 'CARRY_ON_BAGGAGE' | 'DOCUMENTED_BAGGAGE';

export type BagWeight = 'light' | 'regular';

/** A bag that a traveller can buy beyond what the fare includes; at home also a lighter one for less. */
export interface BagPlace {
  regular: AncillaryUIModel;
  light?: AncillaryUIModel;
}

/** What one traveller takes along on one leg. */
export interface BagChoice {
  /** The weight of each bag, in the order of the places. */
  bags: readonly BagWeight[];
  /** The codes of the sports equipment and instruments, each of which takes the place of a bag. */
  special: readonly string[];
}

/** What one traveller can buy on one leg. */
export interface BagSale {
  legCode: string;
  /** How many the fare includes. */
  included: number;
  places: readonly BagPlace[];
  special: readonly AncillaryUIModel[];
}

export interface BagOffer {
  cart: BookingShoppingCartUIModel;
  ancillary: BaggageAncillaryOfferUIModel;
  type: BaggageModalTypeEnum;
}

type Numbered = Readonly<Record<number, AncillaryUIModel | undefined>>;

/** By their number, from 1. */
const bagsOnOffer = ({
  cart,
  ancillary,
  type,
}: BagOffer): { regular: Numbered; light: Numbered } => {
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
export const getBagSale = (
  offer: BagOffer,
  traveler: BookingTravelerUIModel,
  legCode: string,
): BagSale => {
  const { cart, ancillary, type } = offer;
  const isChecked = type === 'DOCUMENTED_BAGGAGE';
  const allowance = traveler.getFreeBaggageAllowanceForLeg(legCode);
  const included = (isChecked ? allowance?.checked : allowance?.carryOn) ?? 0;
  const everybodyHas = isChecked
    ? cart.getMinimumCheckedBaggageAllowanceForNonInfant()
    : cart.getMinimumCarryOnBaggageAllowanceForNonInfant();
  const { regular, light } = bagsOnOffer(offer);
  // Not every fare has more for the cabin on sale.
  const isOnSale = ({ currencyPerLegArray }: AncillaryUIModel) =>
    currencyPerLegArray?.some((price) => price.legCode === legCode) ?? true;
  const places = Object.entries(regular).flatMap(([number, bag]) =>
    bag && isOnSale(bag) && Number(number) > included - (everybodyHas ?? 0)
      ? [{ regular: bag, light: light[Number(number)] }]
      : [],
  );
  const special = isChecked ? (ancillary.specialBags?.collection ?? []) : [];
  return { legCode, included, places, special };
};

/** The choice as the cart has it. */
export const readBagChoice = (
  traveler: BookingTravelerUIModel,
  { legCode, places, special }: BagSale,
): BagChoice => {
  const isHeld = (bag?: AncillaryUIModel) =>
    bag !== undefined && traveler.hasAncillaryForLeg(bag, legCode);
  return {
    bags: places.flatMap((place): BagWeight[] => {
      if (isHeld(place.light)) return ['light'];
      return isHeld(place.regular) ? ['regular'] : [];
    }),
    special: special.filter(isHeld).map(({ type }) => type ?? ''),
  };
};

/** A bag that joins is a regular one. */
export const setNumberOfBags = (choice: BagChoice, count: number): BagChoice => ({
  ...choice,
  bags: Array.from({ length: count }, (_, place) => choice.bags[place] ?? 'regular'),
});

export const setBagWeight = (choice: BagChoice, place: number, weight: BagWeight): BagChoice => ({
  ...choice,
  bags: choice.bags.map((known, index) => (index === place ? weight : known)),
});

const listChosen = ({ places, special }: BagSale, choice: BagChoice): AncillaryUIModel[] => [
  ...choice.bags.flatMap(
    (weight, index) => places[index]?.[weight] ?? places[index]?.regular ?? [],
  ),
  ...special.filter(({ type }) => choice.special.includes(type ?? '')),
];

/** What the choice costs on its leg. */
export const getBagTotal = (sale: BagSale, choice: BagChoice): number =>
  sumAmounts(listChosen(sale, choice).map((bag) => bag.getTotal(sale.legCode)));

/** What the cart has to learn: what is chosen, and with quantity 0 what is given up. */
export const listBagChanges = (
  traveler: BookingTravelerUIModel,
  sale: BagSale,
  choice: BagChoice,
): ChosenExtra[] => {
  const { legCode, places, special } = sale;
  const chosen = listChosen(sale, choice);
  return [
    ...places.flatMap(({ light, regular }) => (light ? [light, regular] : [regular])),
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
