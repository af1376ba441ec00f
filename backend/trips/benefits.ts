import { isFirstBag, getBagNumber } from '../sales/products';
import { isFreeFor } from '../seats/prices';
import { getChoices, type TripCart } from './tripCart';
import { getFareBagAllowance } from './bagAllowance';
import { collection } from './records';
import type { Ancillary, Traveler } from './types';

interface BagBenefit {
  code: string;
  name: string;
  bags: number;
}

type Benefits = Pick<Traveler, 'tier' | 'partnerCards'>;

const getTierBenefit = ({ tier }: Benefits): BagBenefit | undefined =>
  tier && { code: tier, name: tier, bags: tier === 'GOLD' ? 1 : 2 };

const getCardBenefits = ({ partnerCards = [] }: Benefits): BagBenefit[] =>
  partnerCards.map(({ code, name }) => ({ code, name, bags: 1 }));

export const listBenefitBags = (traveler: Benefits): string[] =>
  [getTierBenefit(traveler), ...getCardBenefits(traveler)].flatMap((benefit) =>
    Array.from({ length: benefit?.bags ?? 0 }, () => benefit!.code),
  );

const getAllAncillaries = (cart: TripCart, traveler: Traveler): Ancillary[] => [
  ...traveler.extras,
  ...getChoices(cart, traveler).extras,
];

const redeemedBags = (cart: TripCart, traveler: Traveler): Ancillary[] =>
  getAllAncillaries(cart, traveler).filter(({ benefitCodeId }) => benefitCodeId);

/** The company pays for the first bag of each traveler on each leg. */
export const isForCompany = (
  cart: TripCart,
  traveler: Traveler,
  { type, quantity, legCode }: Ancillary,
): boolean =>
  cart.trip.company !== undefined &&
  isFirstBag(type) &&
  quantity === 1 &&
  !getAllAncillaries(cart, traveler).some(
    (other) => other.isPaidByCompany && other.legCode === legCode,
  );

/**
 * Returns what pays for a bag instead of the traveler, or an empty object. A benefit pays only as
 * long as it has free bags left.
 */
export function getBagPayer(
  cart: TripCart,
  traveler: Traveler,
  extra: Ancillary,
  benefitCodeId: string,
): Pick<Ancillary, 'benefitCodeId' | 'isPaidByCompany'> {
  if (getBagNumber(extra.type) === 0) return {};
  if (isForCompany(cart, traveler, extra)) return { isPaidByCompany: true };
  const benefit = [getTierBenefit(traveler), ...getCardBenefits(traveler)].find(
    (available) => available?.code === benefitCodeId,
  );
  const taken = redeemedBags(cart, traveler)
    .filter((bag) => bag.benefitCodeId === benefitCodeId && bag.legCode === extra.legCode)
    .reduce((sum, { quantity }) => sum + quantity, 0);
  return benefit && taken + extra.quantity <= benefit.bags ? { benefitCodeId } : {};
}

/** A field is true if members of this tier have to pay the fee. */
export function seatBenefits(tier: Traveler['tier']) {
  const fees = {
    seatSelection: !isFreeFor(tier, 'PREFERRED'),
    daZaviUgrade: !isFreeFor(tier, 'QV_PLUS'),
    prefferedUpgrade: !isFreeFor(tier, 'PREFERRED'),
  };
  return { reason: tier, feeDiscounted: fees, feeRequired: fees };
}

export function benefitRecords(cart: TripCart, traveler: Traveler) {
  const leg = cart.legs[0]!;
  const { tier } = traveler;
  const [byTier, byCards] = [getTierBenefit(traveler), getCardBenefits(traveler)];
  if (!byTier && byCards.length === 0) return undefined;
  return collection('Benefit', [
    {
      _meta: { class: 'TierBenefit' },
      code: tier ?? 'CARD',
      ...(byTier && {
        bagBenefit: {
          freeBagAllowance: { ...getFareBagAllowance(leg), checked: byTier.bags },
          legCode: leg.code,
          reason: tier,
        },
        seatBenefits: seatBenefits(tier),
      }),
      ...(byCards.length > 0 && {
        bagBenefitCobrand: {
          legCode: leg.code,
          reason: 'COBRAND',
          freeBagAllowanceByCardList: byCards.map(({ code, name, bags }) => ({
            cobrandCode: code,
            description: name,
            checked: bags,
          })),
        },
      }),
    },
  ]);
}

export const redeemedRecords = (cart: TripCart, traveler: Traveler) =>
  collection(
    'BenefitRedeemed',
    redeemedBags(cart, traveler).map(({ benefitCodeId, legCode }) => ({
      _meta: { class: 'BenefitRedeemed' },
      cobrandCode: benefitCodeId,
      description:
        getCardBenefits(traveler).find(({ code }) => code === benefitCodeId)?.name ?? benefitCodeId,
      legCode,
    })),
  );
