export type JsonRecord = Record<string, unknown>;

export const isRecord = (value: unknown): value is JsonRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const toRecord = (value: unknown): JsonRecord => (isRecord(value) ? value : {});

export const toText = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';

/**
 * Use this if the name comes from a request: `table[name]` would also find inherited names such as
 * "constructor".
 */
export const getOwnValue = <Value>(
  table: Record<string, Value>,
  name: string,
): Value | undefined => (Object.hasOwn(table, name) ? table[name] : undefined);

export const toRecordList = (value: unknown): JsonRecord[] =>
  Array.isArray(value) ? value.filter(isRecord) : [];

/** Reads the list from `_collection` or `collection`: carts come back with either name. */
export function getCollectionItems(value: unknown): JsonRecord[] {
  const { _collection, collection } = toRecord(value);
  return toRecordList(_collection ?? collection);
}

export const getRecordClass = (record: JsonRecord): string => toText(toRecord(record._meta).class);

export const omit = (record: JsonRecord, ...names: string[]): JsonRecord =>
  Object.fromEntries(Object.entries(record).filter(([name]) => !names.includes(name)));
