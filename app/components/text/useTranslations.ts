import { useSyncExternalStore } from 'react';

import type { TranslationKey } from '#/config/texts/translationKeys';
import TranslateManager, { type TextValues } from '#/config/TranslateManager';

/** The common part of two keys: `BAGS` for `BAGS_ONE` and `BAGS_OTHER`. */
type PluralKey = {
  [Key in TranslationKey]: Key extends `${infer Stem}_ONE`
    ? `${Stem}_OTHER` extends TranslationKey
      ? Stem
      : never
    : never;
}[TranslationKey];

const { get } = TranslateManager;

/**
 * Returns the singular or the plural text: `translatePlural('NATIVE_NUMBER_OF_ADULTS', 2)` fills in
 * `{count}` of `NATIVE_NUMBER_OF_ADULTS_OTHER`. Two forms are enough for Spanish and English.
 * Hermes has no `Intl.PluralRules`.
 */
export const translatePlural = (key: PluralKey, count: number, values?: TextValues): string =>
  get(`${key}_${count === 1 ? 'ONE' : 'OTHER'}`, { count, ...values });

/**
 * Returns the function that translates the app's texts: `t('NATIVE_BUTTON_CLOSE')`,
 * `t.plural('NATIVE_NUMBER_OF_ADULTS', 2)`. The component renders again when the language or a text
 * changes.
 */
export const useTranslations = () => {
  useSyncExternalStore(TranslateManager.subscribe, TranslateManager.getTexts);
  return t;
};

const t = Object.assign((key: TranslationKey, values?: TextValues) => get(key, values), {
  plural: translatePlural,
});
