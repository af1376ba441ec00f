import { foldAccents, isSameName } from './accentFolding';
import { AirportsMapUIModel } from './AirportsMapUIModel';
import { REGEX_PATTERNS } from './regexPatterns';
import { getOriginAndDestinationPerLegCode, parseSegmentCode } from './segmentCode';

test('sorts airports by city without regard to accents, those without a city last', () => {
  const cities = {
    XXX: undefined,
    BOG: 'Bogotá',
    AVA: 'Ávila',
    YYY: undefined,
    CUN: 'Cancún',
    ATL: 'Atlanta',
  };
  const codes = Object.keys(cities);
  const airports = new AirportsMapUIModel(
    Object.fromEntries(codes.map((airportCode) => [airportCode, { airportCode }])),
  );
  for (const [code, city] of Object.entries(cities)) airports.getAirportByCode(code)!.city = city;
  airports.sortAirportsByCity();
  expect(airports.getAllAirports().map(({ code }) => code)).toEqual([
    'ATL',
    'AVA',
    'BOG',
    'CUN',
    'XXX',
    'YYY',
  ]);
});

test('makes every letter plain that the pattern matches', () => {
  const letters = REGEX_PATTERNS.NON_ALPHA_LATIN_CHARACTERS.source.slice(1, -1);
  expect([...letters].filter((letter) => !/^[a-z]$/i.test(foldAccents(letter)))).toEqual([]);
  expect(foldAccents('Cancu\u0301n, ｍｅｘ, 서울')).toBe('Cancun, mex, 서울');
});

test.each([
  ['Núñez  Ávila', 'NUNEZ AVILA'],
  ['Sørensen', 'SORENSEN'],
  ['Nguyễn', 'NGUYEN'],
  ['Weiß', 'WEISS'],
])('the name %s matches %s on a ticket', (name, onTicket) => {
  expect(isSameName(name, onTicket)).toBe(true);
  expect(isSameName(name, 'LUNA')).toBe(false);
});

test('a shared pattern returns the same result each time', () => {
  expect([1, 2, 3].map(() => REGEX_PATTERNS.NUMERALS_ONLY.test('12'))).toEqual([true, true, true]);
});

test('finds the airports in the codes of legs and flights', () => {
  const flight = 'MEX_CUN_QV_2026-01-31_1200';
  expect(getOriginAndDestinationPerLegCode(`GDL_MEX_QV_2026-01-31_0830_${flight}`)).toEqual({
    origin: 'GDL',
    destination: 'CUN',
  });
  expect(parseSegmentCode(flight)).toEqual({
    departure: 'MEX',
    arrival: 'CUN',
    date: new Date(2026, 0, 31),
  });
  expect(parseSegmentCode('MEX-CUN')).toBeNull();
});
