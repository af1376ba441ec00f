import type { BaggageAncillaryOfferUIModel } from '#/models/cart/ancillaryOffers';
import { extraBaggageLightArray } from '#/models/cart/ancillaryTypes';
import { BagBenefitUIModel } from '#/models/cart/benefits';
import type { CartPNR } from '#/models/cart/CartPNR';

import { getTierName } from '../shared/getTierName';
import { type Bag, selectBags } from './bagSelection';

export interface BagBenefit {
  code: string;
  name: string;
  /** A benefit without a number is for one bag. */
  bags: number;
  remaining: number;
  isTierBenefit: boolean;
}

type CartBenefit = ReturnType<CartPNR['getBenefitsByLeg']>[number];

const toBagBenefit = (benefit: CartBenefit): Omit<BagBenefit, 'remaining'> => {
  if (benefit instanceof BagBenefitUIModel) {
    const { reason, freeBagAllowance } = benefit;
    return {
      code: reason,
      name: getTierName(reason),
      bags: freeBagAllowance.checked ?? 1,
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
    bags: (freeBagAllowance ? freeBagAllowance.checked : checked) ?? 1,
    isTierBenefit: false,
  };
};

export const listBenefits = (
  cart: CartPNR,
  travelerIndex: number,
  legCode: string,
): BagBenefit[] => {
  const cartItems =
    cart.travelerInfo.get(travelerIndex)?.getBaggageAncillariesForLeg(legCode) ?? [];
  const redeemed = cart.getBenefitRedeemedCollectionByLeg(travelerIndex, legCode) ?? [];
  const used = [
    ...redeemed.filter(({ isInCart }) => !isInCart).map(({ cobrandCode }) => cobrandCode),
    ...cartItems.map(({ benefitCodeId }) => benefitCodeId),
  ];
  return cart
    .getBenefitsByLeg(travelerIndex, legCode)
    .map(toBagBenefit)
    .filter(({ bags }) => bags > 0)
    .map((benefit) => {
      const useCount = used.filter((code) => code === benefit.code).length;
      return { ...benefit, remaining: Math.max(benefit.bags - useCount, 0) };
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

/** There are none if no bag is left on sale. */
export const listAvailableBenefits = (
  cart: CartPNR,
  travelerIndex: number,
  legCode: string,
  bags: readonly Bag[],
): BagBenefit[] =>
  findRedeemableBag(bags)
    ? listBenefits(cart, travelerIndex, legCode).filter(({ remaining }) => remaining > 0)
    : [];

/**
 * Uses a benefit to pay for the next bag, and also selects the one before it that the company pays
 * for. Returns the same cart if no bag is left on sale. The free bag has the full weight, even if
 * the traveler has selected a lighter one.
 */
export const redeemBenefit = (
  cart: CartPNR,
  bags: readonly Bag[],
  { travelerIndex, legCode, benefit, offer }: Redemption,
): CartPNR => {
  const nextBag = findRedeemableBag(bags);
  const next = nextBag?.offer;
  if (!next) return cart;
  const earlierBags = bags.slice(0, bags.indexOf(nextBag));
  const upTo = nextBag.number;
  const startCart = selectBags(cart, earlierBags, { travelerIndex, legCode, upTo });
  const isLight = extraBaggageLightArray.includes(next.type ?? '');
  const freeBag = (isLight && offer?.getAlternateWeightBag(next.type ?? '')) || next;
  const cartWithoutLightBag =
    freeBag === next
      ? startCart
      : startCart.setTravelerAncillaryQuantity(travelerIndex, next, { legCode, quantity: 0 });
  return cartWithoutLightBag.setTravelerAncillaryQuantity(travelerIndex, freeBag, {
    legCode,
    quantity: 1,
    reason: benefit.code,
    withPoints: false,
  });
};
