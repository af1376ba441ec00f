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

test.each([
  ['SAT MEX GDL', true],
  ['SAT MEX', false],
  ['SAT MEX BOG', false],
  ['SAT LAX GDL', false],
  ['CUN MEX GDL', false],
  ['CUN MEX SAT', false],
  ['MEX LAX SAT', true],
  // In Europe, bags go through customs at the destination.
  ['MEX MAD BCN', false],
])('travelers take their bags through customs on the way, flying %s: %s', (route, hasCustoms) => {
  const countries = { México: 'MEX GDL CUN', 'Estados Unidos': 'SAT LAX', España: 'MAD BCN' };
  const codes = ['BOG', ...Object.values(countries).join(' ').split(' ')];
  const airports = new AirportsMapUIModel(
    Object.fromEntries(codes.map((airportCode) => [airportCode, { airportCode }])),
  );
  for (const [country, list] of Object.entries(countries))
    for (const code of list.split(' ')) airports.getAirportByCode(code)!.country = country;
  const stops = route.split(' ');
  const flights = stops
    .slice(1)
    .map((arrivalAirport, index) => ({ departureAirport: stops[index], arrivalAirport }));
  expect(airports.hasCustomsBetween(flights)).toBe(hasCustoms);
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
