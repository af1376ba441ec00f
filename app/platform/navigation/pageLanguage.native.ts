/** A device reads an app in the language of its own voice. */
export const setPageLanguage = (_language: string): void => {};
