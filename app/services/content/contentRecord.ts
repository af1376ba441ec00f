/** A record as the content service returns it. Check the type of a field before you use it. */
export type ContentRecord = Record<string, unknown>;

export const toText = (value: unknown): string => (typeof value === 'string' ? value : '');
