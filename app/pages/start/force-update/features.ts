/*
 * Holds the two kinds of rows for an update notice: built-in features, which are translation keys
 * with a glyph, and release notes, which arrive as unknown data with finished texts.
 * `getReleaseNotes` lets the second kind through only after checking each item, and its undefined
 * tells callers to use the first.
 */
import type { TranslationKey } from '#/config/texts/translationKeys';
import type { GlyphName } from '#/config/theme';

export interface Feature {
  icon: GlyphName;
  size: number;
  lineHeight: number;
  title: TranslationKey;
  description: TranslationKey;
}

/**
 * Titles must stay unique, as `FeatureList` uses them as React keys.
 */
export const builtInFeatures: readonly Feature[] = [
  {
    icon: 'PHONE_2',
    size: 25,
    lineHeight: 29,
    title: 'NATIVE_MODAL_FORCE_FEATURE_TITLE_ONE',
    description: 'NATIVE_MODAL_FORCE_FEATURE_DESCRIPTION_ONE',
  },
  {
    icon: 'NO_STOPS',
    size: 25,
    lineHeight: 24,
    title: 'NATIVE_MODAL_FORCE_FEATURE_TITLE_TWO',
    description: 'NATIVE_MODAL_FORCE_FEATURE_DESCRIPTION_TWO',
  },
  {
    icon: 'TRANSIT_EXCHANGE',
    size: 20,
    lineHeight: 24,
    title: 'NATIVE_MODAL_FORCE_FEATURE_TITLE_THREE',
    description: 'NATIVE_MODAL_FORCE_FEATURE_DESCRIPTION_THREE',
  },
];

/**
 * `title` and `description` are shown as they come, without translation; `icon` is an image path,
 * not a glyph name.
 */
interface ReleaseNote {
  icon?: string | null;
  title: string;
  description: string;
}

/**
 * Null is excluded first because its `typeof` is 'object' too, and `in` would throw on it. `{
 * title: 'Asientos', description: null }` fails; empty texts pass, and `icon` is not checked.
 */
const isReleaseNote = (item: unknown): item is ReleaseNote =>
  typeof item === 'object' &&
  item !== null &&
  'title' in item &&
  'description' in item &&
  typeof item.title === 'string' &&
  typeof item.description === 'string';

/** Returns undefined if one item has no title or description: then the whole list is unusable. */
export const getReleaseNotes = (
  items?: readonly unknown[] | null,
): readonly ReleaseNote[] | undefined =>
  items && items.length > 0 && items.every(isReleaseNote) ? items : undefined;
