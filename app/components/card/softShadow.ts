/** The one shadow of cards that lie on a grey ground or a picture. */
export const softShadow = { boxShadow: '0 2px 12px rgba(12, 31, 63, 0.08)' } as const;
