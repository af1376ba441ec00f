/*
 * Builds one table that leads from glyph name to character and back, plus two extra names.
 */
import { glyphs } from './glyphs';

export type GlyphName = keyof typeof glyphs | 'WIDE_SEAR';

const table: Record<string, string> = { ...glyphs };
// If two names share a character, the later one wins the way back.
for (const [name, glyph] of Object.entries(glyphs)) table[glyph] = name;
// The content service uses these names for two amenities.
table.FLAT_BED = glyphs.FLAT_BED_2;
table.WIDE_SEAR = glyphs.WIDE_SEAT;

/**
 * Checks own names only, so a character or an inherited name such as `toString` is refused.
 */
export const isGlyphName = (text: string): text is GlyphName =>
  Object.hasOwn(glyphs, text) || text === 'WIDE_SEAR';

export const IconGlyphs = table as Readonly<Record<GlyphName, string>>;
