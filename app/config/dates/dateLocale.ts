let language = 'en';
let applyLanguage = (_language: string): void => {};

/** The first screen has no dates, so this works before the date library has loaded. */
export const setDateLocale = (newLanguage: string): void => {
  language = newLanguage;
  applyLanguage(language);
};

export const watchDateLocale = (apply: (language: string) => void): void => {
  applyLanguage = apply;
  apply(language);
};
