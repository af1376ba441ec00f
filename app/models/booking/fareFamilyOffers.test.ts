import { getFareFamilyOffers } from './fareFamilyOffers';

const REGIONAL = 'BASIC CLASSIC QV_PLUS FLEXIBLE ALTIVA';
const OTHER_ROUTES = 'BASIC CLASSIC QV_PLUS CONFORT ALTIVA';

test.each([
  ['Mexico', 'Mexico', REGIONAL],
  ['Mexico', 'Central America', REGIONAL],
  ['Central America', 'Mexico', REGIONAL],
  ['Central America', 'Central America', OTHER_ROUTES],
  ['Mexico', 'Europe', OTHER_ROUTES],
  [undefined, 'Mexico', OTHER_ROUTES],
])('fares between %s and %s', (from, to, families) => {
  const offers = getFareFamilyOffers(from, to);
  expect(offers.map(({ code }) => code).join(' ')).toBe(families);
  expect(offers[1]!.availableFares.length).toBe(families === REGIONAL ? 1 : 2);
});
