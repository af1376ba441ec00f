import TranslateManager from '#/config/TranslateManager';
import type { FareBenefits } from '#/services/content/fareBenefits';

import { generateFareBenefits } from './generateFareBenefits';
import { generateTitles } from './fareTitles';

const one = { isAltivaOne: true };
const light = { isAltivaLight: true };
const plain = {};

beforeAll(() => {
  const NATIVE = {
    BRANDED_FARE_CARD_CLASSIC_FLEX_NAME: 'Classic Flex',
    BRANDED_FARE_CARD_ALTIVA_NAME: 'Altiva',
    BRANDED_FARE_CARD_ALTIVA_FLEX_NAME: 'Altiva Flex',
    BRANDED_FARE_CARD_ALTIVA_ONE_NAME: 'Altiva One',
    BRANDED_FARE_CARD_ALTIVA_ONE_FLEX_NAME: 'Altiva One Flex',
    FARE_TITLE_ALTIVA_LIGHT: 'Altiva Light',
    FARE_TITLE_ALTIVA_LIGHT_FLEX: 'Altiva Light Flex',
    MIXED_CABIN: 'Mixed',
    FARE_TYPE: '{firstFare} and {secondFare}',
  };
  const state = { language: { language: 'en', bundles: { NATIVE } } };
  TranslateManager.getInstance().setStore({ getState: () => state });
});

it.each([
  ['COACH_CF', [one, light], 'Classic Flex', undefined, 'Classic Flex'],
  ['FIRST_FL', [plain, light], 'Altiva', undefined, 'Altiva'],
  ['FIRST_FL', [one, plain], 'Altiva One', 'Altiva', 'Altiva One and Altiva'],
  ['FIRST_FF', [one, plain], 'Altiva One', 'Altiva Flex', 'Altiva One and Altiva flex'],
  ['FIRST_PF', [one, plain], 'Altiva One', 'Altiva', 'Altiva One and Altiva flex'],
  ['FIRST_PO', [one, light, plain], 'Altiva One', 'Mixed', 'Altiva One and Altiva Light'],
  ['FIRST_PO', [light, light], 'Altiva Light', undefined, 'Altiva Light'],
  ['FIRST_FF', [light], 'Altiva Light', undefined, 'Altiva Light Flex'],
  ['FIRST_FF', [one], 'Altiva One', undefined, 'Altiva One Flex'],
])('%s on %j is called %s', (fareType, segments, name, more, line) => {
  const { title, subtitle, cartTitle, isColor } = generateTitles({ fareType, segments });
  expect([title, subtitle].map((key) => key && TranslateManager.get(key))).toEqual([name, more]);
  expect(cartTitle).toBe(line);
  expect(Boolean(isColor)).toBe(more === 'Mixed');
});

const cabin = (name: string) => ({ benefits: [], icons: [name], flexibleIcons: [`${name}+`] });
const family = (name: string) =>
  ({
    ...cabin(name),
    mixedCabin: cabin(`${name} mixed`),
    altivaLight: cabin(`${name} light`),
  }) as unknown as FareBenefits;
const fareTypeBenefits = {
  COACH_EC: family('basic'),
  FIRST_FL: family('altiva'),
  FIRST_FF: family('altiva'),
  FIRST_PO: family('one'),
};

it.each([
  ['COACH_EC', [light], 'basic'],
  ['FIRST_FL', [plain, plain], 'altiva'],
  ['FIRST_FL', [plain, light], 'altiva mixed'],
  ['FIRST_FF', [light], 'altiva light+'],
  ['FIRST_FF', [one, plain], 'one mixed+'],
  ['FIRST_FL', [one, light, plain], 'one light'],
  ['FIRST_PF', [one], 'one+'],
  ['COACH_CL', [plain], undefined],
])('%s on %j offers what its cabins have', (fareType, segments, icon) => {
  const { icons } = generateFareBenefits({ fareTypeBenefits, fareType, segments });
  expect(icons[0]).toBe(icon);
});
