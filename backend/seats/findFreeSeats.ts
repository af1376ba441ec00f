import { getCabinSections, isAisle, getRows, type Section, type SectionCode } from './cabins';

type IsFree = (seat: string) => boolean;

/** Free seats side by side: neither a taken one nor an aisle is between them. */
function listAdjacentSeats(aircraft: string, section: Section, isFree: IsFree): string[][] {
  const isAtAisle = (seat = '') => seat !== '' && isAisle(aircraft, section, seat);
  return getRows(section).flatMap(({ seats }) => {
    const groups: string[][] = [[]];
    for (const [place, seat] of seats.entries()) {
      const isAcrossAisle = isAtAisle(seat) && isAtAisle(seats[place - 1]);
      if (isAcrossAisle || !isFree(seat)) groups.push([]);
      if (isFree(seat)) groups.at(-1)!.push(seat);
    }
    return groups;
  });
}

/** For people who travel together: side by side where as many are free, else in one row, else the first ones. */
export function findFreeSeats(
  aircraft: string,
  cabin: SectionCode,
  count: number,
  isFree: IsFree,
): string[] {
  const sections = (getCabinSections(aircraft) ?? []).filter(({ code }) => code === cabin);
  const neighbours = sections.flatMap((section) => listAdjacentSeats(aircraft, section, isFree));
  const rows = sections.flatMap(getRows).map(({ seats }) => seats.filter(isFree));
  const seats = [...neighbours, ...rows].find(({ length }) => length >= count) ?? rows.flat();
  return seats.slice(0, count);
}
