import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Language } from './language';

const TEXTS = join(__dirname, '../../app/static/texts');
interface Translation {
  translation: { code: string; copy: string };
}

function readTexts(language: Language): Record<string, string> {
  const folder = join(TEXTS, language);
  if (!existsSync(folder)) return {};
  const files = readdirSync(folder).filter((name) => name.endsWith('.json'));
  return Object.assign(
    {},
    ...files.map((name): unknown => JSON.parse(readFileSync(join(folder, name), 'utf8'))),
  );
}

/** A key is the name of its bundle, an underscore and the code of the text in it. */
const bundleOf = (key: string): string => key.slice(0, key.indexOf('_'));

function createBundles(language: Language): Map<string, Translation[]> {
  const bundles = new Map<string, Translation[]>();
  for (const [key, copy] of Object.entries(readTexts(language))) {
    const name = bundleOf(key);
    const bundle = bundles.get(name) ?? [];
    bundles.set(name, bundle);
    bundle.push({ translation: { code: key.slice(name.length + 1), copy } });
  }
  return bundles;
}

const bundles = { es: createBundles('es'), en: createBundles('en') };

export const languageBundle = (bundle: string, language: Language) => ({
  translations: bundles[language].get(bundle) ?? [],
});
