import { createSelector } from 'reselect';

import type { LanguageBundle } from '#/reducers/language';
import type { RootState } from '#/store/asyncActions';

const noTexts: LanguageBundle = {};

export const selectNativeTranslations = (state: RootState): LanguageBundle =>
  state.language.bundles.NATIVE ?? noTexts;

export const selectTransactTranslations = (state: RootState): LanguageBundle =>
  state.language.bundles.TRANSACT ?? noTexts;

const isAmenity = ([key]: [string, string]) => key.includes('AMENITY');

export const selectAmenitiesTranslations = createSelector(
  [selectNativeTranslations, selectTransactTranslations],
  (native, transact): LanguageBundle =>
    Object.fromEntries([...Object.entries(native), ...Object.entries(transact)].filter(isAmenity)),
);

/** Returns the texts of one or several keys. A key without a text is returned as its own text. */
export const selectTranslationsByText = createSelector(
  [
    selectNativeTranslations,
    selectTransactTranslations,
    (_state: RootState, keyOrKeys: string | readonly string[]) => keyOrKeys,
  ],
  (native, transact, keyOrKeys): LanguageBundle =>
    Object.fromEntries([keyOrKeys].flat().map((key) => [key, native[key] || transact[key] || key])),
);
