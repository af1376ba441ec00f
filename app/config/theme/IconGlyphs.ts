import { glyphs } from './glyphs';

export type GlyphName = keyof typeof glyphs | 'WIDE_SEAR';

/** A glyph's name; names that come from data are looked up as they are. */
export type IconName = GlyphName | (string & {});

type GlyphTable = Readonly<Record<GlyphName, string> & Record<string, string | undefined>>;

const table: Record<string, string> = { ...glyphs };
for (const [name, glyph] of Object.entries(glyphs)) table[glyph] = name;
// Two amenities know their icons by other names.
table.FLAT_BED = glyphs.FLAT_BED_2;
table.WIDE_SEAR = glyphs.WIDE_SEAT;

/** From a name to its character, and from a character back to a name. */
export const IconGlyphs = table as GlyphTable;
