import type { BaggageAncillaryOfferUIModel } from '#/models/cart/ancillaryOffers';
import { extraBaggageLightArray } from '#/models/cart/ancillaryTypes';
import { BagBenefitUIModel } from '#/models/cart/benefits';
import type { CartPNR } from '#/models/cart/CartPNR';

import { getTierName } from '../shared/getTierName';
import type { Bag } from './bagSelection';

/** Free bags that a traveller's tier or card gives. */
export interface BagBenefit {
  code: string;
  name: string;
  /** How many bags it gives. */
  bags: number;
  /** How many of them can still be taken. */
  left: number;
  /** Of the frequent-flyer programme; others come from a card. */
  isTierBenefit: boolean;
}

type CartBenefit = ReturnType<CartPNR['getBenefitsByLeg']>[number];

const toBagBenefit = (benefit: CartBenefit): Omit<BagBenefit, 'left'> => {
  if (benefit instanceof BagBenefitUIModel) {
    const { reason, freeBagAllowance } = benefit;
    return {
      code: reason,
      name: getTierName(reason),
      bags: freeBagAllowance.checked ?? 0,
      isTierBenefit: true,
    };
  }
  const { cobrandCode, description, freeBagAllowance, checked } = benefit as {
    cobrandCode?: string;
    description?: string;
    freeBagAllowance?: { checked?: number };
    checked?: number;
  };
  return {
    code: cobrandCode ?? '',
    name: description ?? '',
    bags: (freeBagAllowance ? freeBagAllowance.checked : checked) ?? 0,
    isTierBenefit: false,
  };
};

/** What the traveller's tier and cards give on the leg. */
export const listBenefits = (cart: CartPNR, who: number, legCode: string): BagBenefit[] => {
  const held = cart.travelerInfo.get(who)?.getBaggageAncillariesForLeg(legCode) ?? [];
  const redeemed = cart.getBenefitRedeemedCollectionByLeg(who, legCode) ?? [];
  const used = [
    ...redeemed.filter(({ isInCart }) => !isInCart).map(({ cobrandCode }) => cobrandCode),
    ...held.map(({ benefitCodeId }) => benefitCodeId),
  ];
  return cart
    .getBenefitsByLeg(who, legCode)
    .map(toBagBenefit)
    .map((benefit) => {
      const times = used.filter((code) => code === benefit.code).length;
      return { ...benefit, left: Math.max(benefit.bags - times, 0) };
    });
};

interface Redemption {
  travelerIndex: number;
  legCode: string;
  benefit: BagBenefit;
  offer?: BaggageAncillaryOfferUIModel;
}

const findRedeemableBag = (bags: readonly Bag[]): Bag | undefined =>
  bags.find(({ status, isFree }) => status === 'offered' && !isFree);

/** What can still be used: a benefit is worth nothing where no bag is left on offer. */
export const listAvailableBenefits = (
  cart: CartPNR,
  who: number,
  legCode: string,
  bags: readonly Bag[],
): BagBenefit[] =>
  findRedeemableBag(bags) ? listBenefits(cart, who, legCode).filter(({ left }) => left > 0) : [];

/**
 * Lets a benefit pay for the next bag; nothing changes where none is left on offer. It gives a bag of full weight, also to
 * who has chosen a lighter one.
 */
export const redeemBenefit = (
  cart: CartPNR,
  bags: readonly Bag[],
  { travelerIndex, legCode, benefit, offer }: Redemption,
): CartPNR => {
  const next = findRedeemableBag(bags)?.offer;
  if (!next) return cart;
  const isLight = extraBaggageLightArray.includes(next.type ?? '');
  const given = (isLight && offer?.getAlternateWeightBag(next.type ?? '')) || next;
  const without =
    given === next
      ? cart
      : cart.setTravelerAncillaryQuantity(travelerIndex, next, true, legCode, 0);
  return without.setTravelerAncillaryQuantity(
    travelerIndex,
    given,
    true,
    legCode,
    1,
    benefit.code,
    false,
  );
};
