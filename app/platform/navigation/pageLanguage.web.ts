/** Tells screen readers and translators in which language the page speaks. */
export const setPageLanguage = (language: string): void => {
  const { documentElement: page } = document;
  // Also the same language would let the browser style everything anew.
  if (page.lang !== language) page.lang = language;
};
