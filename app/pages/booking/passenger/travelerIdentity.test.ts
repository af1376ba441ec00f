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
const place = {
  holder: new BookingTravelerSimplifiedModel(father),
  profileStatus: 'saved' as const,
};
const kept = { id: '7', nickname: 'Papá', ktn: '12345678', frequentFlyerProgram: 'QV' };

test.each([
  ['in capitals', { firstName: 'LUIS' }],
  ['with a mended birthday', { dateOfBirth: '1960-01-03' }],
  ['with one last name', { lastName: 'Rivera' }],
])('somebody saved stays who they are, %s', (_case, typed) => {
  const values = { ...father, ...typed, save: true };
  expect(getProfileStatus(values, place)).toBe('saved');
  expect(getSubmittedTraveler(values, place)).toMatchObject({ ...kept, ...typed });
});

test('a son who is typed over his father is somebody new, without the numbers of his father', () => {
  const son = { firstName: 'Leo', dateOfBirth: '2001-03-01', ktn: '87654321' };
  const values = { ...father, ...son, save: true, nickname: 'Leo' };
  expect(needsNickname(values, place)).toBe(true);
  expect(getSubmittedTraveler(values, place)).toMatchObject({
    ...son,
    id: null,
    nickname: 'Leo',
    frequentFlyerProgram: null,
    frequentFlyerNumber: null,
  });
  expect(getSubmittedTraveler({ ...values, save: false }, place)).toMatchObject({ nickname: null });
});

test('a guest who mends a name keeps the numbers', () => {
  const guest = { holder: new BookingTravelerSimplifiedModel({ ...father, nickname: null }) };
  const mended = getSubmittedTraveler({ ...father, firstName: 'Lois' }, guest);
  expect(mended).toMatchObject({ firstName: 'Lois', ktn: '12345678', frequentFlyerProgram: 'QV' });
});

test('whoever is typed in an empty form keeps the second name that the one before them has, too', () => {
  const ana = { firstName: 'Ana', middleName: 'María', dateOfBirth: '1990-03-01' };
  const eva = { firstName: 'Eva', middleName: 'María', dateOfBirth: '1992-05-01' };
  const holder = new BookingTravelerSimplifiedModel(ana);
  expect(getSubmittedTraveler(eva, { holder, isNew: true })).toMatchObject(eva);
});
