/** The page itself names its fonts, in public/index.html. */
export const loadFonts = async (): Promise<void> => {};
