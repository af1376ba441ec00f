import { type ContentRecord, toText } from '#/services/content/contentRecord';

/** What one kind of traveller may take along: a title a row, and a value for each column. */
interface Allowance {
  name: string;
  rows: { title: string; values: string[] }[];
}

export interface BaggageTable {
  /** What the kinds of flight are called. */
  label: string;
  columns: string[];
  flights: { name: string; travellers: Allowance[] }[];
}

const COLUMNS = [1, 2, 3];

const toRecords = (value: unknown): ContentRecord[] => (Array.isArray(value) ? value : []);
/** The cells after the first. One that is missing is empty. */
const getCellTexts = (cells: unknown): string[] =>
  COLUMNS.map((column) => toText(toRecords(cells)[column]?.text));

/** The first table of a content page that has two choices, if it has one. */
export const parseBaggageTable = (page: readonly ContentRecord[]): BaggageTable | undefined => {
  const table = page.find(({ superOptions }) => Boolean(superOptions));
  if (!table) return undefined;
  return {
    label: toText(table.shortText),
    columns: getCellTexts(table.head),
    flights: toRecords(table.superOptions).map(({ name, options }) => ({
      name: toText(name),
      travellers: toRecords(options).map((option) => ({
        name: toText(option.name),
        rows: toRecords(option.body).map((cells) => ({
          title: toText(toRecords(cells)[0]?.text),
          values: getCellTexts(cells),
        })),
      })),
    })),
  };
};
