import { SeatmapUIModel, type SeatRecord } from '#/models/cart/seatmaps';

type SeatsByRow = Readonly<Record<number, string>>;

export const createRows = (first: number, last: number, letters: string): SeatsByRow =>
  Object.fromEntries(
    Array.from({ length: last - first + 1 }, (_, index) => [first + index, letters]),
  );

interface SeatmapOptions {
  aircraftType: string;
  sections: Readonly<Record<string, SeatsByRow>>;
  segment?: object;
  status?: string;
  getSeat?: (code: string, sectionCode: string) => Partial<SeatRecord>;
}

export const makeSeatmap = ({
  aircraftType,
  sections,
  segment,
  status = 'AVAILABLE',
  getSeat,
}: SeatmapOptions): SeatmapUIModel =>
  new SeatmapUIModel({
    status,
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
          ...getSeat?.(row + letter, code),
        })),
      })),
    })),
  });

const WIDE = 'ABCDEFGHJ';

export const makeWideCabin = () =>
  makeSeatmap({
    aircraftType: '789',
    segment: { isAltivaOne: true },
    sections: {
      FIRST_CLASS: createRows(1, 9, 'ADFJ'),
      QV_PLUS: createRows(10, 14, WIDE),
      PREFERRED: createRows(15, 21, WIDE),
      EXIT_ROW: createRows(22, 23, WIDE),
      COACH: createRows(24, 39, WIDE),
    },
  });
