import { createObservers } from '#/platform/observers';
import ages from '#/static/seeds/ages.json';

import type { TranslationKey } from './texts/translationKeys';

export type TextValues = Readonly<Record<string, string | number>>;

/** What is wrong with a field: a key, a key with a word to put in, or the words themselves. */
export type ValidationResult = string | { copyID: TranslationKey; data: string };

interface LanguageState {
  language: string;
  /** By bundle code ("NATIVE"), the texts by entry code. */
  bundles: Readonly<Record<string, Readonly<Record<string, string>>>>;
}

interface LanguageStore {
  getState(): { language: LanguageState };
  subscribe?(listener: () => void): () => void;
}

let store: LanguageStore | undefined;
let adapt = (text: string): string => text;

const findText = (key: string): string | undefined => {
  const end = key.indexOf('_');
  const bundle = store?.getState().language.bundles[key.slice(0, end)];
  const text = bundle?.[key.slice(end + 1)];
  return text && adapt(text);
};

/** Every text can name them. */
const AGES: TextValues = { ...ages, oldestChild: ages.adultAge - 1 };
const MARK = /\{(\w+)\}/g;
/** Spanish says "a la 1:05" and "a las 2:05". */
const AT_ONE = /\blas (?=0?1:\d)/g;

const fill = (text: string, values?: TextValues): string =>
  text.includes('{')
    ? text
        .replace(MARK, (mark, name) => String(values?.[name] ?? AGES[name] ?? mark))
        .replace(AT_ONE, 'la ')
    : text;

/**
 * The words of `key` in the current language, with `{name}` replaced by the value of that name. Of a missing text
 * developers see the key, and everybody else nothing.
 */
const get = (key: TranslationKey, values?: TextValues): string =>
  fill(findText(key) ?? (store && __DEV__ ? key : ''), values);

/** The words of a key that comes from data, or nothing where it has none. */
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

/** All words at hand. They are another object after each change. */
const getTexts = () => currentTexts;

const instance = {
  get,
  getLanguage: (): string => store?.getState().language.language ?? 'es',
  /** What `adaptText` makes of a text is what people read. */
  setStore: (next: LanguageStore, adaptText = adapt): void => {
    store = next;
    adapt = adaptText;
    notifyIfTextsChanged();
    next.subscribe?.(notifyIfTextsChanged);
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
