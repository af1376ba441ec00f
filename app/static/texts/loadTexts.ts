type Texts = Readonly<Record<string, string>>;

const languages: Readonly<Record<string, (() => Promise<{ default: Texts }>) | undefined>> = {
  es: () => import('./es'),
  en: () => import('./en'),
};

export const loadTexts = async (language: string): Promise<Texts> =>
  (await languages[language]?.())?.default ?? {};
