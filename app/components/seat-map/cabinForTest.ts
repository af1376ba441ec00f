import { SeatmapUIModel, type SeatRecord } from '#/models/cart/seatmaps';

type SeatsByRow = Readonly<Record<number, string>>;

/** The same letters for each row from the first to the last. */
export const rowsOf = (first: number, last: number, letters: string): SeatsByRow =>
  Object.fromEntries(
    Array.from({ length: last - first + 1 }, (_, index) => [first + index, letters]),
  );

interface Cabin {
  aircraftType: string;
  sections: Readonly<Record<string, SeatsByRow>>;
  segment?: object;
  seatOf?: (code: string, sectionCode: string) => Partial<SeatRecord>;
}

/** A seat map with free seats, for tests and for the measuring of speed. */
export const makeSeatmap = ({ aircraftType, sections, segment, seatOf }: Cabin): SeatmapUIModel =>
  new SeatmapUIModel({
    status: 'AVAILABLE',
    segment: { aircraftType, segmentCode: 'MEX_MAD', ...segment },
    sections: Object.entries(sections).map(([code, rows]) => ({
      code,
      rows: Object.entries(rows).map(([row, letters]) => ({
        code: row,
        sectionCode: code,
        seats: [...letters].map((letter) => ({
          code: row + letter,
          status: 'AVAILABLE',
          seatChoiceClass: 'SeatChoice',
          choice: { code: row + letter },
          ...seatOf?.(row + letter, code),
        })),
      })),
    })),
  });

const WIDE = 'ABCDEFGHJ';

/** An aircraft with more than 300 seats, all of them free. */
export const makeWideCabin = () =>
  makeSeatmap({
    aircraftType: '789',
    segment: { isAltivaOne: true },
    sections: {
      FIRST_CLASS: rowsOf(1, 9, 'ADFJ'),
      QV_PLUS: rowsOf(10, 14, WIDE),
      PREFERRED: rowsOf(15, 21, WIDE),
      EXIT_ROW: rowsOf(22, 23, WIDE),
      COACH: rowsOf(24, 39, WIDE),
    },
  });
