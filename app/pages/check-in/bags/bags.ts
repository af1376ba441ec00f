import type { BaggageAncillaryOfferUIModel } from '#/models/cart/ancillaryOffers';
import { carryOnBaggageTypeArray, everyExtraBaggageMapALL } from '#/models/cart/ancillaryTypes';
import type { AncillaryRecord, AncillaryUIModel } from '#/models/cart/AncillaryUIModel';
import type { CartPNR } from '#/models/cart/CartPNR';

/** What the rules need to know of the leg. */
export interface BagTrip {
  legCode: string;
  isInternational: boolean;
}

/** A checked bag of a traveller, in the order in which the airline counts them. */
export interface Bag {
  /** From 1. */
  number: number;
  status: 'included' | 'paid' | 'offered';
  /** In the cart, but not paid yet. */
  isChosen: boolean;
  /** A benefit or the company pays for it. */
  isFree: boolean;
  offer?: AncillaryUIModel;
}

const placeOf = (code = ''): number => everyExtraBaggageMapALL[code] ?? 0;
const isCarryOn = (code: string): boolean => carryOnBaggageTypeArray.includes(code);

/** The product as a company pays for it. */
const asCompanyBag = (offer: AncillaryUIModel): AncillaryRecord => ({
  ...offer,
  currency: { ...offer.currency, total: 0 },
  currencyPerLegArray: null,
});

const isCompanyBag = (offer: AncillaryUIModel): boolean =>
  Boolean(offer._ravlinJSON.redeemedCorporate);

const bagsOf = (cart: CartPNR, who: number, legCode: string) =>
  (cart.travelerInfo.get(who)?.getBaggageAncillariesForLeg(legCode) ?? []).filter(
    ({ type }) => !isCarryOn(type),
  );

/** Abroad, an infant on the lap takes one of the adult's free bags for its own things. */
export const countFreeBags = (cart: CartPNR, who: number, trip: BagTrip): number => {
  const { checked = 0 } =
    cart.getNumberFreeBagsAllowedForTripPerLegPerTraveler(who, trip.legCode) ?? {};
  const isShared = trip.isInternational && cart.travelerInfo.get(who)?.hasInfant;
  return Math.max(checked - (isShared ? 1 : 0), 0);
};

/** All bags that the traveller has and can have on the leg. */
export const listBags = (
  cart: CartPNR,
  who: number,
  trip: BagTrip,
  offer?: BaggageAncillaryOfferUIModel,
): Bag[] => {
  const free = countFreeBags(cart, who, trip);
  const held = bagsOf(cart, who, trip.legCode);
  const paid = held.filter(({ isPaid }) => isPaid).length;
  const light = cart.travelerInfo.get(who)?.getExtraBagsLightCodesForLeg(trip.legCode);
  const own: Bag[] = Array.from({ length: free + paid }, (_, index) => ({
    number: index + 1,
    status: index < free ? 'included' : 'paid',
    isChosen: false,
    isFree: index < free,
  }));
  const offered = (offer?.getExtraBagsOffer(light) ?? [])
    .filter(({ type }) => placeOf(type) > own.length)
    .map((bag): Bag => {
      const item = held.find(({ type, isPaid }) => type === bag.type && !isPaid);
      const isChosen = (item?.quantity ?? 0) > 0;
      return {
        number: placeOf(bag.type),
        status: 'offered',
        isChosen,
        isFree: isCompanyBag(bag) || (isChosen && Boolean(item?.benefitCodeId)),
        offer: bag,
      };
    });
  return [...own, ...offered];
};

interface Choice {
  who: number;
  legCode: string;
  /** Everything up to this number is taken, everything after it is given back. */
  upTo: number;
  withPoints?: boolean;
}

/** Puts as many of the bags on offer into the cart as the traveller wants. */
export const chooseBags = (
  cart: CartPNR,
  bags: readonly Bag[],
  { who, legCode, upTo, withPoints = false }: Choice,
): CartPNR =>
  bags.reduce((next, { offer, number, isChosen, isFree }) => {
    const isWanted = number <= upTo;
    if (!offer || (isWanted === isChosen && !isWanted)) return next;
    const isCompanys = isCompanyBag(offer);
    const held = bagsOf(next, who, legCode).find(
      ({ type, isPaid }) => type === offer.type && !isPaid,
    );
    return next.setTravelerAncillaryQuantity(
      who,
      isCompanys ? asCompanyBag(offer) : offer,
      true,
      legCode,
      isWanted ? 1 : 0,
      isWanted && isFree ? held?.benefitCodeId : '',
      withPoints && !isFree,
    );
  }, cart);

/** Takes the same bag in its other weight. */
export const swapWeight = (
  cart: CartPNR,
  chosen: AncillaryUIModel,
  other: AncillaryUIModel,
  { who, legCode, withPoints = false }: Omit<Choice, 'upTo'>,
): CartPNR =>
  cart
    .setTravelerAncillaryQuantity(who, chosen, true, legCode, 0)
    .setTravelerAncillaryQuantity(who, other, true, legCode, 1, '', withPoints);

/** The piece for the overhead bin, where the fare has none. */
export const getCarryOn = (
  cart: CartPNR,
  who: number,
  legCode: string,
  offer?: BaggageAncillaryOfferUIModel,
) => {
  const held = (cart.travelerInfo.get(who)?.getBaggageAncillariesForLeg(legCode) ?? []).filter(
    ({ type }) => isCarryOn(type),
  );
  return {
    offer: offer?.getCarryOnAncillary(),
    isPaid: held.some(({ isPaid }) => isPaid),
    isChosen: held.some(({ isPaid, quantity }) => !isPaid && quantity > 0),
  };
};

interface CarryOnChoice extends Omit<Choice, 'upTo'> {
  carryOn: ReturnType<typeof getCarryOn>;
}

/** Takes the piece for the overhead bin, or gives it back. */
export const chooseCarryOn = (
  cart: CartPNR,
  { who, legCode, carryOn: { offer, isChosen }, withPoints }: CarryOnChoice,
): CartPNR =>
  offer
    ? cart.setTravelerAncillaryQuantity(who, offer, true, legCode, isChosen ? 0 : 1, '', withPoints)
    : cart;
