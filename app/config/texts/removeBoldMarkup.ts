/** Texts mark bold parts with asterisks. Use this where the whole text has one weight. */
export const removeBoldMarkup = (text?: string | null): string => text?.replaceAll('*', '') ?? '';
