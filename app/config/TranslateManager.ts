export type TextValues = Readonly<Record<string, string | number>>;

/** What a field validator answers for a wrong value: a key, or a key with a word to put in. */
export type ValidationResult = string | { copyID: string; data: string };

interface LanguageState {
  language: string;
  /** By bundle code ("NATIVE"), the texts by entry code. */
  bundles: Readonly<Record<string, Readonly<Record<string, string>>>>;
}

interface LanguageStore {
  getState(): { language: LanguageState };
}

let store: LanguageStore | undefined;

const findText = (key: string): string | undefined => {
  const end = key.indexOf('_');
  const bundle = store?.getState().language.bundles[key.slice(0, end)];
  return bundle?.[key.slice(end + 1)];
};

/** The words of `key` in the current language, with `{name}` replaced by the value of that name. */
const get = (key: string, values?: TextValues): string => {
  // Some texts are read while the code loads, before there is a store.
  const text = findText(key) ?? (store ? key : '');
  return values ? text.replace(/\{(\w+)\}/g, (mark, name) => String(values[name] ?? mark)) : text;
};

const getWithValidation = (result: ValidationResult, values?: TextValues): string =>
  typeof result === 'string' ? get(result, values) : get(result.copyID, { data: result.data });

const instance = {
  get,
  getLanguage: (): string => store?.getState().language.language ?? 'es',
  setStore: (next: LanguageStore): void => {
    store = next;
  },
};

const TranslateManager = { get, getWithValidation, getInstance: () => instance };

export default TranslateManager;
