import TranslateManager from '#/config/TranslateManager';
import { LegFareEstimate } from '#/models/booking/LegFareEstimate';
import type { FareBenefits } from '#/services/content/fareBenefits';

import { getFarePrice } from './farePrice';
import { generateFareBenefits } from './generateFareBenefits';
import { generateTitles } from './fareTitles';

const altivaOne = { isAltivaOne: true };
const altivaLight = { isAltivaLight: true };
const otherCabin = {};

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
  ['COACH_CF', [altivaOne, altivaLight], 'Classic Flex', undefined, 'Classic Flex'],
  ['FIRST_FL', [otherCabin, altivaLight], 'Altiva', undefined, 'Altiva'],
  ['FIRST_FL', [altivaOne, otherCabin], 'Altiva One', 'Altiva', 'Altiva One and Altiva'],
  ['FIRST_FF', [altivaOne, otherCabin], 'Altiva One', 'Altiva Flex', 'Altiva One and Altiva flex'],
  ['FIRST_PF', [altivaOne, otherCabin], 'Altiva One', 'Altiva', 'Altiva One and Altiva flex'],
  [
    'FIRST_PO',
    [altivaOne, altivaLight, otherCabin],
    'Altiva One',
    'Mixed',
    'Altiva One and Altiva Light',
  ],
  ['FIRST_PO', [altivaLight, altivaLight], 'Altiva Light', undefined, 'Altiva Light'],
  ['FIRST_FF', [altivaLight], 'Altiva Light', undefined, 'Altiva Light Flex'],
  ['FIRST_FF', [altivaOne], 'Altiva One', undefined, 'Altiva One Flex'],
])('%s on %j is called %s', (fareType, segments, name, more, line) => {
  const { title, subtitle, cartTitle, isColor } = generateTitles({ fareType, segments });
  expect([title, subtitle].map((key) => key && TranslateManager.get(key))).toEqual([name, more]);
  expect(cartTitle).toBe(line);
  expect(Boolean(isColor)).toBe(more === 'Mixed');
});

const createCabin = (name: string) => ({
  benefits: [],
  icons: [name],
  flexibleIcons: [`${name}+`],
});
const createFamily = (name: string) =>
  ({
    ...createCabin(name),
    mixedCabin: createCabin(`${name} mixed`),
    altivaLight: createCabin(`${name} light`),
  }) as unknown as FareBenefits;
const fareTypeBenefits = {
  COACH_EC: createFamily('basic'),
  FIRST_FL: createFamily('altiva'),
  FIRST_FF: createFamily('altiva'),
  FIRST_PO: createFamily('one'),
};

it.each([
  ['COACH_EC', [altivaLight], 'basic'],
  ['FIRST_FL', [otherCabin, otherCabin], 'altiva'],
  ['FIRST_FL', [otherCabin, altivaLight], 'altiva mixed'],
  ['FIRST_FF', [altivaLight], 'altiva light+'],
  ['FIRST_FF', [altivaOne, otherCabin], 'one mixed+'],
  ['FIRST_FL', [altivaOne, altivaLight, otherCabin], 'one light'],
  ['FIRST_PF', [altivaOne], 'one+'],
  ['COACH_CL', [otherCabin], undefined],
])('%s on %j has the benefits of its cabins', (fareType, segments, icon) => {
  const { icons } = generateFareBenefits({ fareTypeBenefits, fareType, segments });
  expect(icons[0]).toBe(icon);
});

it('shows the full price of a fare whose price without the airport fee is unknown', () => {
  const getPrice = (currency: object) =>
    getFarePrice(LegFareEstimate.create({ estimate: { currency } }), false);
  expect(getPrice({ total: 1200, subTotal: 1000 })).toContain('1,000');
  expect(getPrice({ total: 1200 })).toContain('1,200');
});
