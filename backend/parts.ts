/** A record of a request, as the app sent it. */
export type Part = Record<string, unknown>;

export const isPart = (value: unknown): value is Part =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const partOf = (value: unknown): Part => (isPart(value) ? value : {});

export const textOf = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';

/** The items of a collection. Carts come back with either of the two forms. */
export function itemsOf(value: unknown): Part[] {
  const { _collection, collection } = partOf(value);
  const items = _collection ?? collection;
  return Array.isArray(items) ? items.filter(isPart) : [];
}

export const classOf = (record: Part): string => textOf(partOf(record._meta).class);

export const without = (record: Part, ...names: string[]): Part =>
  Object.fromEntries(Object.entries(record).filter(([name]) => !names.includes(name)));
