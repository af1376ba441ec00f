import type { LanguageBundle } from '#/reducers/language';
import type { RootState } from '#/store/asyncActions';

const noTexts: LanguageBundle = {};

export const selectNativeTranslations = (state: RootState): LanguageBundle =>
  state.language.bundles.NATIVE ?? noTexts;
