import TranslateManager from '#/config/TranslateManager';
import { BagBenefitUIModel } from '#/models/cart/benefits';
import type { CartPNR } from '#/models/cart/CartPNR';

import type { Bag } from './bags';

/** Free bags that a traveller's tier or card gives. */
export interface BagBenefit {
  code: string;
  name: string;
  bags: number;
  /** Of the frequent-flyer programme; others come from a card. */
  isOfTier: boolean;
}

type CartBenefit = ReturnType<CartPNR['getBenefitsByLeg']>[number];

const nameOfTier = (tier: string): string =>
  TranslateManager.find(`NATIVE_QV_REWARDS_${tier}`) ?? tier;

const readBenefit = (benefit: CartBenefit): BagBenefit => {
  if (benefit instanceof BagBenefitUIModel) {
    const { reason, freeBagAllowance } = benefit;
    return {
      code: reason,
      name: nameOfTier(reason),
      bags: freeBagAllowance.checked ?? 0,
      isOfTier: true,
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
    isOfTier: false,
  };
};

/** What the traveller can still use on the leg. Each benefit gives as many bags as it says. */
export const listBenefits = (cart: CartPNR, who: number, legCode: string): BagBenefit[] => {
  const used = (cart.travelerInfo.get(who)?.getBaggageAncillariesForLeg(legCode) ?? []).filter(
    ({ quantity, isPaid }) => quantity > 0 || isPaid,
  );
  return cart
    .getBenefitsByLeg(who, legCode)
    .map(readBenefit)
    .filter(
      ({ code, bags }) => used.filter(({ benefitCodeId }) => benefitCodeId === code).length < bags,
    );
};

interface Redemption {
  who: number;
  legCode: string;
  benefit: BagBenefit;
}

/** Lets a benefit pay for the next bag; nothing changes where none is left on offer. */
export const redeemBenefit = (
  cart: CartPNR,
  bags: readonly Bag[],
  { who, legCode, benefit }: Redemption,
): CartPNR => {
  const next = bags.find(({ status, isFree }) => status === 'offered' && !isFree);
  return next?.offer
    ? cart.setTravelerAncillaryQuantity(who, next.offer, true, legCode, 1, benefit.code, false)
    : cart;
};
