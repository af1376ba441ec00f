import {
  setAllCovers,
  type Cover,
  type CoverCode,
  getShownCovers,
  type InsuredTraveler,
  toggleCover,
} from '#/models/rules/covers';

const CODES_BY_COVER_GROUP = {
  basic: ['QVS'],
  baggage: ['SDE', 'SEP'],
  cancellation: ['SXC', 'SXP'],
} as const satisfies Record<string, readonly CoverCode[]>;
export type CoverGroup = keyof typeof CODES_BY_COVER_GROUP;
export const COVER_GROUP_NAMES = Object.keys(CODES_BY_COVER_GROUP) as CoverGroup[];

/**
 * Returns the version of the cover that the traveler has or can have, or undefined if it is of no
 * use to them.
 */
export const findCover = (insured: InsuredTraveler, group: CoverGroup): Cover | undefined =>
  getShownCovers(insured).find(({ code }) =>
    (CODES_BY_COVER_GROUP[group] as readonly CoverCode[]).includes(code),
  );

/**
 * Returns the cover that a line for all travelers shows: the smaller version if only some have the
 * larger one. Some travelers may have it from their kit, so the price is taken from one who does not.
 */
export const findSharedCover = (
  travelers: readonly InsuredTraveler[],
  group: CoverGroup,
): Cover | undefined => {
  const covers = travelers.flatMap((insured) => findCover(insured, group) ?? []);
  const onSale = covers.filter(({ isPaid }) => !isPaid);
  const [smallerVersion] = CODES_BY_COVER_GROUP[group];
  return onSale.find(({ code }) => code === smallerVersion) ?? onSale[0] ?? covers[0];
};

const hasCover = (insured: InsuredTraveler, group: CoverGroup): boolean => {
  const cover = findCover(insured, group);
  return cover !== undefined && (cover.isPaid || cover.isSelected);
};

export const getGroupState = (
  travelers: readonly InsuredTraveler[],
  group: CoverGroup,
): boolean | 'mixed' => {
  const count = travelers.filter((insured) => hasCover(insured, group)).length;
  return count > 0 && count < travelers.length ? 'mixed' : count > 0;
};

export const toggleGroup = (insured: InsuredTraveler, group: CoverGroup): InsuredTraveler => {
  const cover = findCover(insured, group);
  return cover ? toggleCover(insured, cover.code) : insured;
};

export const toggleGroupForAll = (
  travelers: readonly InsuredTraveler[],
  group: CoverGroup,
): InsuredTraveler[] => {
  const state = getGroupState(travelers, group);
  // Travelers without a bag cannot have the baggage cover, so "all" may never be reached. A second
  // press removes it.
  const shouldAdd = group === 'baggage' ? state === false : state !== true;
  return travelers.map((insured) =>
    hasCover(insured, group) === shouldAdd ? insured : toggleGroup(insured, group),
  );
};

export const setCoversForAll = (
  travelers: readonly InsuredTraveler[],
  isSelected: boolean,
): InsuredTraveler[] => travelers.map((insured) => setAllCovers(insured, isSelected));
