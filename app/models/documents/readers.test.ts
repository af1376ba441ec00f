/*
 * Runs both readers on text blocks as text recognition could return them, from complete zones to
 * single lines and misread characters. Passports and visas share the same second zone line, so a
 * change to it affects the expected values of both.
 */
import type { TextBlock } from './machineReadableZone';
import { getPassportInfoFromRecognizedTextOCR } from './passportReader';
import { readVisa } from './visaReader';

/**
 * With the default x of 0, a block never counts as the printed number of a visa, which must start
 * in the right half of the frame.
 */
const block = (text: string, x = 0): TextBlock => ({ text, cornerPoints: [{ x, y: 0 }] });

const NAME = 'P<MEXRIVERA<<ANA<SOFIA<<<<<<<<<<<<<<<<<<<<<<';
/**
 * The 6 after G12345678 is its check digit: with G as 16 and the repeating weights 7, 3, 1, the
 * sum is 226, which ends in 6.
 */
const NUMBERS = 'G123456786MEX9001158F3108206<<<<<<<<<<<<<<06';
const passport = {
  passportNumber: 'G12345678',
  passportExpiry: '2031-08-20',
  passportIssuer: 'MX',
  passportNationality: 'MX',
};

test.each([
  ['with both lines in one block', [`${NAME}\n${NUMBERS}`]],
  ['line by line, after other text', ['PASAPORTE', NAME, NUMBERS]],
  ['right after a text with a stray filler', ['PASAPORTE <', `${NAME}\n${NUMBERS}`]],
  [
    'with fillers read as letters, lost or doubled',
    [`${NAME.slice(0, 30)}«« c\n${NUMBERS.replace('<<', '<<<<')}`],
  ],
  ['with the G of Mexico read as a 6', [NAME, NUMBERS.replace('G', '6')]],
])('reads a passport %s', (_, lines) => {
  expect(getPassportInfoFromRecognizedTextOCR(lines.map((line) => block(line)))).toEqual(passport);
});

// Reading the 5 as an 8 raises that sum to 229, which no longer matches the check digit 6.
test.each([
  ['a misread number', [NAME, NUMBERS.replace('5', '8')]],
  ['half a zone', [NAME]],
  ['a visa', [NAME.replace('P', 'V'), NUMBERS]],
])('returns no passport for %s', (_, lines) => {
  expect(getPassportInfoFromRecognizedTextOCR(lines.map((line) => block(line)))).toBeNull();
});

const VISA = ['VNMEXRIVERA<<ANA<SOFIA<<<<<<<<<<<<<<<<<<<<<<', NUMBERS];
const frame = { width: 1000 };

// Half of the frame is 500, so the number at 200 is ignored and the one at 700 is accepted.
test('reads a visa once its zone and its printed number are in view', () => {
  const lines = VISA.map((line) => block(line));
  expect(readVisa(lines, frame).error).toBe('FOCUS');
  expect(readVisa([...lines, block('L7654321', 200)], frame).error).toBe('FOCUS');
  expect(readVisa([...lines, block('O7654321', 700)], frame)).toEqual({
    error: null,
    type: 'EXPRESS',
    visa: { number: '07654321', expirationDate: '2031-08-20', issueCity: 'MX' },
  });
});

test('reads a visa card with three lines, whose number is in the zone', () => {
  const lines = [
    'V<USA1234567897MEX87654321<<<<',
    '9001158F3108206MEX<<<<<<<<<<<0',
    'RIVERA<<ANA<SOFIA<<<<<<<<<<<<<',
  ];
  const visa = { number: '87654321', expirationDate: '2031-08-20', issueCity: 'MX' };
  expect(readVisa([block(lines.join('\n'))], frame)).toMatchObject({ type: 'LASER', visa });
  expect(
    readVisa(
      lines.map((line) => block(line)),
      frame,
    ),
  ).toMatchObject({ type: 'LASER', visa });
});

// The front text has 95 characters and the wall text 140, so both pass the minimum of 88 and fail
// at later steps.
test('returns why an image contains no visa', () => {
  const front =
    'Surname RIVERA Given Name ANA SOFIA Nationality MEX Date of Birth 15JAN1990 Sex F and more text';
  expect(readVisa([block(front)], frame).error).toBe('IS_FRONT_SIDE');
  expect(readVisa([block('VISA')], frame).error).toBe('TEXT_TOO_SHORT');
  expect(readVisa([block('a wall '.repeat(20))], frame).error).toBe('TEXT_TOO_SHORT');
});
