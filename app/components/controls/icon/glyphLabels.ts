/*
 * Gives icon glyphs a default label for screen readers by mapping the glyph to a translation key
 * and the key to a text. Icon asks for it when an icon has onPress but no accessibilityLabel of
 * its own.
 */
import type { TranslationKey } from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';
import type { GlyphName } from '#/config/theme';

/**
 * Partial, because a glyph without an entry has no default label. Several glyphs may share a key,
 * as CLOSE and CROSS do.
 */
const labelKeys: Partial<Record<GlyphName, TranslationKey>> = {
  ARROW_BACK: 'NATIVE_A11Y_BACK',
  ARROW_DOWN: 'NATIVE_A11Y_SHOW_MORE',
  ARROW_LEFT_1: 'NATIVE_A11Y_BACK',
  BACK: 'NATIVE_A11Y_BACK',
  CAMERA: 'NATIVE_A11Y_CAMERA',
  CLOSE: 'NATIVE_BUTTON_CLOSE',
  CROSS: 'NATIVE_BUTTON_CLOSE',
  DOWNLOAD: 'NATIVE_A11Y_DOWNLOAD',
  EDIT: 'NATIVE_A11Y_EDIT',
  EDIT_PENCIL: 'NATIVE_A11Y_EDIT',
  FILTER_ICON: 'NATIVE_A11Y_FILTER',
  HIDE_PASSWORD: 'NATIVE_A11Y_HIDE_PASSWORD',
  INFO: 'NATIVE_A11Y_INFORMATION',
  INFO_FILL: 'NATIVE_A11Y_INFORMATION',
  MINUS: 'NATIVE_A11Y_REMOVE',
  MORE_OPTIONS: 'NATIVE_A11Y_MORE_OPTIONS',
  PENCIL: 'NATIVE_A11Y_EDIT',
  PLUS: 'NATIVE_A11Y_ADD',
  PRINT: 'NATIVE_A11Y_PRINT',
  QUESTION: 'NATIVE_A11Y_HELP',
  QUESTION_FULL: 'NATIVE_A11Y_HELP',
  SEARCH: 'NATIVE_A11Y_SEARCH',
  SHARE: 'NATIVE_A11Y_SHARE',
  SHARE_2: 'NATIVE_A11Y_SHARE',
  SHOPPING_CART: 'NATIVE_A11Y_CART',
  SHOW_PASSWORD: 'NATIVE_A11Y_SHOW_PASSWORD',
  TRASH: 'NATIVE_A11Y_DELETE',
  TRY_AGAIN: 'NATIVE_A11Y_TRY_AGAIN',
};

export const getGlyphLabel = (glyph: GlyphName): string | undefined => {
  const key = (labelKeys as Partial<Record<string, TranslationKey>>)[glyph];
  // An unlisted glyph returns undefined here, before TranslateManager is asked.
  return key && TranslateManager.get(key);
};
