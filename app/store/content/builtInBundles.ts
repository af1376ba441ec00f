import type { BundleResponse } from '#/reducers/language';
import { setBuiltInTextsLoader } from '#/services/content/builtInTexts';
import { loadTexts } from '#/static/texts/loadTexts';
import { ActionTypes } from '#/store/asyncActions';

type Translations = { translation: { code: string; copy: string } }[];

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

export const syncBuiltInBundles = (results: BundleResponse[]) => ({
  type: ActionTypes.SYNC_OFFLINE_MULTIPLE_BUNDLES_WITH_REHIDRATED_STORE.SUCCESS,
  results,
});

export const registerBuiltInTexts = (): void =>
  setBuiltInTextsLoader(async (language, bundleCode) => {
    const bundles = await getBuiltInBundles(language);
    const bundle = bundles.find(({ languageBundleCode }) => languageBundleCode === bundleCode);
    return Object.fromEntries(
      (bundle?.result?.translations ?? []).map(({ translation: { code, copy } }) => [code, copy]),
    );
  });
