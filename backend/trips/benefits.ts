import { isFirstBag, numberOfBag } from '../sales/products';
import { isFreeFor } from '../seats/prices';
import { choicesOf, type LegCart } from './legCart';
import { bagAllowance } from './allowance';
import { collection } from './records';
import type { Extra, Traveller } from './types';

/** Free bags on each leg, by the code of the tier or partner card that gives them. */
interface BagBenefit {
  code: string;
  name: string;
  bags: number;
}

type Benefits = Pick<Traveller, 'tier' | 'partnerCards'>;

const ofTier = ({ tier }: Benefits): BagBenefit | undefined =>
  tier && { code: tier, name: tier, bags: tier === 'GOLD' ? 1 : 2 };

const ofCards = ({ partnerCards = [] }: Benefits): BagBenefit[] =>
  partnerCards.map(({ code, name }) => ({ code, name, bags: 1 }));

/** Each free bag on a leg, by the code of what gives it. */
export const listBenefitBags = (traveller: Benefits): string[] =>
  [ofTier(traveller), ...ofCards(traveller)].flatMap((benefit) =>
    Array.from({ length: benefit?.bags ?? 0 }, () => benefit!.code),
  );

/** What the traveller has, and what is in the cart. */
const allExtras = (cart: LegCart, traveller: Traveller): Extra[] => [
  ...traveller.extras,
  ...choicesOf(cart, traveller).extras,
];

/** Bags that benefits pay for. */
const redeemedBags = (cart: LegCart, traveller: Traveller): Extra[] =>
  allExtras(cart, traveller).filter(({ benefitCodeId }) => benefitCodeId);

/** Each of a company's people takes a first bag free of charge, once a leg. */
export const isForCompany = (
  cart: LegCart,
  traveller: Traveller,
  { type, quantity, legCode }: Extra,
): boolean =>
  cart.trip.company !== undefined &&
  isFirstBag(type) &&
  quantity === 1 &&
  !allExtras(cart, traveller).some((held) => held.isPaidByCompany && held.legCode === legCode);

/** Who pays for a bag in the traveller's place. A benefit ends when all of its bags are taken. */
export function payerOf(
  cart: LegCart,
  traveller: Traveller,
  extra: Extra,
  benefitCodeId: string,
): Pick<Extra, 'benefitCodeId' | 'isPaidByCompany'> {
  if (numberOfBag(extra.type) === 0) return {};
  if (isForCompany(cart, traveller, extra)) return { isPaidByCompany: true };
  const benefit = [ofTier(traveller), ...ofCards(traveller)].find(
    (one) => one?.code === benefitCodeId,
  );
  const taken = redeemedBags(cart, traveller)
    .filter((bag) => bag.benefitCodeId === benefitCodeId && bag.legCode === extra.legCode)
    .reduce((sum, { quantity }) => sum + quantity, 0);
  return benefit && taken + extra.quantity <= benefit.bags ? { benefitCodeId } : {};
}

/** Which seats a tier still pays for. */
export function seatBenefits(tier: Traveller['tier']) {
  const fees = {
    seatSelection: !isFreeFor(tier, 'PREFERRED'),
    daZaviUgrade: !isFreeFor(tier, 'QV_PLUS'),
    prefferedUpgrade: !isFreeFor(tier, 'PREFERRED'),
  };
  return { reason: tier, feeDiscounted: fees, feeRequired: fees };
}

/** Tiers fly with free bags and choose better coach seats without a fee, partner cards give bags. */
export function benefitRecords(cart: LegCart, traveller: Traveller) {
  const leg = cart.legs[0]!;
  const { tier } = traveller;
  const [byTier, byCards] = [ofTier(traveller), ofCards(traveller)];
  if (!byTier && byCards.length === 0) return undefined;
  return collection('Benefit', [
    {
      _meta: { class: 'TierBenefit' },
      code: tier ?? 'CARD',
      ...(byTier && {
        bagBenefit: {
          freeBagAllowance: { ...bagAllowance(leg), checked: byTier.bags },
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
export const redeemedRecords = (cart: LegCart, traveller: Traveller) =>
  collection(
    'BenefitRedeemed',
    redeemedBags(cart, traveller).map(({ benefitCodeId, legCode }) => ({
      _meta: { class: 'BenefitRedeemed' },
      cobrandCode: benefitCodeId,
      description:
        ofCards(traveller).find(({ code }) => code === benefitCodeId)?.name ?? benefitCodeId,
      legCode,
    })),
  );
