import type { KeyEnding } from '#/config/texts/translationKeys';
import type { GlyphName } from '#/config/theme';

interface ProhibitedItem {
  glyph: GlyphName;
  /** In points. */
  size: number;
  text: KeyEnding<'NATIVE_HAZARDOUS_MATERIALS_ITEM_'>;
}

/** What may not travel, in the order shown. */
export const prohibitedItems: readonly ProhibitedItem[] = [
  { glyph: 'FIRE', size: 25, text: 'FLAMMABLE' },
  { glyph: 'CHEMICALS', size: 25, text: 'CHEMICALS' },
  { glyph: 'ACID', size: 16, text: 'CORROSIVE' },
  { glyph: 'EXPLOSIVE', size: 21, text: 'EXPLOSIVE' },
  { glyph: 'SPRAY_CAN', size: 29, text: 'GAS' },
  { glyph: 'INFECTIOS', size: 19, text: 'INFECTIOUS' },
  { glyph: 'MAGNETIC', size: 20, text: 'MAGNETIC' },
  { glyph: 'RADIOACTIVE', size: 20, text: 'RADIOACTIVE' },
  { glyph: 'DEATH', size: 25, text: 'TOXIC' },
  { glyph: 'BATTERY', size: 20, text: 'BATTERY' },
];
