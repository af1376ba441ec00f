import { sumAmounts } from '../base/money';

/** The basic insurance, then cancellation and baggage, each in a smaller and a larger version. */
export const COVER_CODES = ['QVS', 'SXC', 'SXP', 'SDE', 'SEP'] as const;
export type CoverCode = (typeof COVER_CODES)[number];

/** With the basic insurance the larger version of a cover is on offer, without it the smaller one. */
const VERSIONS = {
  SXC: { twin: 'SXP', isLarger: false, isOfBags: false },
  SXP: { twin: 'SXC', isLarger: true, isOfBags: false },
  SDE: { twin: 'SEP', isLarger: false, isOfBags: true },
  SEP: { twin: 'SDE', isLarger: true, isOfBags: true },
} as const satisfies Partial<Record<CoverCode, object>>;

export interface Cover {
  code: CoverCode;
  /** For this passenger. */
  price: number;
  isPaid: boolean;
  isChosen: boolean;
  /** It can be chosen, or is paid. */
  isShown: boolean;
}

/** A passenger with the covers there are. */
export interface InsuredTraveler {
  /** The place in the cart. */
  travelerIndex: number;
  name: string;
  hasBags: boolean;
  /** A flexible fare gives back the money by itself. */
  isFlexible: boolean;
  covers: readonly Cover[];
}

/** What follows from a choice: which covers go with it, and that a cover changes to its other version. */
export const resolveCovers = (insured: InsuredTraveler): InsuredTraveler => {
  const { covers, hasBags, isFlexible } = insured;
  const find = (code: CoverCode) => covers.find((cover) => cover.code === code);
  const isHeld = (code: CoverCode) => find(code)?.isPaid || find(code)?.isChosen || false;
  const hasBasic = isHeld('QVS');
  const isOnOffer = (code: CoverCode): boolean => {
    if (code === 'QVS') return true;
    const { twin, isLarger, isOfBags } = VERSIONS[code];
    return (isOfBags ? hasBags : !isFlexible) && isLarger === hasBasic && !find(twin)?.isPaid;
  };
  return {
    ...insured,
    covers: covers.map((cover) => {
      if (cover.isPaid) return { ...cover, isChosen: false, isShown: true };
      const isShown = isOnOffer(cover.code);
      const isWanted =
        cover.isChosen || (cover.code !== 'QVS' && isHeld(VERSIONS[cover.code].twin));
      return { ...cover, isShown, isChosen: isShown && isWanted };
    }),
  };
};

/** Takes a cover, or leaves it. */
export const toggleCover = (insured: InsuredTraveler, code: CoverCode): InsuredTraveler =>
  resolveCovers({
    ...insured,
    covers: insured.covers.map((cover) =>
      cover.code === code && !cover.isPaid ? { ...cover, isChosen: !cover.isChosen } : cover,
    ),
  });

/** Takes everything there is, or nothing. */
export const setAllCovers = (insured: InsuredTraveler, isWanted: boolean): InsuredTraveler =>
  resolveCovers({
    ...insured,
    covers: insured.covers.map((cover) => ({ ...cover, isChosen: isWanted && !cover.isPaid })),
  });

export const getShownCovers = ({ covers }: InsuredTraveler): Cover[] =>
  covers.filter(({ isShown }) => isShown);

/** What is still to be paid for these passengers. */
export const getCoverTotal = (people: readonly InsuredTraveler[]): number =>
  sumAmounts(
    people.flatMap(({ covers }) =>
      covers.filter(({ isChosen }) => isChosen).map(({ price }) => price),
    ),
  );

/** How well a passenger is protected. */
export type Protection = 'none' | 'basic' | 'wide' | 'full' | 'part';

export const getProtection = (insured: InsuredTraveler): Protection => {
  const shown = getShownCovers(insured);
  const held = shown.filter(({ isPaid, isChosen }) => isPaid || isChosen);
  if (held.length === 0) return 'none';
  if (!held.some(({ code }) => code === 'QVS')) return 'part';
  if (held.length === shown.length) return 'full';
  return held.length > 1 ? 'wide' : 'basic';
};
