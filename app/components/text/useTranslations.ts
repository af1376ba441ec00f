import { useSyncExternalStore } from 'react';

import type { TranslationKey } from '#/config/texts/translationKeys';
import TranslateManager, { type TextValues } from '#/config/TranslateManager';

/** `BAGS` of the keys `BAGS_ONE` and `BAGS_OTHER`. */
type PluralKey = {
  [Key in TranslationKey]: Key extends `${infer Stem}_ONE`
    ? `${Stem}_OTHER` extends TranslationKey
      ? Stem
      : never
    : never;
}[TranslationKey];

const { get } = TranslateManager;

/**
 * The words for so many: `translatePlural('NATIVE_NUMBER_OF_ADULTS', 2)` fills `{count}` of `NATIVE_NUMBER_OF_ADULTS_OTHER`. Spanish and
 * English both part one from all other numbers; the devices' own engine has no plural rules.
 */
export const translatePlural = (key: PluralKey, count: number, values?: TextValues): string =>
  get(`${key}_${count === 1 ? 'ONE' : 'OTHER'}`, { count, ...values });

/**
 * The words of the app, for a component: `t('NATIVE_BUTTON_CLOSE')`, `t.count('NATIVE_NUMBER_OF_ADULTS', 2)`. It is
 * rendered again when the language or its words change.
 */
export const useTranslations = () => {
  useSyncExternalStore(TranslateManager.subscribe, TranslateManager.getTexts);
  return t;
};

const t = Object.assign((key: TranslationKey, values?: TextValues) => get(key, values), {
  count: translatePlural,
});
