import { ADDITIONAL_CARRY_ON_TYPE } from '#/models/base/bagWeights';
import type { BaggageAncillaryOfferUIModel } from '#/models/cart/ancillaryOffers';
import {
  carryOnBaggageTypeArray,
  everyExtraBaggageMapALL,
  specialBaggageTypeArray,
} from '#/models/cart/ancillaryTypes';
import type { AncillaryRecord, AncillaryUIModel } from '#/models/cart/AncillaryUIModel';
import type { CartPNR } from '#/models/cart/CartPNR';
import { includesCarryOn } from '#/models/cart/tripAncillaryRules';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';

/** What the rules need to know of the leg. */
export interface BaggageLeg {
  legCode: string;
  isInternational: boolean;
  /** The lowest fare, which includes the least. */
  isBasicFare: boolean;
  flights: BookedLegUIModel['segments'];
}

export const toBaggageLeg = (leg: BookedLegUIModel): BaggageLeg => ({
  legCode: leg.legCode,
  isInternational: leg.isInternationalFlight(),
  isBasicFare: leg.segments.some(({ fareFamily }) => fareFamily === 'BASIC'),
  flights: leg.segments,
});

/** A checked bag of a traveller, in the order in which the airline counts them. */
export interface Bag {
  /** From 1. Sports equipment is not counted, and has 0. */
  number: number;
  status: 'included' | 'paid' | 'offered';
  /** In the cart, but not paid yet. */
  isSelected: boolean;
  /** A benefit or the company pays for it. */
  isFree: boolean;
  isCorporate?: boolean;
  paysWithPoints: boolean;
  /** The product's code; a bag that the fare includes has none. */
  type?: string;
  offer?: AncillaryUIModel;
}

/** The next bag that the traveller can take. */
export const findNextBag = (bags: readonly Bag[]): Bag | undefined =>
  bags.find(({ status, isSelected }) => status === 'offered' && !isSelected);

const getBagOrdinal = (code = ''): number => everyExtraBaggageMapALL[code] ?? 0;
const isCarryOn = (code: string): boolean => carryOnBaggageTypeArray.includes(code);

type PricedAncillary = Pick<AncillaryRecord, 'currency' | 'currencyPerLegArray'>;

const getCorporatePrice = (
  { currency, currencyPerLegArray }: PricedAncillary,
  legCode: string,
) => ({
  currency: { ...currency, total: 0 },
  currencyPerLegArray: (currencyPerLegArray ?? [])
    .filter((price) => price.legCode === legCode)
    .map((price) => ({
      ...price,
      redeemedCorporate: true,
      currency: { ...price.currency, total: 0 },
    })),
});

/** The product as a company pays for it, also as the airline reads it. */
const toCorporateBag = (offer: AncillaryUIModel, legCode: string): AncillaryRecord => ({
  ...offer,
  ...getCorporatePrice(offer, legCode),
  _ravlinJSON: {
    ...offer._ravlinJSON,
    ...getCorporatePrice(offer._ravlinJSON as PricedAncillary, legCode),
  },
});

const isCorporateBag = (offer: AncillaryUIModel): boolean =>
  Boolean(offer._ravlinJSON.redeemedCorporate);

const getBagItems = (cart: CartPNR, who: number, legCode: string) =>
  (cart.travelerInfo.get(who)?.getBaggageAncillariesForLeg(legCode) ?? []).filter(
    ({ type }) => !isCarryOn(type),
  );

const getFreeBagAllowance = (cart: CartPNR, who: number, { legCode }: BaggageLeg): number =>
  cart.getNumberFreeBagsAllowedForTripPerLegPerTraveler(who, legCode)?.checked ?? 0;

/** Abroad, one of the adult's free bags is that of the infant on their lap. */
export const hasInfantBag = (cart: CartPNR, who: number, trip: BaggageLeg): boolean =>
  trip.isInternational &&
  cart.travelerInfo.get(who)?.hasInfant === true &&
  getFreeBagAllowance(cart, who, trip) > 0;

const countFreeBags = (cart: CartPNR, who: number, trip: BaggageLeg): number =>
  getFreeBagAllowance(cart, who, trip) - (hasInfantBag(cart, who, trip) ? 1 : 0);

/** All bags that the traveller has and can have on the leg. */
export const listBags = (
  cart: CartPNR,
  who: number,
  trip: BaggageLeg,
  offer?: BaggageAncillaryOfferUIModel,
): Bag[] => {
  const free = countFreeBags(cart, who, trip);
  const held = getBagItems(cart, who, trip.legCode);
  const paid = held
    .filter(({ isPaid }) => isPaid)
    .sort((one, other) => getBagOrdinal(one.type) - getBagOrdinal(other.type));
  const light = cart.travelerInfo.get(who)?.getExtraBagsLightCodesForLeg(trip.legCode);
  const included = Array.from(
    { length: free },
    () => ({ status: 'included', isFree: true }) as const,
  );
  const bought = paid.map(
    (item) =>
      ({
        status: 'paid',
        isFree: item.isRedeemed() || item.redeemedCorporate,
        isCorporate: item.redeemedCorporate,
        type: item.type,
      }) as const,
  );
  const isEquipment = ({ type = '' }) => specialBaggageTypeArray.includes(type);
  const counted = [...included, ...bought.filter((bag) => !isEquipment(bag))];
  const own = [...counted, ...bought.filter(isEquipment)].map((bag): Bag => ({
    ...bag,
    number: counted.indexOf(bag) + 1,
    isSelected: false,
    paysWithPoints: false,
  }));
  // Whose infant takes a free bag may have bought a second one, and no first.
  const last = Math.max(counted.length, ...paid.map(({ type }) => getBagOrdinal(type)));
  const offered = (offer?.getExtraBagsOffer(light) ?? [])
    .filter(({ type }) => getBagOrdinal(type) > last)
    .map((bag, index): Bag => {
      const item = held.find(({ type, isPaid }) => type === bag.type && !isPaid);
      const isSelected = (item?.quantity ?? 0) > 0;
      return {
        number: counted.length + index + 1,
        status: 'offered',
        isSelected,
        isFree: isCorporateBag(bag) || (isSelected && Boolean(item?.benefitCodeId)),
        isCorporate: isCorporateBag(bag),
        paysWithPoints: item?.redeemedLQ ?? false,
        type: bag.type,
        offer: bag,
      };
    });
  return [...own, ...offered];
};

/** Whose choice it is, and for which leg. */
interface TravelerLeg {
  travelerIndex: number;
  legCode: string;
}

/** Puts as many of the bags on offer into the cart as the traveller wants: everything up to a number. */
export const selectBags = (
  cart: CartPNR,
  bags: readonly Bag[],
  { travelerIndex, legCode, upTo }: TravelerLeg & { upTo: number },
): CartPNR =>
  bags.reduce((next, { offer, number, isSelected }) => {
    const isWanted = number <= upTo;
    if (!offer || isWanted === isSelected) return next;
    const product = isCorporateBag(offer) ? toCorporateBag(offer, legCode) : offer;
    return next.setTravelerAncillaryQuantity(
      travelerIndex,
      product,
      true,
      legCode,
      isWanted ? 1 : 0,
    );
  }, cart);

/** Takes the same bag in its other weight. One for points stays so, as far as they go. */
export const swapWeight = (
  cart: CartPNR,
  { offer: chosen, paysWithPoints }: Pick<Bag, 'offer' | 'paysWithPoints'>,
  other: AncillaryUIModel,
  { travelerIndex, legCode, balance = 0 }: TravelerLeg & { balance?: number },
): CartPNR => {
  if (!chosen) return cart;
  const swapped = cart
    .setTravelerAncillaryQuantity(travelerIndex, chosen, true, legCode, 0)
    .setTravelerAncillaryQuantity(travelerIndex, other, true, legCode, 1);
  if (!paysWithPoints) return swapped;
  const forPoints = swapped.updateIsTravelerRedeemingLqPointsForBagCode(
    legCode,
    travelerIndex,
    true,
    other.type ?? '',
  );
  return forPoints.getTotalShoppingCartPoints() <= balance ? forPoints : swapped;
};

/** More weight for the piece in the cabin. */
export interface HeavierCarryOn {
  offer?: AncillaryUIModel;
  isPaid: boolean;
  /** What was paid for is one more piece. */
  isAdditionalPiece: boolean;
  isSelected: boolean;
  paysWithPoints: boolean;
}

/**
 * How the traveller stands to it. At home everybody can have it whose cabin doesn't bring it along, abroad who flies with
 * a Basic fare.
 */
export const getHeavierCarryOn = (
  cart: CartPNR,
  who: number,
  { legCode, isInternational, isBasicFare, flights }: BaggageLeg,
  offer?: BaggageAncillaryOfferUIModel,
): HeavierCarryOn => {
  const traveler = cart.travelerInfo.get(who);
  const held = (traveler?.ancillaries.extras() ?? []).filter(
    (item) => item.legCode === legCode && isCarryOn(item.getType()),
  );
  const chosen = held.find(({ isPaid, quantity }) => !isPaid && quantity > 0);
  const hasLightBags = (offer?.extraBagsLight.getAllAncillariesAsArray() ?? []).length > 0;
  const isSold = !isInternational || (isBasicFare && hasLightBags);
  const isIncluded = traveler !== undefined && includesCarryOn(traveler, flights);
  const product = offer?.getCarryOnAncillary();
  const isOfLeg = product?.currencyPerLegArray?.some((price) => price.legCode === legCode) ?? true;
  return {
    // What is chosen can be given back, whatever has changed since.
    offer: chosen?.ancillary ?? (isSold && isOfLeg && !isIncluded ? product : undefined),
    isPaid: held.some(({ isPaid }) => isPaid),
    isAdditionalPiece: held.some(
      (item) => item.isPaid && item.getType() === ADDITIONAL_CARRY_ON_TYPE,
    ),
    isSelected: chosen !== undefined,
    paysWithPoints: chosen?.redeemedLQ ?? false,
  };
};

/** Takes it, or gives it back. */
export const toggleHeavierCarryOn = (
  cart: CartPNR,
  { offer, isSelected }: HeavierCarryOn,
  { travelerIndex, legCode }: TravelerLeg,
): CartPNR =>
  offer
    ? cart.setTravelerAncillaryQuantity(travelerIndex, offer, true, legCode, isSelected ? 0 : 1)
    : cart;
