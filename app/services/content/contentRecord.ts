export type ContentRecord = Record<string, unknown>;

export const toText = (value: unknown): string => (typeof value === 'string' ? value : '');

/** Before two digits, a comma would separate the cents. */
const THOUSANDS_SEPARATOR = /,(?=\d{3}\b)/g;

/** Returns null for a price that is unknown or zero. */
export const toPrice = (value: unknown): number | null =>
  Number(String(value).replace(THOUSANDS_SEPARATOR, '')) || null;
