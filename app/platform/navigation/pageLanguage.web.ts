/** Tells screen readers and translators in which language the page speaks. */
export const setPageLanguage = (language: string): void => {
  document.documentElement.lang = language;
};
