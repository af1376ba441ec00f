/** A record as the content service returns it. Check the type of a field before you use it. */
export type ContentRecord = Record<string, unknown>;

/** Returns an empty text for values of other types. */
export const toText = (value: unknown): string => (typeof value === 'string' ? value : '');
