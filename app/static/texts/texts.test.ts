import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import { baggageTypeOptions } from '#/models/cart/ancillaryTypes';
import { PASSENGER_FORM_OPTIONS } from '#/models/cart/passengerFormOptions';
import { SEAT_TYPES } from '#/models/cart/seatClasses';
import { tierType } from '#/models/cart/tiers';
import { FrequentFlyerProgramCopyIds } from '#/models/forms/frequentFlyerPrograms';
import { RelationshipKeys, RelationshipValues } from '#/models/forms/relationships';
import { AMENITY_FEATURE_MAP } from '#/models/trips/amenityFeatureMap';

import en from './en';
import es from './es';

const keys = Object.keys(es);
const english: Readonly<Record<string, string>> = en;
const spanish: Readonly<Record<string, string>> = es;

const placeholders = (text = ''): string[] => [...new Set(text.match(/\{\w+\}/g))].sort();

const readFiles = (folder: string, pattern: RegExp): string[] =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((name) => pattern.test(name))
    .map((name) => readFileSync(join(folder, name), 'utf8'));

test('every key has a text in both languages, with the same placeholders', () => {
  expect(keys.filter((key) => !spanish[key]?.trim() || !english[key]?.trim())).toEqual([]);
  expect(Object.keys(en).filter((key) => !keys.includes(key))).toEqual([]);
  expect(
    keys.filter((key) => `${placeholders(spanish[key])}` !== `${placeholders(english[key])}`),
  ).toEqual([]);
});

test.each(['es', 'en'])('every key is unique (%s)', (language) => {
  const names = readFiles(join(__dirname, language), /\.json$/).flatMap((text) =>
    [...text.matchAll(/^ {2}"([^"]+)":/gm)].map(([, name]) => name),
  );
  expect(new Set(names)).toEqual(new Set(keys));
  expect(names.filter((name, index) => names.indexOf(name) !== index)).toEqual([]);
});

/** Action types and link codes that look like text keys. */
const OTHER_NAMES = [
  'INIT_SEATMAP',
  'INIT_SELECTED_PASSENGERS',
  'INIT_SEAT_MODEL',
  'NATIVE_BOOKING_FLIGHT',
  'NATIVE_BOOKING_TRACK',
  'NATIVE_HOME',
  'NATIVE_MENU',
  'NATIVE_MENU_CLUB_ALTIVA',
  'NATIVE_MENU_EXTRAS_TRIP',
  'NATIVE_MENU_PROMOTIONS',
  'NATIVE_MENU_QV_VACATIONS',
  'NATIVE_MY_TRIPS',
  'NATIVE_PROFILE',
  'NATIVE_SET_LANGUAGE',
];

test('code uses no key without a text', () => {
  const named = readFiles(join(__dirname, '../..'), /(?<!\.test)\.tsx?$/).flatMap((source) =>
    [...source.matchAll(/['"`]((?:NATIVE|TRANSACT|INIT|CONTENT)_[A-Z0-9_ ]*[A-Z0-9])['"`]/g)].map(
      ([, name]) => name!,
    ),
  );
  const counted = [...keys].filter((key) => key.endsWith('_ONE')).map((key) => key.slice(0, -4));
  const known = new Set([...keys, ...counted, ...OTHER_NAMES]);
  // Code may build a key from a prefix that several keys have in common.
  const isBeginning = (name: string) => keys.some((key) => key.startsWith(`${name}_`));
  expect([...new Set(named)].filter((name) => !known.has(name) && !isBeginning(name))).toEqual([]);
});

const transactCodes = [
  ...Object.values(baggageTypeOptions),
  ...Object.values(FrequentFlyerProgramCopyIds),
  ...Object.values(PASSENGER_FORM_OPTIONS).flatMap((options) =>
    options.map(({ copyID }) => copyID),
  ),
  ...Object.values(AMENITY_FEATURE_MAP).map((amenity) => amenity?.copyID),
];
const sections = Object.keys(SEAT_TYPES);
const tiers = Object.keys(tierType);

test.each([
  ['TRANSACT_', transactCodes],
  ['NATIVE_CONTACT_RELATIONSHIP_', [...RelationshipKeys]],
  ['NATIVE_SEAT_SELECTION_TITLE_', sections],
  ['NATIVE_BOOKING_SEATMAP_HIGHLIGHT_', sections],
  ['NATIVE_CLUB_ALTIVA_', tiers],
  ['NATIVE_QV_REWARDS_', tiers],
])('every key that code builds with %s has a text', (head, codes) => {
  expect(codes.filter((code) => !keys.includes(`${head}${code}`))).toEqual([]);
});

test.each([spanish, english])(
  'a relationship that is stored as text is recognized in every language',
  (texts) => {
    const getText = (key?: string) => texts[`NATIVE_CONTACT_RELATIONSHIP_${key}`]?.toUpperCase();
    const stored = RelationshipKeys.map(getText);
    // Two of them may have the same text.
    expect(stored.map((word = '') => getText(RelationshipValues[word]))).toEqual(stored);
  },
);
