export const setPageLanguage = (language: string): void => {
  const { documentElement: page } = document;
  // Browsers recompute all styles even if the same language is set again.
  if (page.lang !== language) page.lang = language;
};
