import { isFirstBag, getBagNumber } from '../sales/products';
import { isFreeFor } from '../seats/prices';
import { getChoices, type TripCart } from './tripCart';
import { getFareBagAllowance } from './bagAllowance';
import { collection } from './records';
import type { Ancillary, Traveler } from './types';

/** Free bags on each leg, by the code of the tier or partner card that gives them. */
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

/** Each free bag on a leg, by the code of what gives it. */
export const listBenefitBags = (traveller: Benefits): string[] =>
  [getTierBenefit(traveller), ...getCardBenefits(traveller)].flatMap((benefit) =>
    Array.from({ length: benefit?.bags ?? 0 }, () => benefit!.code),
  );

/** What the traveller has, and what is in the cart. */
const getAllAncillaries = (cart: TripCart, traveller: Traveler): Ancillary[] => [
  ...traveller.extras,
  ...getChoices(cart, traveller).extras,
];

/** Bags that benefits pay for. */
const redeemedBags = (cart: TripCart, traveller: Traveler): Ancillary[] =>
  getAllAncillaries(cart, traveller).filter(({ benefitCodeId }) => benefitCodeId);

/** Each of a company's people takes a first bag free of charge, once a leg. */
export const isForCompany = (
  cart: TripCart,
  traveller: Traveler,
  { type, quantity, legCode }: Ancillary,
): boolean =>
  cart.trip.company !== undefined &&
  isFirstBag(type) &&
  quantity === 1 &&
  !getAllAncillaries(cart, traveller).some(
    (held) => held.isPaidByCompany && held.legCode === legCode,
  );

/** Who pays for a bag in the traveller's place. A benefit ends when all of its bags are taken. */
export function getBagPayer(
  cart: TripCart,
  traveller: Traveler,
  extra: Ancillary,
  benefitCodeId: string,
): Pick<Ancillary, 'benefitCodeId' | 'isPaidByCompany'> {
  if (getBagNumber(extra.type) === 0) return {};
  if (isForCompany(cart, traveller, extra)) return { isPaidByCompany: true };
  const benefit = [getTierBenefit(traveller), ...getCardBenefits(traveller)].find(
    (one) => one?.code === benefitCodeId,
  );
  const taken = redeemedBags(cart, traveller)
    .filter((bag) => bag.benefitCodeId === benefitCodeId && bag.legCode === extra.legCode)
    .reduce((sum, { quantity }) => sum + quantity, 0);
  return benefit && taken + extra.quantity <= benefit.bags ? { benefitCodeId } : {};
}

/** Which seats a tier still pays for. */
export function seatBenefits(tier: Traveler['tier']) {
  const fees = {
    seatSelection: !isFreeFor(tier, 'PREFERRED'),
    daZaviUgrade: !isFreeFor(tier, 'QV_PLUS'),
    prefferedUpgrade: !isFreeFor(tier, 'PREFERRED'),
  };
  return { reason: tier, feeDiscounted: fees, feeRequired: fees };
}

/** Tiers fly with free bags and choose better coach seats without a fee, partner cards give bags. */
export function benefitRecords(cart: TripCart, traveller: Traveler) {
  const leg = cart.legs[0]!;
  const { tier } = traveller;
  const [byTier, byCards] = [getTierBenefit(traveller), getCardBenefits(traveller)];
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

/** The benefits that the traveller has used, each on its leg. */
export const redeemedRecords = (cart: TripCart, traveller: Traveler) =>
  collection(
    'BenefitRedeemed',
    redeemedBags(cart, traveller).map(({ benefitCodeId, legCode }) => ({
      _meta: { class: 'BenefitRedeemed' },
      cobrandCode: benefitCodeId,
      description:
        getCardBenefits(traveller).find(({ code }) => code === benefitCodeId)?.name ??
        benefitCodeId,
      legCode,
    })),
  );
