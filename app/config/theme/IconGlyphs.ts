import { glyphs } from './glyphs';

export type GlyphName = keyof typeof glyphs | 'WIDE_SEAR';

/** A glyph's name; names that come from data are looked up as they are. */
export type IconName = GlyphName | (string & {});

type GlyphTable = Readonly<Record<GlyphName, string> & Record<string, string | undefined>>;

/** From a name to its character, and from a character back to a name. */
export const IconGlyphs: GlyphTable = {
  ...glyphs,
  ...Object.fromEntries(Object.entries(glyphs).map(([name, glyph]) => [glyph, name])),
  // Two amenities know their icons by other names.
  FLAT_BED: glyphs.FLAT_BED_2,
  WIDE_SEAR: glyphs.WIDE_SEAT,
};
