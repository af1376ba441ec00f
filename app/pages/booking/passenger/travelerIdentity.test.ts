import BookingTravelerSimplifiedModel from '#/models/booking/BookingTravelerSimplifiedModel';

import { needsNickname, getProfileStatus, getSubmittedTraveler } from './travelerIdentity';

const father = {
  id: '7',
  nickname: 'Papá',
  firstName: 'Luis',
  lastName: 'Rivera Sol',
  dateOfBirth: '1960-03-01',
  ktn: '12345678',
  frequentFlyerProgram: 'QV',
  frequentFlyerNumber: '100200301',
};
const previousAssignment = {
  previousTraveler: new BookingTravelerSimplifiedModel(father),
  profileStatus: 'saved' as const,
};
const keptFields = { id: '7', nickname: 'Papá', ktn: '12345678', frequentFlyerProgram: 'QV' };

test.each([
  ['in capitals', { firstName: 'LUIS' }],
  ['with a corrected date of birth', { dateOfBirth: '1960-01-03' }],
  ['with one last name', { lastName: 'Rivera' }],
  ['with a corrected first name', { firstName: 'Lois' }],
])('a saved traveler stays the same person %s', (_case, correction) => {
  const values = { ...father, ...correction, save: true };
  expect(getProfileStatus(values, previousAssignment)).toBe('saved');
  expect(getSubmittedTraveler(values, previousAssignment)).toMatchObject({
    ...keptFields,
    ...correction,
  });
});

test('a son who is entered over his father is a new traveler, without the numbers of his father', () => {
  const son = { firstName: 'Leo', dateOfBirth: '2001-03-01', ktn: '87654321' };
  const values = { ...father, ...son, save: true, nickname: 'Leo' };
  expect(needsNickname(values, previousAssignment)).toBe(true);
  expect(getSubmittedTraveler(values, previousAssignment)).toMatchObject({
    ...son,
    id: null,
    nickname: 'Leo',
    frequentFlyerProgram: null,
    frequentFlyerNumber: null,
  });
  expect(getSubmittedTraveler({ ...values, save: false }, previousAssignment)).toMatchObject({
    nickname: null,
  });
});

test('a guest who corrects a name keeps the numbers', () => {
  const guest = {
    previousTraveler: new BookingTravelerSimplifiedModel({ ...father, nickname: null }),
  };
  const corrected = getSubmittedTraveler({ ...father, firstName: 'Lois' }, guest);
  expect(corrected).toMatchObject({
    firstName: 'Lois',
    ktn: '12345678',
    frequentFlyerProgram: 'QV',
  });
});

test('a person who is entered in an empty form keeps the middle name, even if the previous traveler has the same', () => {
  const ana = { firstName: 'Ana', middleName: 'María', dateOfBirth: '1990-03-01' };
  const eva = { firstName: 'Eva', middleName: 'María', dateOfBirth: '1992-05-01' };
  const previousTraveler = new BookingTravelerSimplifiedModel(ana);
  expect(getSubmittedTraveler(eva, { previousTraveler, isNew: true })).toMatchObject(eva);
});
