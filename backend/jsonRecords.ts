/** A record of a request, as the app sent it. */
export type JsonRecord = Record<string, unknown>;

export const isRecord = (value: unknown): value is JsonRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const toRecord = (value: unknown): JsonRecord => (isRecord(value) ? value : {});

export const toText = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';

/** What a table holds under a name that somebody sent. Every object also has names of its own, as "constructor". */
export const getOwnValue = <Value>(
  table: Record<string, Value>,
  name: string,
): Value | undefined => (Object.hasOwn(table, name) ? table[name] : undefined);

/** The records of a plain list. */
export const toRecordList = (value: unknown): JsonRecord[] =>
  Array.isArray(value) ? value.filter(isRecord) : [];

/** The items of a collection. Carts come back with either of the two forms. */
export function getCollectionItems(value: unknown): JsonRecord[] {
  const { _collection, collection } = toRecord(value);
  return toRecordList(_collection ?? collection);
}

export const getRecordClass = (record: JsonRecord): string => toText(toRecord(record._meta).class);

export const without = (record: JsonRecord, ...names: string[]): JsonRecord =>
  Object.fromEntries(Object.entries(record).filter(([name]) => !names.includes(name)));
