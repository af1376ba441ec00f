export type ContentRecord = Record<string, unknown>;

export const toText = (value: unknown): string => (typeof value === 'string' ? value : '');
