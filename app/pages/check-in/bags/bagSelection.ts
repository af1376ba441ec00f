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
import { isSoldOnLeg } from '#/models/rules/isSoldOnLeg';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';

export interface BaggageLeg {
  legCode: string;
  isInternational: boolean;
  isBasicFare: boolean;
  flights: BookedLegUIModel['segments'];
}

export const toBaggageLeg = (leg: BookedLegUIModel): BaggageLeg => ({
  legCode: leg.legCode,
  isInternational: leg.isInternationalFlight(),
  isBasicFare: leg.segments.some(({ fareFamily }) => fareFamily === 'BASIC'),
  flights: leg.segments,
});

export interface Bag {
  /** The airline's number of the bag, from 1. Sports equipment is not counted and has 0. */
  number: number;
  status: 'included' | 'paid' | 'offered';
  isSelected: boolean;
  isFree: boolean;
  isCorporate?: boolean;
  paysWithPoints: boolean;
  type?: string;
  offer?: AncillaryUIModel;
}

export const findNextBag = (bags: readonly Bag[]): Bag | undefined =>
  bags.find(({ status, isSelected }) => status === 'offered' && !isSelected);

const getBagOrdinal = (code = ''): number => everyExtraBaggageMapALL[code] ?? 0;
const isCarryOn = (code: string): boolean => carryOnBaggageTypeArray.includes(code);

type PricedAncillary = Pick<AncillaryRecord, 'currency' | 'currencyPerLegArray'>;

const NO_PRICE = { total: 0, totalLQPoints: 0 };

const getCorporatePrice = (
  { currency, currencyPerLegArray }: PricedAncillary,
  legCode: string,
) => ({
  currency: { ...currency, ...NO_PRICE },
  currencyPerLegArray: (currencyPerLegArray ?? [])
    .filter((price) => price.legCode === legCode)
    .map((price) => ({
      ...price,
      redeemedCorporate: true,
      currency: { ...price.currency, ...NO_PRICE },
    })),
});

/**
 * Sets the price to 0, in money and in points, both for the app and in the record that the server
 * receives.
 */
const toCorporateBag = (offer: AncillaryUIModel, legCode: string): AncillaryRecord => ({
  ...offer,
  ...getCorporatePrice(offer, legCode),
  _ravlinJSON: {
    ...offer._ravlinJSON,
    ...getCorporatePrice(offer._ravlinJSON as PricedAncillary, legCode),
  },
});

const getBagItems = (cart: CartPNR, travelerIndex: number, legCode: string) =>
  (cart.travelerInfo.get(travelerIndex)?.getBaggageAncillariesForLeg(legCode) ?? []).filter(
    ({ type }) => !isCarryOn(type),
  );

const getFreeBagAllowance = (
  cart: CartPNR,
  travelerIndex: number,
  { legCode }: BaggageLeg,
): number =>
  cart.getNumberFreeBagsAllowedForTripPerLegPerTraveler(travelerIndex, legCode)?.checked ?? 0;

/** On international flights, one of the adult's free bags belongs to the infant on their lap. */
export const hasInfantBag = (cart: CartPNR, travelerIndex: number, leg: BaggageLeg): boolean =>
  leg.isInternational &&
  cart.travelerInfo.get(travelerIndex)?.hasInfant === true &&
  getFreeBagAllowance(cart, travelerIndex, leg) > 0;

const countFreeBags = (cart: CartPNR, travelerIndex: number, leg: BaggageLeg): number =>
  getFreeBagAllowance(cart, travelerIndex, leg) - (hasInfantBag(cart, travelerIndex, leg) ? 1 : 0);

export const listBags = (
  cart: CartPNR,
  travelerIndex: number,
  leg: BaggageLeg,
  offer?: BaggageAncillaryOfferUIModel,
): Bag[] => {
  const freeBagCount = countFreeBags(cart, travelerIndex, leg);
  const { legCode } = leg;
  const cartItems = getBagItems(cart, travelerIndex, legCode);
  const paid = cartItems
    .filter(({ isPaid }) => isPaid)
    .sort((a, b) => getBagOrdinal(a.type) - getBagOrdinal(b.type));
  const lightBagCodes = cart.travelerInfo.get(travelerIndex)?.getExtraBagsLightCodesForLeg(legCode);
  const included = Array.from(
    { length: freeBagCount },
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
  const ownedBags = [...counted, ...bought.filter(isEquipment)].map((bag): Bag => ({
    ...bag,
    number: counted.indexOf(bag) + 1,
    isSelected: false,
    paysWithPoints: false,
  }));
  // An adult whose infant takes a free bag may have bought the second bag, but not the first.
  const lastOrdinal = Math.max(counted.length, ...paid.map(({ type }) => getBagOrdinal(type)));
  const extraBags = offer?.getExtraBagsOffer(lightBagCodes) ?? [];
  // The list may begin after the bags that the fare includes.
  const nextOrdinal = Math.max(lastOrdinal + 1, getBagOrdinal(extraBags[0]?.type));
  const offered = extraBags
    .filter(({ type }) => getBagOrdinal(type) > lastOrdinal)
    .filter((bag) => Number.isFinite(bag.getCurrency(legCode).total))
    // A bag without a price cannot be bought, and neither can those after it.
    .filter(({ type }, index) => getBagOrdinal(type) <= nextOrdinal + index)
    .map((bag, index): Bag => {
      const item = cartItems.find(({ type, isPaid }) => type === bag.type && !isPaid);
      const isSelected = (item?.quantity ?? 0) > 0;
      const number = counted.length + index + 1;
      // The company pays only for the traveler's first bag.
      const isCorporate = number === 1 && Boolean(bag._ravlinJSON.redeemedCorporate);
      return {
        number,
        status: 'offered',
        isSelected,
        isFree: isCorporate || (isSelected && Boolean(item?.benefitCodeId)),
        isCorporate,
        paysWithPoints: item?.redeemedLQ ?? false,
        type: bag.type,
        offer: bag,
      };
    });
  return [...ownedBags, ...offered];
};

interface TravelerLeg {
  travelerIndex: number;
  legCode: string;
}

/** Selects the bags on sale up to the number `upTo`, and removes the others from the cart. */
export const selectBags = (
  cart: CartPNR,
  bags: readonly Bag[],
  { travelerIndex, legCode, upTo }: TravelerLeg & { upTo: number },
): CartPNR =>
  bags.reduce((next, { offer, number, isSelected, isCorporate }) => {
    const shouldSelect = number <= upTo;
    if (!offer || shouldSelect === isSelected) return next;
    const product = isCorporate ? toCorporateBag(offer, legCode) : offer;
    return next.setTravelerAncillaryQuantity(travelerIndex, product, {
      legCode,
      quantity: shouldSelect ? 1 : 0,
    });
  }, cart);

/**
 * Replaces a bag with the same one in its other weight. If it is paid with points, it stays so if
 * the other one has a price in points, and the member has enough of them.
 */
export const swapWeight = (
  cart: CartPNR,
  { offer: selectedOffer, paysWithPoints }: Pick<Bag, 'offer' | 'paysWithPoints'>,
  other: AncillaryUIModel,
  { travelerIndex, legCode, balance = 0 }: TravelerLeg & { balance?: number },
): CartPNR => {
  if (!selectedOffer) return cart;
  const swapped = cart
    .setTravelerAncillaryQuantity(travelerIndex, selectedOffer, { legCode, quantity: 0 })
    .setTravelerAncillaryQuantity(travelerIndex, other, { legCode, quantity: 1 });
  if (!paysWithPoints || !other.getCurrency(legCode).totalLQPoints) return swapped;
  const forPoints = swapped.updateIsTravelerRedeemingLqPointsForBagCode(
    legCode,
    travelerIndex,
    true,
    other.type ?? '',
  );
  return forPoints.getTotalShoppingCartPoints() <= balance ? forPoints : swapped;
};

/** A higher weight limit for the carry-on bag. */
export interface HeavierCarryOn {
  offer?: AncillaryUIModel;
  isPaid: boolean;
  isAdditionalPiece: boolean;
  isSelected: boolean;
  paysWithPoints: boolean;
}

/**
 * Returns whether the traveler has paid for, has selected or can buy more carry-on weight. Not sold
 * where the cabin includes it. International legs sell it only with a Basic fare, and only where
 * light bags are on offer.
 */
export const getHeavierCarryOn = (
  cart: CartPNR,
  travelerIndex: number,
  { legCode, isInternational, isBasicFare, flights }: BaggageLeg,
  offer?: BaggageAncillaryOfferUIModel,
): HeavierCarryOn => {
  const traveler = cart.travelerInfo.get(travelerIndex);
  const cartItems = (traveler?.ancillaries.getTravelerAncillaries() ?? []).filter(
    (item) => item.legCode === legCode && isCarryOn(item.getType()),
  );
  const selectedItem = cartItems.find(({ isPaid, quantity }) => !isPaid && quantity > 0);
  const hasLightBags = (offer?.extraBagsLight.getAllAncillariesAsArray() ?? []).length > 0;
  const isSold = !isInternational || (isBasicFare && hasLightBags);
  const isIncluded = traveler !== undefined && includesCarryOn(traveler, flights);
  const product = offer?.getCarryOnAncillary();
  const isOnSale = isSold && !isIncluded && product !== undefined && isSoldOnLeg(product, legCode);
  return {
    // A selected item can be removed, even if it is no longer on sale.
    offer: selectedItem?.ancillary ?? (isOnSale ? product : undefined),
    isPaid: cartItems.some(({ isPaid }) => isPaid),
    isAdditionalPiece: cartItems.some(
      (item) => item.isPaid && item.getType() === ADDITIONAL_CARRY_ON_TYPE,
    ),
    isSelected: selectedItem !== undefined,
    paysWithPoints: selectedItem?.redeemedLQ ?? false,
  };
};

export const toggleHeavierCarryOn = (
  cart: CartPNR,
  { offer, isSelected }: HeavierCarryOn,
  { travelerIndex, legCode }: TravelerLeg,
): CartPNR =>
  offer
    ? cart.setTravelerAncillaryQuantity(travelerIndex, offer, {
        legCode,
        quantity: isSelected ? 0 : 1,
      })
    : cart;
