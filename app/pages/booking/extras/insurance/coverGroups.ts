import {
  setAllCovers,
  type Cover,
  type CoverCode,
  getShownCovers,
  type InsuredTraveler,
  toggleCover,
} from '#/models/rules/covers';

/** The basic insurance, and the two covers that can be added to it, each in two versions. */
const CODES_BY_COVER_GROUP = {
  basic: ['QVS'],
  baggage: ['SDE', 'SEP'],
  cancellation: ['SXC', 'SXP'],
} as const satisfies Record<string, readonly CoverCode[]>;
export type CoverGroup = keyof typeof CODES_BY_COVER_GROUP;
export const COVER_GROUP_NAMES = Object.keys(CODES_BY_COVER_GROUP) as CoverGroup[];

/** The version of the cover that this passenger can have or has; nothing where it is of no use. */
export const findCover = (insured: InsuredTraveler, group: CoverGroup): Cover | undefined =>
  getShownCovers(insured).find(({ code }) =>
    (CODES_BY_COVER_GROUP[group] as readonly CoverCode[]).includes(code),
  );

const hasCover = (insured: InsuredTraveler, group: CoverGroup): boolean => {
  const cover = findCover(insured, group);
  return cover !== undefined && (cover.isPaid || cover.isChosen);
};

/** Whether all of them have the cover, or only some. */
export const getGroupState = (
  people: readonly InsuredTraveler[],
  group: CoverGroup,
): boolean | 'mixed' => {
  const count = people.filter((insured) => hasCover(insured, group)).length;
  return count > 0 && count < people.length ? 'mixed' : count > 0;
};

export const toggleGroup = (insured: InsuredTraveler, group: CoverGroup): InsuredTraveler => {
  const cover = findCover(insured, group);
  return cover ? toggleCover(insured, cover.code) : insured;
};

/** Takes a cover for everybody who can have it, or from everybody. */
export const toggleGroupForAll = (
  people: readonly InsuredTraveler[],
  group: CoverGroup,
): InsuredTraveler[] => {
  const state = getGroupState(people, group);
  // Not everybody has a bag to insure, so that a second press gives back what some have.
  const isWanted = group === 'baggage' ? state === false : state !== true;
  return people.map((insured) =>
    hasCover(insured, group) === isWanted ? insured : toggleGroup(insured, group),
  );
};

export const setCoversForAll = (
  people: readonly InsuredTraveler[],
  isWanted: boolean,
): InsuredTraveler[] => people.map((insured) => setAllCovers(insured, isWanted));
