import { createObservers } from '#/platform/observers';
import ages from '#/static/seeds/ages.json';
import insurance from '#/static/seeds/insurance.json';

import { getDateHint } from './dates/dateLocale';
import type { TranslationKey } from './texts/translationKeys';

export type TextValues = Readonly<Record<string, string | number>>;

/** The error of a form field: a key, a key with a value to insert, or the text itself. */
export type ValidationResult = string | { copyID: TranslationKey; data: string };

interface LanguageState {
  language: string;
  /** Texts by entry code, grouped by bundle code such as "NATIVE". */
  bundles: Readonly<Record<string, Readonly<Record<string, string>>>>;
}

interface LanguageStore {
  getState(): { language: LanguageState };
  subscribe?(listener: () => void): () => void;
}

let store: LanguageStore | undefined;
let transformText = (text: string): string => text;

const findText = (key: string): string | undefined => {
  const end = key.indexOf('_');
  const bundle = store?.getState().language.bundles[key.slice(0, end)];
  const text = bundle?.[key.slice(end + 1)];
  return text && transformText(text);
};

const SHARED_VALUES: TextValues = { ...ages, ...insurance, oldestChild: ages.adultAge - 1 };
const getDefaultValue = (name: string): string | number | undefined =>
  name === 'dateFormat' ? getDateHint() : SHARED_VALUES[name];

const PLACEHOLDER = /\{(\w+)\}/g;
/** Spanish uses "a la" before one o'clock: "a la 1:05", but "a las 2:05". */
const ONE_O_CLOCK_PLURAL = /\blas (?=0?1:\d)/g;

const fill = (text: string, values?: TextValues): string =>
  text.includes('{')
    ? text
        .replace(PLACEHOLDER, (mark, name) =>
          String(values?.[name] ?? getDefaultValue(name) ?? mark),
        )
        .replace(ONE_O_CLOCK_PLURAL, 'la ')
    : text;

/**
 * Returns the text of `key` in the current language, with `{name}` replaced by the value of that
 * name. If the text is missing, returns the key in development, and otherwise an empty string.
 */
const get = (key: TranslationKey, values?: TextValues): string =>
  fill(findText(key) ?? (store && __DEV__ ? key : ''), values);

const find = (key: string, values?: TextValues): string | undefined => {
  const text = findText(key);
  return text === undefined ? undefined : fill(text, values);
};

const getWithValidation = (result: ValidationResult, values?: TextValues): string =>
  typeof result === 'string'
    ? (find(result, values) ?? result)
    : get(result.copyID, { data: result.data });

let currentTexts: LanguageState['bundles'] | undefined;
const { subscribe, notify } = createObservers();

const notifyIfTextsChanged = (): void => {
  const current = store?.getState().language.bundles;
  if (current === currentTexts) return;
  currentTexts = current;
  notify();
};

const getTexts = () => currentTexts;

const instance = {
  get,
  getLanguage: (): string => store?.getState().language.language ?? 'es',
  setStore: (newStore: LanguageStore, adaptText = transformText): void => {
    store = newStore;
    transformText = adaptText;
    notifyIfTextsChanged();
    newStore.subscribe?.(notifyIfTextsChanged);
  },
};

const TranslateManager = {
  get,
  find,
  getWithValidation,
  getTexts,
  subscribe,
  getInstance: () => instance,
};

export default TranslateManager;
