import { createAirportsMap } from '#/reducers/airportsMap';

import { toSearchable } from './findAirports';
import { splitAtMatches } from './HighlightedText';
import { searchAirports } from './searchAirports';

const airports = toSearchable(
  createAirportsMap([
    { code: 'BJX', city: 'León', country: 'México', alias: 'Guanajuato' },
    { code: 'BOG', city: 'Bogotá', country: 'Colombia' },
    { code: 'CUN', city: 'Cancún', country: 'México', alias: 'Playa del Carmen, Tulum' },
    { code: 'MEX', city: 'Ciudad de México', country: 'México', alias: 'CDMX, DF' },
    { code: 'NLU', city: 'Ciudad de México (Santa Lucía)', country: 'México', alias: 'CDMX' },
    { code: 'GDL', city: 'Guadalajara', country: 'México' },
    { code: 'GUA', city: 'Guatemala', country: 'Guatemala' },
    { code: 'MDE', city: 'Medellín', country: 'Colombia' },
    { code: 'MTY', city: 'Monterrey', country: 'México', alias: 'Nuevo León' },
    { code: 'TIJ', city: 'Tijuana', country: 'México' },
    { code: 'TJX', city: 'Tijuana, puente', country: 'México' },
  ]).getAllAirports(),
);

test.each([
  ['cancun', 'CUN'],
  ['CANCÚN ', 'CUN'],
  ['gua', 'GUA GDL BJX'],
  ['guad', 'GDL'],
  ['méxico', 'MEX NLU CUN GDL BJX MTY TIJ TJX'],
  ['México DF', 'MEX'],
  ['ciudad mexico', 'MEX NLU'],
  ['Leon Gto.', 'BJX'],
  ['Guadalajara (GDL)', 'GDL'],
  ['tulum', 'CUN'],
  ['colombia', 'BOG MDE'],
  ['tij', 'TIJ TJX'],
  ['TJX', 'TJX TIJ'],
  // One or two letters missing, too many, wrong or swapped.
  ['guadaljara', 'GDL'],
  ['monterreyy', 'MTY'],
  ['bogoat', 'BOG'],
  ['mejico', 'MEX NLU CUN GDL BJX MTY'],
  ['zzzz', ''],
  ['mx', ''],
])('search "%s" finds %s', (typed, codes) => {
  const found = searchAirports(airports, typed).map(({ code }) => code);
  expect(found.join(' ')).toBe(codes);
});

test('highlights every match in its original spelling', () => {
  const matches = (text: string, search: string) =>
    splitAtMatches(text, search)
      .map((piece) => (piece.isMatch ? `<${piece.text}>` : piece.text))
      .join('');
  expect(matches('Canadá, Cancún', 'CÁN')).toBe('<Can>adá, <Can>cún');
  expect(matches('Cancún', '(')).toBe('Cancún');
});
