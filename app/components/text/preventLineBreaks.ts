/** Keeps a few words on one line: "8:05 pm", "2 passengers". */
export const preventLineBreaks = (words: string): string => words.replaceAll(' ', '\u00a0');
