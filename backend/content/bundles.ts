import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Language } from './language';

const TEXTS = join(__dirname, '../../app/static/texts');
const OTHER_BUNDLES = ['TRANSACT', 'INIT', 'CONTENT'];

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

/** A key belongs to the bundle that its first word names, and to NATIVE otherwise. */
function bundleOf(key: string): string {
  const prefix = key.slice(0, key.indexOf('_'));
  return OTHER_BUNDLES.includes(prefix) ? prefix : 'NATIVE';
}

function createBundles(language: Language): Map<string, Translation[]> {
  const bundles = new Map<string, Translation[]>();
  for (const [code, copy] of Object.entries(readTexts(language))) {
    const name = bundleOf(code);
    const bundle = bundles.get(name) ?? [];
    bundles.set(name, bundle);
    bundle.push({ translation: { code, copy } });
  }
  return bundles;
}

const bundles = { es: createBundles('es'), en: createBundles('en') };

export const languageBundle = (bundle: string, language: Language) => ({
  translations: bundles[language].get(bundle) ?? [],
});
