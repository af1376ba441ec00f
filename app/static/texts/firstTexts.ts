import englishComponents from './en/components.json';
import englishStart from './en/start.json';
import spanishComponents from './es/components.json';
import spanishStart from './es/start.json';

/**
 * Texts of the first screen by language. They are available before `loadTexts` has loaded all
 * others.
 */
export const firstTexts: Readonly<Record<string, Readonly<Record<string, string>> | undefined>> = {
  es: { ...spanishStart, ...spanishComponents },
  en: { ...englishStart, ...englishComponents },
};
