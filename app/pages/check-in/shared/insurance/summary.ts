import { type CoverCode, getProtection, getShownCovers, type Insured } from '#/models/rules/covers';
import type { TranslationKey } from '#/config/texts/translationKeys';

/** How the whole party is insured, which the card's title tells. */
type PartyState = 'NONE' | 'PLUS' | 'SDE' | 'SXC' | 'BAB' | 'ALL' | 'MIX';

const countHolders = (people: readonly Insured[], ...codes: CoverCode[]): number =>
  people.filter(({ covers }) =>
    covers.some(({ code, isPaid, isChosen }) => codes.includes(code) && (isPaid || isChosen)),
  ).length;

export const getPartyState = (people: readonly Insured[]): PartyState => {
  if (people.every((insured) => getProtection(insured) === 'none')) return 'NONE';
  if (people.every((insured) => getProtection(insured) === 'full')) return 'ALL';
  const haveAll = (code: CoverCode) => countHolders(people, code) === people.length;
  if (haveAll('SDE') && haveAll('SXC')) return 'BAB';
  if (haveAll('SXC')) return 'SXC';
  if (haveAll('SDE')) return 'SDE';
  return haveAll('QVS') ? 'PLUS' : 'MIX';
};

/** How many passengers have each kind of cover. */
export const countCovers = (
  people: readonly Insured[],
): { title: TranslationKey; count: number }[] => [
  { title: 'NATIVE_PI_BASIC_INSURANCE', count: countHolders(people, 'QVS') },
  { title: 'NATIVE_PI_BAGGAGE_INSURANCE', count: countHolders(people, 'SDE', 'SEP') },
  { title: 'NATIVE_PI_CANCELATION_INSURANCE', count: countHolders(people, 'SXC', 'SXP') },
];

/** The lowest price at which somebody can still add something. */
export const getLowestPrice = (people: readonly Insured[]): number | undefined => {
  const prices = people
    .flatMap(getShownCovers)
    .filter(({ isPaid }) => !isPaid)
    .map(({ price }) => price);
  return prices.length > 0 ? Math.min(...prices) : undefined;
};

/** Nobody can add anything any more. */
export const isAllPaid = (people: readonly Insured[]): boolean =>
  getLowestPrice(people) === undefined;
