import { type LanguageBundle, convertLanguageJsonToApiBundle } from './sanitizers';

type Texts = Readonly<Record<string, string>>;

let loadTexts: (language: string, bundleCode: string) => Promise<Texts> = async () => ({});

/** Start-up hands over how the app's own texts of a language and bundle are loaded. */
export const setBuiltInTexts = (load: typeof loadTexts): void => {
  loadTexts = load;
};

export const readBuiltInTexts = async (
  language: string,
  bundleCode: string,
): Promise<Required<LanguageBundle>> =>
  convertLanguageJsonToApiBundle(await loadTexts(language, bundleCode));
