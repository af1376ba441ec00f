type Texts = Readonly<Record<string, string>>;

const languages: Readonly<Record<string, (() => Promise<{ default: Texts }>) | undefined>> = {
  es: () => import('./es'),
  en: () => import('./en'),
};

/** All built-in words of a language by translation key. */
export const loadTexts = async (language: string): Promise<Texts> =>
  (await languages[language]?.())?.default ?? {};
