import type { BundleAnswer } from '#/reducers/language';
import { setBuiltInTexts } from '#/services/content/builtInTexts';
import { loadTexts } from '#/static/texts/loadTexts';

type Translations = { translation: { code: string; copy: string } }[];

/** The built-in texts as the content service would answer them. A key begins with its bundle. */
export async function getBuiltInBundles(language: string): Promise<BundleAnswer[]> {
  const bundles = new Map<string, Translations>();
  for (const [key, copy] of Object.entries(await loadTexts(language))) {
    const end = key.indexOf('_');
    const bundle = key.slice(0, end);
    if (!bundles.has(bundle)) bundles.set(bundle, []);
    bundles.get(bundle)!.push({ translation: { code: key.slice(end + 1), copy } });
  }
  return [...bundles].map(([languageBundleCode, translations]) => ({
    languageBundleCode,
    result: { translations },
  }));
}

/** Lets the content client fill its "NATIVE" answers with what only the app has. */
export const offerBuiltInTexts = (): void =>
  setBuiltInTexts(async (language) => {
    const bundles = await getBuiltInBundles(language);
    const native = bundles.find(({ languageBundleCode }) => languageBundleCode === 'NATIVE');
    return Object.fromEntries(
      (native?.result?.translations ?? []).map(({ translation: { code, copy } }) => [code, copy]),
    );
  });
