import BookingTravelerSimplifiedModel from '#/models/booking/BookingTravelerSimplifiedModel';

import { validateRules } from './ageRules';

const DEPARTURE = '2027-01-15';

const born = (...dates: string[]) =>
  dates.map((dateOfBirth) => ({
    selectedPassenger: new BookingTravelerSimplifiedModel({ dateOfBirth }),
  }));
const aged = (...ages: number[]) => born(...ages.map((age) => `${2027 - age}-01-15`));

test.each([
  [[15], true],
  [[14], false],
  [[14, 15], true],
  [[11, 17], false],
  [[1, 18], true],
  [[13, 11, 18], true],
])('may people of %j travel together? %s', (ages, answer) => {
  expect(validateRules(aged(...ages), DEPARTURE)).toBe(answer);
});

test('who is of age today may take a child along', () => {
  const dayOfBirth = (years: number) => {
    const today = new Date();
    return `${today.getFullYear() - years}-01-01`;
  };
  expect(validateRules(born(dayOfBirth(18), dayOfBirth(5)))).toBe(true);
  expect(validateRules(born(dayOfBirth(17), dayOfBirth(5)))).toBe(false);
});

test('the birthday counts that comes before the flight; empty places and unknown dates break no rule', () => {
  expect(validateRules(born('2009-01-15', '2020-01-01'), DEPARTURE)).toBe(true);
  expect(validateRules(born('2009-01-16', '2020-01-01'), DEPARTURE)).toBe(false);
  expect(validateRules([...born('?'), {}], DEPARTURE)).toBe(true);
});
