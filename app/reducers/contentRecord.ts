/** A record as the content service sends it. Whoever reads a field checks what it holds. */
export type ContentRecord = Record<string, unknown>;
