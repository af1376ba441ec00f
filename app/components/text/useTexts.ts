import { useSelector } from 'react-redux';

import type { TranslationKey } from '#/config/texts/translationKeys';
import TranslateManager, { type TextValues } from '#/config/TranslateManager';
import type { RootState } from '#/store/asyncActions';

/** `BAGS` of the keys `BAGS_ONE` and `BAGS_OTHER`. */
type CountedKey = {
  [Key in TranslationKey]: Key extends `${infer Stem}_ONE`
    ? `${Stem}_OTHER` extends TranslationKey
      ? Stem
      : never
    : never;
}[TranslationKey];

const { get } = TranslateManager;

const rules = new Map<string, Intl.PluralRules>();

const getRule = (language: string): Intl.PluralRules => {
  const rule = rules.get(language) ?? new Intl.PluralRules(language);
  rules.set(language, rule);
  return rule;
};

/** The words for so many: `countText('NATIVE_BAGS', 2)` fills `{count}` of `NATIVE_BAGS_OTHER`. */
export const countText = (key: CountedKey, count: number, values?: TextValues): string => {
  const language = TranslateManager.getInstance().getLanguage();
  const form = getRule(language).select(count) === 'one' ? 'ONE' : 'OTHER';
  return get(`${key}_${form}` as TranslationKey, { count, ...values });
};

/**
 * The words of the app, for a component: `t('NATIVE_BUTTON_CLOSE')`, `t.count('NATIVE_BAGS', 2)`. It is
 * drawn anew when the language or its words change.
 */
export const useTexts = () => {
  useSelector(({ language }: RootState) => language.bundles);
  return t;
};

const t = Object.assign((key: TranslationKey, values?: TextValues) => get(key, values), {
  count: countText,
});
