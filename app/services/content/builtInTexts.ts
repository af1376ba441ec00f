import { type LanguageBundleResponse, convertLanguageJsonToApiBundle } from './sanitizers';

type Texts = Readonly<Record<string, string>>;

let loadTexts: (language: string, bundleCode: string) => Promise<Texts> = async () => ({});

/**
 * Called at startup with the function that loads the app's built-in texts of a language and bundle.
 */
export const setBuiltInTextsLoader = (load: typeof loadTexts): void => {
  loadTexts = load;
};

export const loadBuiltInTexts = async (
  language: string,
  bundleCode: string,
): Promise<Required<LanguageBundleResponse>> =>
  convertLanguageJsonToApiBundle(await loadTexts(language, bundleCode));
