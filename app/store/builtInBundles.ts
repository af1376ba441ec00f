import type { BundleResponse } from '#/reducers/language';
import { setBuiltInTextsLoader } from '#/services/content/builtInTexts';
import { loadTexts } from '#/static/texts/loadTexts';
import { ActionTypes } from '#/store/asyncActions';

type Translations = { translation: { code: string; copy: string } }[];

/**
 * Converts texts to the format of the content service. Each key starts with the code of its bundle.
 */
export function toBundles(texts: Readonly<Record<string, string>>): BundleResponse[] {
  const bundles = new Map<string, Translations>();
  for (const [key, copy] of Object.entries(texts)) {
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

export const getBuiltInBundles = async (language: string): Promise<BundleResponse[]> =>
  toBundles(await loadTexts(language));

/** Adds the built-in texts that the state lacks. */
export const syncBuiltInBundles = (results: BundleResponse[]) => ({
  type: ActionTypes.SYNC_OFFLINE_MULTIPLE_BUNDLES_WITH_REHIDRATED_STORE.SUCCESS,
  results,
});

/** Adds built-in texts to the responses of the content service, for keys that it does not have. */
export const registerBuiltInTexts = (): void =>
  setBuiltInTextsLoader(async (language, bundleCode) => {
    const bundles = await getBuiltInBundles(language);
    const bundle = bundles.find(({ languageBundleCode }) => languageBundleCode === bundleCode);
    return Object.fromEntries(
      (bundle?.result?.translations ?? []).map(({ translation: { code, copy } }) => [code, copy]),
    );
  });
