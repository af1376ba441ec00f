import { type ContentRecord, toText } from '#/services/content/contentRecord';

interface Allowance {
  name: string;
  rows: { title: string; values: string[] }[];
}

export interface BaggageTable {
  label: string;
  columns: string[];
  flights: { name: string; travelers: Allowance[] }[];
}

const COLUMNS = [1, 2, 3];

const toRecords = (value: unknown): ContentRecord[] => (Array.isArray(value) ? value : []);
const getCellTexts = (cells: unknown): string[] =>
  COLUMNS.map((column) => toText(toRecords(cells)[column]?.text));

export const parseBaggageTable = (page: readonly ContentRecord[]): BaggageTable | undefined => {
  const table = page.find(({ superOptions }) => Boolean(superOptions));
  if (!table) return undefined;
  return {
    label: toText(table.shortText),
    columns: getCellTexts(table.head),
    flights: toRecords(table.superOptions).map(({ name, options }) => ({
      name: toText(name),
      travelers: toRecords(options).map((option) => ({
        name: toText(option.name),
        rows: toRecords(option.body).map((cells) => ({
          title: toText(toRecords(cells)[0]?.text),
          values: getCellTexts(cells),
        })),
      })),
    })),
  };
};
