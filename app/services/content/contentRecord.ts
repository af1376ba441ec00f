/** A record as the content service sends it. Whoever reads a field checks what it holds. */
export type ContentRecord = Record<string, unknown>;

/** Of a field that should hold words. */
export const toText = (value: unknown): string => (typeof value === 'string' ? value : '');
