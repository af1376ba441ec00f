import { sumAmounts } from '../base/money';

/**
 * The basic insurance, followed by cancellation and baggage insurance in a smaller and a larger
 * version each.
 */
export const COVER_CODES = ['QVS', 'SXC', 'SXP', 'SDE', 'SEP'] as const;
export type CoverCode = (typeof COVER_CODES)[number];

/**
 * The larger version of a cover is sold with the basic insurance, the smaller one without it. The
 * smaller one is sold with it, too, if the airline does not offer the larger one.
 */
const VERSIONS = {
  SXC: { otherVersion: 'SXP', isLarger: false, isForBags: false },
  SXP: { otherVersion: 'SXC', isLarger: true, isForBags: false },
  SDE: { otherVersion: 'SEP', isLarger: false, isForBags: true },
  SEP: { otherVersion: 'SDE', isLarger: true, isForBags: true },
} as const satisfies Partial<Record<CoverCode, object>>;

export interface Cover {
  code: CoverCode;
  price: number;
  isPaid: boolean;
  isSelected: boolean;
  /** True if the cover can be selected, or is already paid. */
  isShown: boolean;
}

export interface InsuredTraveler {
  travelerIndex: number;
  name: string;
  hasBags: boolean;
  /** A flexible fare is refundable, so cancellation insurance is not needed. */
  isFlexible: boolean;
  covers: readonly Cover[];
}

/**
 * Updates the covers after a change of the selection: deselects covers that no longer fit, and
 * switches covers to their other version.
 */
export const resolveCovers = (insured: InsuredTraveler): InsuredTraveler => {
  const { covers, hasBags, isFlexible } = insured;
  const find = (code: CoverCode) => covers.find((cover) => cover.code === code);
  const isActive = (code: CoverCode) => find(code)?.isPaid || find(code)?.isSelected || false;
  const hasBasic = isActive('QVS');
  const isOnOffer = (code: CoverCode): boolean => {
    if (code === 'QVS') return true;
    const { otherVersion, isLarger, isForBags } = VERSIONS[code];
    const other = find(otherVersion);
    return (
      (isForBags ? hasBags : !isFlexible) &&
      (isLarger ? hasBasic : !hasBasic || !other) &&
      !other?.isPaid
    );
  };
  return {
    ...insured,
    covers: covers.map((cover) => {
      if (cover.isPaid) return { ...cover, isSelected: false, isShown: true };
      const isShown = isOnOffer(cover.code);
      const isRequested =
        cover.isSelected || (cover.code !== 'QVS' && isActive(VERSIONS[cover.code].otherVersion));
      return { ...cover, isShown, isSelected: isShown && isRequested };
    }),
  };
};

export const toggleCover = (insured: InsuredTraveler, code: CoverCode): InsuredTraveler =>
  resolveCovers({
    ...insured,
    covers: insured.covers.map((cover) =>
      cover.code === code && !cover.isPaid ? { ...cover, isSelected: !cover.isSelected } : cover,
    ),
  });

export const setAllCovers = (insured: InsuredTraveler, isSelected: boolean): InsuredTraveler =>
  resolveCovers({
    ...insured,
    covers: insured.covers.map((cover) => ({ ...cover, isSelected: isSelected && !cover.isPaid })),
  });

export const getShownCovers = ({ covers }: InsuredTraveler): Cover[] =>
  covers.filter(({ isShown }) => isShown);

export const getCoverTotal = (travelers: readonly InsuredTraveler[]): number =>
  sumAmounts(
    travelers.flatMap(({ covers }) =>
      covers.filter(({ isSelected }) => isSelected).map(({ price }) => price),
    ),
  );

/**
 * Returns the price of the cheapest cover on sale. It stays the same while covers are selected, even
 * if a selected cover replaces it by a larger version.
 */
export const getLowestCoverPrice = (travelers: readonly InsuredTraveler[]): number => {
  const [lowest = 0] = travelers
    .flatMap((insured) => getShownCovers(setAllCovers(insured, false)))
    .filter(({ isPaid }) => !isPaid)
    .map(({ price }) => price)
    .sort((a, b) => a - b);
  return lowest;
};

export type Protection = 'none' | 'without-basic' | 'basic' | 'extended' | 'full';

export const getProtection = (insured: InsuredTraveler): Protection => {
  const shown = getShownCovers(insured);
  const active = shown.filter(({ isPaid, isSelected }) => isPaid || isSelected);
  if (active.length === 0) return 'none';
  if (!active.some(({ code }) => code === 'QVS')) return 'without-basic';
  if (active.length === shown.length) return 'full';
  return active.length > 1 ? 'extended' : 'basic';
};
