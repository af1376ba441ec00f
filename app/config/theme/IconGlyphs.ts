import { glyphs } from './glyphs';

export type GlyphName = keyof typeof glyphs | 'WIDE_SEAR';

const table: Record<string, string> = { ...glyphs };
for (const [name, glyph] of Object.entries(glyphs)) table[glyph] = name;
// Two amenities know their icons by other names.
table.FLAT_BED = glyphs.FLAT_BED_2;
table.WIDE_SEAR = glyphs.WIDE_SEAT;

/** For names that come from data. */
export const isGlyphName = (text: string): text is GlyphName =>
  Object.hasOwn(glyphs, text) || text === 'WIDE_SEAR';

/** From a name to its character, and from a character back to a name. */
export const IconGlyphs = table as Readonly<Record<GlyphName, string>>;
