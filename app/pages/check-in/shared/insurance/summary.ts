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

const PICTURES: Partial<Record<PartyState, string>> = {
  PLUS: 'mixplus',
  SDE: 'sep',
  SXC: 'sxp',
  BAB: 'mixplus',
  ALL: 'mixplus',
  MIX: 'mixplus',
};

/** The picture of what they have. Who has nothing sees that of the offer. */
export const getStatePicture = (state: PartyState): string | undefined =>
  PICTURES[state] && `/cms/sites/default/files/${PICTURES[state]}.png`;

const KINDS: readonly { title: TranslationKey; codes: readonly CoverCode[] }[] = [
  { title: 'NATIVE_PI_BASIC_INSURANCE', codes: ['QVS'] },
  { title: 'NATIVE_PI_BAGGAGE_INSURANCE', codes: ['SDE', 'SEP'] },
  { title: 'NATIVE_PI_CANCELATION_INSURANCE', codes: ['SXC', 'SXP'] },
];

/** How many passengers have each kind of cover; `isForAll` also those that nobody can have. */
export const countCovers = (people: readonly Insured[], isForAll: boolean) => {
  const shown = people.flatMap(getShownCovers).map(({ code }) => code);
  return KINDS.filter(
    ({ codes }) => isForAll || codes.includes('QVS') || codes.some((code) => shown.includes(code)),
  ).map(({ title, codes }) => ({ title, count: countHolders(people, ...codes) }));
};

/** Nobody can add anything any more. */
export const isAllPaid = (people: readonly Insured[]): boolean =>
  people.flatMap(getShownCovers).every(({ isPaid }) => isPaid);
