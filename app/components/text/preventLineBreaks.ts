/** Keeps a short text on one line, such as "8:05 pm" or "2 passengers". */
export const preventLineBreaks = (text: string): string => text.replaceAll(' ', '\u00a0');
