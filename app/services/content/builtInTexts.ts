import { type LanguageBundleResponse, convertLanguageJsonToApiBundle } from './sanitizers';

type Texts = Readonly<Record<string, string>>;

let loadTexts: (language: string, bundleCode: string) => Promise<Texts> = async () => ({});

/** Start-up hands over how the app's own texts of a language and bundle are loaded. */
export const setBuiltInTextsLoader = (load: typeof loadTexts): void => {
  loadTexts = load;
};

export const loadBuiltInTexts = async (
  language: string,
  bundleCode: string,
): Promise<Required<LanguageBundleResponse>> =>
  convertLanguageJsonToApiBundle(await loadTexts(language, bundleCode));
