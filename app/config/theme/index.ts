export { colors, colorsKeyMap, isColorKey, type ColorKey } from './colors';
export { fonts, scaleWithFont, MAX_FONT_SCALE } from './fonts';
export { getCDNImageWithDimensions } from './getCDNImageWithDimensions';
export { global } from './global';
export { IconGlyphs, isGlyphName, type GlyphName } from './IconGlyphs';
export { metrics } from './metrics';
