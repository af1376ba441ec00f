import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Language } from './language';

const TEXTS = join(__dirname, '../../app/static/texts');

interface Translation {
  translation: { code: string; copy: string };
}

const readTexts = (language: Language): Record<string, string> =>
  Object.assign(
    {},
    ...readdirSync(join(TEXTS, language))
      .filter((name) => name.endsWith('.json'))
      .map((name): unknown => JSON.parse(readFileSync(join(TEXTS, language, name), 'utf8'))),
  );

const texts: Partial<Record<Language, Record<string, string>>> = {};
const getTexts = (language: Language) => (texts[language] ??= readTexts(language));

export const appText = (key: string, language: Language): string => getTexts(language)[key] ?? '';

/** A key consists of the bundle name, an underscore and the code of the text. */
const getBundleName = (key: string): string => key.slice(0, key.indexOf('_'));

export const languageBundle = (bundle: string, language: Language) => ({
  translations: Object.entries(getTexts(language))
    .filter(([key]) => getBundleName(key) === bundle)
    .map(([key, copy]): Translation => ({
      translation: { code: key.slice(bundle.length + 1), copy },
    })),
});
