export type SectionCode = 'FIRST_CLASS' | 'QV_PLUS' | 'PREFERRED' | 'EXIT_ROW' | 'COACH';

export interface Section {
  code: SectionCode;
  rows: [first: number, last: number];
  letters: string;
  exceptions?: Record<number, string>;
}

const NARROW: Section[] = [
  { code: 'QV_PLUS', rows: [4, 7], letters: 'ABCDEF' },
  { code: 'PREFERRED', rows: [8, 12], letters: 'ABCDEF' },
  { code: 'EXIT_ROW', rows: [13, 14], letters: 'ABCDEF' },
  { code: 'COACH', rows: [15, 28], letters: 'ABCDEF' },
];

const CABINS: Record<string, Section[]> = {
  E90: [
    { code: 'FIRST_CLASS', rows: [1, 3], letters: 'ACD', exceptions: { 1: 'CD' } },
    { code: 'QV_PLUS', rows: [4, 8], letters: 'ABCD' },
    { code: 'EXIT_ROW', rows: [9, 9], letters: 'ABCD' },
    { code: 'COACH', rows: [10, 25], letters: 'ABCD' },
  ],
  738: [{ code: 'FIRST_CLASS', rows: [1, 3], letters: 'ABEF' }, ...NARROW],
  JC2: [{ code: 'FIRST_CLASS', rows: [1, 3], letters: 'ACDF' }, ...NARROW],
  788: [
    { code: 'FIRST_CLASS', rows: [1, 5], letters: 'ABDFHJ', exceptions: { 5: 'DF' } },
    { code: 'QV_PLUS', rows: [10, 14], letters: 'ABCDEFGHJ' },
    { code: 'PREFERRED', rows: [15, 21], letters: 'ABCDEFGHJ' },
    { code: 'EXIT_ROW', rows: [22, 23], letters: 'ABCDEFGHJ', exceptions: { 22: 'DEF' } },
    { code: 'COACH', rows: [24, 33], letters: 'ABCDEFGHJ', exceptions: { 33: 'DEF' } },
  ],
  789: [
    { code: 'FIRST_CLASS', rows: [1, 9], letters: 'ADFJ', exceptions: { 9: 'DF' } },
    { code: 'QV_PLUS', rows: [10, 14], letters: 'ABCDEFGHJ' },
    { code: 'PREFERRED', rows: [15, 21], letters: 'ABCDEFGHJ' },
    { code: 'EXIT_ROW', rows: [22, 23], letters: 'ABCDEFGHJ' },
    { code: 'COACH', rows: [24, 38], letters: 'ABCDEFGHJ' },
  ],
};

/** Undefined for aircraft whose seats are assigned at the airport. */
export const getCabinSections = (aircraft: string): Section[] | undefined => CABINS[aircraft];

export function getRows({ rows: [first, last], letters, exceptions }: Section) {
  return Array.from({ length: last - first + 1 }, (_, index) => {
    const row = first + index;
    return { row, seats: [...(exceptions?.[row] ?? letters)].map((letter) => `${row}${letter}`) };
  });
}

export const getSeats = (aircraft: string, sectionCode: SectionCode): string[] =>
  (getCabinSections(aircraft) ?? [])
    .filter(({ code }) => code === sectionCode)
    .flatMap(getRows)
    .flatMap(({ seats }) => seats);

const AISLES: Record<string, string> = { E90: 'BC', 788: 'CDFG', 789: 'CDFG' };

export const isAisle = (aircraft: string, section: Section, seat: string): boolean =>
  // The premium cabin has no middle seats.
  section.code === 'FIRST_CLASS' || (AISLES[aircraft] ?? 'CD').includes(seat.at(-1)!);

/**
 * Returns W (window), A (aisle) or M (middle), and marks exit rows and the row in front of an exit,
 * which does not recline.
 */
export function getSeatCharacteristics(aircraft: string, section: Section, seat: string): string[] {
  const letter = seat.at(-1)!;
  const row = Number(seat.slice(0, -1));
  const isWindow = letter === section.letters[0] || letter === section.letters.at(-1);
  return [
    isWindow ? 'W' : isAisle(aircraft, section, seat) ? 'A' : 'M',
    ...(section.code === 'EXIT_ROW' ? ['EXIT_ROW'] : []),
    ...(row === section.rows[0] && section.code === 'EXIT_ROW' ? ['DO_NOT_RECLINE'] : []),
  ];
}

export function findAdjacentSeat(aircraft: string, seat: string): string | undefined {
  const section = findSeatSection(aircraft, seat);
  const seats = section && getRows(section).find((row) => row.seats.includes(seat))?.seats;
  if (!seats) return undefined;
  const isAtAisle = (letter: string) => isAisle(aircraft, section, letter);
  const [before, after] = [-1, 1].map((step) => seats[seats.indexOf(seat) + step]);
  return after && !(isAtAisle(seat) && isAtAisle(after)) ? after : before;
}

export function findSeatSection(aircraft: string, seat: string): Section | undefined {
  return getCabinSections(aircraft)?.find((section) =>
    getRows(section).some(({ seats }) => seats.includes(seat)),
  );
}
