import type {
  AncillaryOfferCollectionUIModel,
  AncillaryOfferUIModel,
} from '#/models/cart/ancillaryOffers';
import type { AncillaryRecord } from '#/models/cart/AncillaryUIModel';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';
import { sumAmounts } from '#/models/base/money';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

/** The basic insurance, then cancellation and baggage, each in a smaller and a larger version. */
export const COVER_CODES = ['QVS', 'SXC', 'SXP', 'SDE', 'SEP'] as const;
export type CoverCode = (typeof COVER_CODES)[number];

/** With the basic insurance the larger version of a cover is on offer, without it the smaller one. */
const VERSIONS = {
  SXC: { twin: 'SXP', isLarger: false, isOfBags: false },
  SXP: { twin: 'SXC', isLarger: true, isOfBags: false },
  SDE: { twin: 'SEP', isLarger: false, isOfBags: true },
  SEP: { twin: 'SDE', isLarger: true, isOfBags: true },
} as const satisfies Partial<Record<CoverCode, object>>;

export interface Cover {
  code: CoverCode;
  offer: AncillaryOfferUIModel;
  /** For this passenger. */
  price: number;
  isPaid: boolean;
  isChosen: boolean;
  /** It can be chosen, or is paid. */
  isShown: boolean;
}

/** A passenger with the covers there are. */
export interface Insured {
  /** The place in the cart. */
  who: number;
  name: string;
  hasBags: boolean;
  /** A flexible fare gives back the money by itself. */
  isFlexible: boolean;
  covers: readonly Cover[];
}

/** What follows from a choice: which covers go with it, and that a cover changes to its other version. */
const settle = (insured: Insured): Insured => {
  const { covers, hasBags, isFlexible } = insured;
  const find = (code: CoverCode) => covers.find((cover) => cover.code === code);
  const isHeld = (code: CoverCode) => find(code)?.isPaid || find(code)?.isChosen || false;
  const hasBasic = isHeld('QVS');
  const isOnOffer = (code: CoverCode): boolean => {
    if (code === 'QVS') return true;
    const { twin, isLarger, isOfBags } = VERSIONS[code];
    return (isOfBags ? hasBags : !isFlexible) && isLarger === hasBasic && !find(twin)?.isPaid;
  };
  return {
    ...insured,
    covers: covers.map((cover) => {
      if (cover.isPaid) return { ...cover, isChosen: false, isShown: true };
      const isShown = isOnOffer(cover.code);
      const isWanted =
        cover.isChosen || (cover.code !== 'QVS' && isHeld(VERSIONS[cover.code].twin));
      return { ...cover, isShown, isChosen: isShown && isWanted };
    }),
  };
};

const itemsOf = (traveler: BookedTraveler) =>
  traveler.ancillaries.extras().filter(({ isPaid, quantity }) => isPaid || quantity > 0);

const readCover =
  (traveler: BookedTraveler) =>
  (offer: AncillaryOfferUIModel): Cover => {
    const code = offer.ancillary.type as CoverCode;
    const held = itemsOf(traveler).filter((item) => item.getType() === code);
    const isPaid = held.some((item) => item.isPaid);
    return {
      code,
      offer,
      price: priceFor(offer, traveler).total ?? 0,
      isPaid,
      isChosen: !isPaid && held.length > 0,
      isShown: true,
    };
  };

const priceFor = ({ ancillary }: AncillaryOfferUIModel, { id, nameRefNumber }: BookedTraveler) =>
  ancillary.currencyPerPassengerArray?.find(
    ({ passengerId }) => passengerId && (passengerId === id || passengerId === nameRefNumber),
  )?.currency ?? ancillary.currency;

/** Everybody of the cart with the covers on offer, as the cart has them. */
export const listInsured = (
  cart: CartPNR,
  offers: AncillaryOfferCollectionUIModel,
  pnr: PNRUIModel,
): Insured[] => {
  const ofInsurance = COVER_CODES.flatMap(
    (code) =>
      offers.getNonBaggageAncillaries().find(({ ancillary }) => ancillary.type === code) ?? [],
  );
  const isFlexible = pnr
    .getAllLegs()
    .some((leg) =>
      [...leg.segments].some(({ fareAndCabinName }) => fareAndCabinName?.includes('FLEXIBLE')),
    );
  return cart.travelerInfo.toArray().map((traveler, who) =>
    settle({
      who,
      name: traveler.getTravelerName(),
      hasBags:
        (traveler.freeBaggageAllowance?.checked ?? 0) > 0 ||
        itemsOf(traveler).some((item) => item.getgroupCode() === 'BG'),
      isFlexible,
      covers: ofInsurance.map(readCover(traveler)),
    }),
  );
};

/** Takes a cover, or leaves it. */
export const toggleCover = (insured: Insured, code: CoverCode): Insured =>
  settle({
    ...insured,
    covers: insured.covers.map((cover) =>
      cover.code === code && !cover.isPaid ? { ...cover, isChosen: !cover.isChosen } : cover,
    ),
  });

/** Takes everything there is, or nothing. */
export const chooseAllCovers = (insured: Insured, isWanted: boolean): Insured =>
  settle({
    ...insured,
    covers: insured.covers.map((cover) => ({ ...cover, isChosen: isWanted && !cover.isPaid })),
  });

export const getShownCovers = ({ covers }: Insured): Cover[] =>
  covers.filter(({ isShown }) => isShown);

/** What is still to be paid for these passengers. */
export const getCoverTotal = (people: readonly Insured[]): number =>
  sumAmounts(
    people.flatMap(({ covers }) =>
      covers.filter(({ isChosen }) => isChosen).map(({ price }) => price),
    ),
  );

/** How well a passenger is protected. */
export type Protection = 'none' | 'basic' | 'wide' | 'full' | 'part';

export const getProtection = (insured: Insured): Protection => {
  const shown = getShownCovers(insured);
  const held = shown.filter(({ isPaid, isChosen }) => isPaid || isChosen);
  if (held.length === 0) return 'none';
  if (!held.some(({ code }) => code === 'QVS')) return 'part';
  if (held.length === shown.length) return 'full';
  return held.length > 1 ? 'wide' : 'basic';
};

/** The product at the price that this passenger pays. */
const asPricedFor = (offer: AncillaryOfferUIModel, traveler: BookedTraveler): AncillaryRecord => {
  const { ancillary } = offer;
  const currency = priceFor(offer, traveler);
  return { ...ancillary, currency, _ravlinJSON: { ...ancillary._ravlinJSON, currency } };
};

/** Brings the choice of covers into the cart. Without a change the cart stays the same object. */
export const putCoversInCart = (cart: CartPNR, people: readonly Insured[]): CartPNR =>
  people.reduce(
    (next, { who, covers }) =>
      covers.reduce((changed, { code, offer, isPaid, isChosen }) => {
        const traveler = changed.travelerInfo.get(who);
        if (!traveler || isPaid) return changed;
        const isInCart = traveler.getAncillarySelection(code) > 0;
        if (isInCart === isChosen) return changed;
        return isChosen
          ? changed.setTravelerAncillary(who, asPricedFor(offer, traveler), true, '', 1)
          : changed.removeTravelerAncillary(code, '', who);
      }, next),
    cart,
  );

/** Somebody who has given up the last bag needs no insurance for bags. */
export const dropCoversOfMissingBags = (cart: CartPNR, people: readonly Insured[]): CartPNR =>
  putCoversInCart(
    cart,
    people
      .filter(({ hasBags }) => !hasBags)
      .map((insured) => ({
        ...insured,
        covers: insured.covers.filter(({ code }) => code === 'SDE' || code === 'SEP'),
      })),
  );
