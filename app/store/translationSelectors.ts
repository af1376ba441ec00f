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

/** The texts of one key or several; a key without a text stands for itself. */
export const selectTranslationsByText = createSelector(
  [
    selectNativeTranslations,
    selectTransactTranslations,
    (_state: RootState, keyOrKeys: string | readonly string[]) => keyOrKeys,
  ],
  (native, transact, keyOrKeys): LanguageBundle =>
    Object.fromEntries([keyOrKeys].flat().map((key) => [key, native[key] || transact[key] || key])),
);
