import {
  type CoverCode,
  getProtection,
  getShownCovers,
  type InsuredTraveler,
} from '#/models/rules/covers';
import type { TranslationKey } from '#/config/texts/translationKeys';

/** How the whole party is insured, which the card's title tells. */
type CoverageStatus = 'NONE' | 'PLUS' | 'SDE' | 'SXC' | 'BAB' | 'ALL' | 'MIX';

const countCoveredTravelers = (people: readonly InsuredTraveler[], ...codes: CoverCode[]): number =>
  people.filter(({ covers }) =>
    covers.some(({ code, isPaid, isChosen }) => codes.includes(code) && (isPaid || isChosen)),
  ).length;

export const getCoverageStatus = (people: readonly InsuredTraveler[]): CoverageStatus => {
  if (people.every((insured) => getProtection(insured) === 'none')) return 'NONE';
  if (people.every((insured) => getProtection(insured) === 'full')) return 'ALL';
  const haveAll = (code: CoverCode) => countCoveredTravelers(people, code) === people.length;
  if (haveAll('SDE') && haveAll('SXC')) return 'BAB';
  if (haveAll('SXC')) return 'SXC';
  if (haveAll('SDE')) return 'SDE';
  return haveAll('QVS') ? 'PLUS' : 'MIX';
};

const STATUS_IMAGES: Partial<Record<CoverageStatus, string>> = {
  PLUS: 'mixplus',
  SDE: 'sep',
  SXC: 'sxp',
  BAB: 'mixplus',
  ALL: 'mixplus',
  MIX: 'mixplus',
};

/** The picture of what they have. Who has nothing sees that of the offer. */
export const getStatusImagePath = (state: CoverageStatus): string | undefined =>
  STATUS_IMAGES[state] && `/cms/sites/default/files/${STATUS_IMAGES[state]}.png`;

const KINDS: readonly { title: TranslationKey; codes: readonly CoverCode[] }[] = [
  { title: 'NATIVE_PI_BASIC_INSURANCE', codes: ['QVS'] },
  { title: 'NATIVE_PI_BAGGAGE_INSURANCE', codes: ['SDE', 'SEP'] },
  { title: 'NATIVE_PI_CANCELATION_INSURANCE', codes: ['SXC', 'SXP'] },
];

/** How many passengers have each kind of cover; `isForAll` also those that nobody can have. */
export const countCovers = (people: readonly InsuredTraveler[], isForAll: boolean) => {
  const shown = people.flatMap(getShownCovers).map(({ code }) => code);
  return KINDS.filter(
    ({ codes }) => isForAll || codes.includes('QVS') || codes.some((code) => shown.includes(code)),
  ).map(({ title, codes }) => ({ title, count: countCoveredTravelers(people, ...codes) }));
};

/** Nobody can add anything any more. */
export const areAllCoversPaid = (people: readonly InsuredTraveler[]): boolean =>
  people.flatMap(getShownCovers).every(({ isPaid }) => isPaid);
