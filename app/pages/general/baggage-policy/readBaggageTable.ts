import { type ContentRecord, readText } from '#/services/content/contentRecord';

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

const listOf = (value: unknown): ContentRecord[] => (Array.isArray(value) ? value : []);
/** The cells after the first. One that is missing is empty. */
const readCells = (cells: unknown): string[] =>
  COLUMNS.map((column) => readText(listOf(cells)[column]?.text));

/** The first table of a content page that has two choices, if it has one. */
export const readBaggageTable = (page: readonly ContentRecord[]): BaggageTable | undefined => {
  const table = page.find(({ superOptions }) => Boolean(superOptions));
  if (!table) return undefined;
  return {
    label: readText(table.shortText),
    columns: readCells(table.head),
    flights: listOf(table.superOptions).map(({ name, options }) => ({
      name: readText(name),
      travellers: listOf(options).map((option) => ({
        name: readText(option.name),
        rows: listOf(option.body).map((cells) => ({
          title: readText(listOf(cells)[0]?.text),
          values: readCells(cells),
        })),
      })),
    })),
  };
};
