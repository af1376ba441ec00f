export const setPageLanguage = (_language: string): void => {};
