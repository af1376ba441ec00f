import {
  type CoverCode,
  getProtection,
  getShownCovers,
  type InsuredTraveler,
} from '#/models/rules/covers';
import type { TranslationKey } from '#/config/texts/translationKeys';

type CoverageStatus = 'NONE' | 'PLUS' | 'SDE' | 'SXC' | 'BAB' | 'ALL' | 'MIX';

const countCoveredTravelers = (
  travelers: readonly InsuredTraveler[],
  ...codes: CoverCode[]
): number =>
  travelers.filter(({ covers }) =>
    covers.some(({ code, isPaid, isSelected }) => codes.includes(code) && (isPaid || isSelected)),
  ).length;

export const getCoverageStatus = (travelers: readonly InsuredTraveler[]): CoverageStatus => {
  if (travelers.every((insured) => getProtection(insured) === 'none')) return 'NONE';
  if (travelers.every((insured) => getProtection(insured) === 'full')) return 'ALL';
  const haveAll = (code: CoverCode) => countCoveredTravelers(travelers, code) === travelers.length;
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

export const getStatusImagePath = (state: CoverageStatus): string | undefined =>
  STATUS_IMAGES[state] && `/cms/sites/default/files/${STATUS_IMAGES[state]}.png`;

const KINDS: readonly { title: TranslationKey; codes: readonly CoverCode[] }[] = [
  { title: 'NATIVE_PI_BASIC_INSURANCE', codes: ['QVS'] },
  { title: 'NATIVE_PI_BAGGAGE_INSURANCE', codes: ['SDE', 'SEP'] },
  { title: 'NATIVE_PI_CANCELATION_INSURANCE', codes: ['SXC', 'SXP'] },
];

/**
 * Returns how many travelers have each kind of cover. With `isForAll`, this includes the kinds that
 * are not on offer.
 */
export const countCovers = (travelers: readonly InsuredTraveler[], isForAll: boolean) => {
  const offeredCodes = travelers.flatMap(getShownCovers).map(({ code }) => code);
  return KINDS.filter(
    ({ codes }) =>
      isForAll || codes.includes('QVS') || codes.some((code) => offeredCodes.includes(code)),
  ).map(({ title, codes }) => ({ title, count: countCoveredTravelers(travelers, ...codes) }));
};

export const areAllCoversPaid = (travelers: readonly InsuredTraveler[]): boolean =>
  travelers.flatMap(getShownCovers).every(({ isPaid }) => isPaid);
