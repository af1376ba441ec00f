import BookingTravelerSimplifiedModel from '#/models/booking/BookingTravelerSimplifiedModel';
import { setClock } from '#/platform/clock';

import { validateRules } from './ageRules';

beforeAll(() => setClock('2026-12-22T12:00:00'));
afterAll(() => setClock());

const born = (...dates: string[]) =>
  dates.map((dateOfBirth) => ({ passenger: new BookingTravelerSimplifiedModel({ dateOfBirth }) }));
const aged = (...ages: number[]) => born(...ages.map((age) => `${2026 - age}-12-22`));

test.each([
  [[18], true],
  [[15], true],
  [[14], false],
  [[14, 15], true],
  [[11, 17], false],
  [[1, 18], true],
  [[13, 11, 18], true],
])('may people of %j travel together? %s', (ages, answer) => {
  expect(validateRules(aged(...ages))).toBe(answer);
});

test('nobody is grown up before the birthday; empty places and unknown dates break no rule', () => {
  expect(validateRules(born('2008-12-23', '2020-01-01'))).toBe(false);
  expect(validateRules([...born('?'), {}])).toBe(true);
});
