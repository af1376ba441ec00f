import BookingTravelerSimplifiedModel from '#/models/booking/BookingTravelerSimplifiedModel';

import { validateRules } from './ageRules';

const DEPARTURE = '2027-01-15';

const createSlots = (...dates: string[]) =>
  dates.map((dateOfBirth) => ({
    selectedPassenger: new BookingTravelerSimplifiedModel({ dateOfBirth }),
  }));
const createSlotsByAge = (...ages: number[]) =>
  createSlots(...ages.map((age) => `${2027 - age}-01-15`));

test.each([
  [[15], true],
  [[14], false],
  [[14, 15], true],
  [[11, 17], false],
  [[1, 18], true],
  [[13, 11, 18], true],
])('travelers of %j may travel together: %s', (ages, isAllowed) => {
  expect(validateRules(createSlotsByAge(...ages), DEPARTURE)).toBe(isAllowed);
});

test('without a flight date, the age of today decides who may accompany a child', () => {
  const getDateOfBirth = (years: number) => {
    const today = new Date();
    return `${today.getFullYear() - years}-01-01`;
  };
  expect(validateRules(createSlots(getDateOfBirth(18), getDateOfBirth(5)))).toBe(true);
  expect(validateRules(createSlots(getDateOfBirth(17), getDateOfBirth(5)))).toBe(false);
});

test('birthdays before the flight count, and empty slots or unknown dates of birth break no rule', () => {
  expect(validateRules(createSlots('2009-01-15', '2020-01-01'), DEPARTURE)).toBe(true);
  expect(validateRules(createSlots('2009-01-16', '2020-01-01'), DEPARTURE)).toBe(false);
  expect(validateRules([...createSlots('?'), {}], DEPARTURE)).toBe(true);
});
