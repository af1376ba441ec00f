import { getCabinSections, isAisle, getRows, type Section, type SectionCode } from './cabins';

type IsFree = (seat: string) => boolean;

interface Grouping {
  isFree: IsFree;
  /** True if two seats with only the aisle between them count as adjacent. */
  spansAisle: boolean;
}

function listAdjacentSeats(
  aircraft: string,
  section: Section,
  { isFree, spansAisle }: Grouping,
): string[][] {
  const isAtAisle = (seat = '') => seat !== '' && isAisle(aircraft, section, seat);
  return getRows(section).flatMap(({ seats }) => {
    const groups: string[][] = [[]];
    for (const [index, seat] of seats.entries()) {
      const isAcrossAisle = isAtAisle(seat) && isAtAisle(seats[index - 1]);
      if ((isAcrossAisle && !spansAisle) || !isFree(seat)) groups.push([]);
      if (isFree(seat)) groups.at(-1)!.push(seat);
    }
    return groups;
  });
}

/**
 * Returns seats for travelers of one trip: next to each other if possible, otherwise with only the
 * aisle between them, otherwise in one row, otherwise the first free ones.
 */
export function findFreeSeats(
  aircraft: string,
  cabin: SectionCode,
  count: number,
  isFree: IsFree,
): string[] {
  const sections = (getCabinSections(aircraft) ?? []).filter(({ code }) => code === cabin);
  const adjacentSeats = [false, true].flatMap((spansAisle) =>
    sections.flatMap((section) => listAdjacentSeats(aircraft, section, { isFree, spansAisle })),
  );
  const rows = sections.flatMap(getRows).map(({ seats }) => seats.filter(isFree));
  const seats = [...adjacentSeats, ...rows].find(({ length }) => length >= count) ?? rows.flat();
  return seats.slice(0, count);
}
