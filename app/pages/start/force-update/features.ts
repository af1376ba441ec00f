import type { TranslationKey } from '#/config/texts/translationKeys';
import type { GlyphName } from '#/config/theme';

/** What every version brings, for when the content service tells nothing of this one. */
export interface Feature {
  icon: GlyphName;
  size: number;
  lineHeight: number;
  /** Keys of the words. */
  title: TranslationKey;
  description: TranslationKey;
}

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

interface ReleaseNote {
  /** Path on the content host. */
  icon?: string | null;
  title: string;
  description: string;
}

const isReleaseNote = (item: unknown): item is ReleaseNote =>
  typeof item === 'object' &&
  item !== null &&
  'title' in item &&
  'description' in item &&
  typeof item.title === 'string' &&
  typeof item.description === 'string';

/** The news of a version. One item without its words makes the whole list unusable. */
export const getReleaseNotes = (
  items?: readonly unknown[] | null,
): readonly ReleaseNote[] | undefined =>
  items && items.length > 0 && items.every(isReleaseNote) ? items : undefined;
