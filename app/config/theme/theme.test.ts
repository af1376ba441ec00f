/*
 * Checks the values of the theme through its index: text colors against their backgrounds, the way
 * back from a color or glyph to its key, the sign of scaled sizes, and the query of image
 * addresses. The contrast test runs once for each background in the table.
 */
import { PixelRatio } from 'react-native';

import {
  colors,
  type ColorKey,
  colorsKeyMap,
  getCDNImageWithDimensions,
  IconGlyphs,
  metrics,
} from '.';

const luminance = (hex: string): number => {
  // Skips the first character and reads two hex digits per channel, so a color must have the form
  // `#RRGGBB`.
  const [red = 0, green = 0, blue = 0] = [1, 3, 5]
    .map((start) => parseInt(hex.slice(start, start + 2), 16) / 255)
    .map((value) => (value <= 0.03928 ? value / 12.92 : ((value + 0.055) / 1.055) ** 2.4));
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
};
const contrast = (first: string, second: string): number => {
  // Puts the lighter color first, so the order of the arguments does not matter: white and black
  // give 1.05 / 0.05 = 21.
  const [light = 0, dark = 0] = [luminance(first), luminance(second)].sort((a, b) => b - a);
  return (light + 0.05) / (dark + 0.05);
};

const textsByBackground: [background: ColorKey, texts: ColorKey[]][] = [
  [
    'WHITE',
    // prettier-ignore
    ['QV_BRAND_BLUE', 'QV_LIGHT_BLUE', 'QV_RED', 'QV_GREEN', 'QV_ORANGE', 'QV_PURPLE', 'QV_TEAL',
     'QV_YELLOW_DARK', 'GREY', 'Link_Blue_A11y', 'INPUT_PLACEHOLDER_IOS', 'FARE_BASIC_WEIGHT',
     'BENEFIT_LIGHT_GOLD_COLOR', 'CLASSIC', 'GOLD', 'PLATINUM', 'DUVERAZI', 'AMEX_GOLD',
     'ANCILLARY_LIGHT_BLUE', 'FARE_CLASSIC', 'FARE_FLEXIBLE', 'FLEXIBLE_UPSELL', 'FARE_ALTIVA'],
  ],
  ['GREY_BACKGROUND', ['QV_BRAND_BLUE', 'QV_LIGHT_BLUE', 'QV_RED', 'GREY']],
  ['FARE_BASIC_BGCOLOR', ['FARE_BASIC_TEXT_COLOR']],
  ['FARE_CLASSIC_BGCOLOR', ['FARE_CLASSIC_TEXT_COLOR']],
  ['FARE_DAZAVI_BGCOLOR', ['FARE_DAZAVI_TEXT_COLOR']],
  ['FARE_ALTIVA_BGCOLOR', ['FARE_ALTIVA_TEXT_COLOR']],
  ['ALTIVA_UPGRADE_LIGHT', ['ALTIVA_UPGRADE']],
];

test.each(textsByBackground)('text colors have enough contrast on %s', (background, texts) => {
  // Collects the faint keys first, so that a failure names all of them for that background. WCAG
  // AA asks for 4.5 for text of normal size.
  const tooFaint = texts.filter((text) => contrast(colors[text], colors[background]) < 4.5);
  expect(tooFaint).toEqual([]);
});

test('a color value maps back to one of its keys', () => {
  // Compares values, not keys, because keys that share a value have one entry between them in the
  // reverse map.
  for (const value of Object.values(colors)) expect(colors[colorsKeyMap[value]!]).toBe(value);
});

test('a glyph maps back to its name, or to the last one if several names share it', () => {
  const names: Readonly<Record<string, string>> = IconGlyphs;
  expect(names[IconGlyphs.CHECK_FULL]).toBe('CHECK_FULL');
  expect(names[IconGlyphs.CAR]).toBe('TAG');
  expect(IconGlyphs.FLAT_BED).toBe(IconGlyphs.FLAT_BED_2);
  expect(IconGlyphs.WIDE_SEAR).toBe(IconGlyphs.WIDE_SEAT);
});

test('sizes may be negative', () => {
  expect(metrics.getScaledRoundedValue(-5)).toBeLessThan(0);
});

test('images are requested in the pixels of the screen', () => {
  // Fixes the density at 3, so that 80 by 60 gives 240 by 180 wherever the test runs.
  jest.spyOn(PixelRatio, 'getPixelSizeForLayoutSize').mockImplementation((size) => size * 3);
  expect(getCDNImageWithDimensions('/a.jpg', { width: 80, height: 60 })).toBe(
    '/a.jpg?fit=around%7C240px:240px&crop=240:180;*,*',
  );
  expect(getCDNImageWithDimensions('/a.jpg', { width: 80, height: 0 })).toBe(
    '/a.jpg?resize=240px:*',
  );
});
