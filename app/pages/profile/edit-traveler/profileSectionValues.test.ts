import type { PersonValues } from '#/models/person/PersonValues';
import { UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';

import { isExpiryWarning } from '../shared/travelerValidation';
import { validateProfileSection } from './profileSectionValues';

const phone = { country: 'MX', number: '5512345678' };
const contact = { firstName: 'Luis', lastName: 'Rivera' };
const emptyPassenger = new UserProfilePassengerUIModel();

test.each<[string, PersonValues, keyof PersonValues, UserProfilePassengerUIModel, boolean]>([
  ['who has no phone is asked for one', {}, 'phone', emptyPassenger, true],
  [
    'the only phone can go',
    {},
    'phone',
    new UserProfilePassengerUIModel({ contactDetails: [phone] }),
    false,
  ],
  ['whom to call is asked', {}, 'emergencyContactLastName', emptyPassenger, true],
  [
    'whom to call can be emptied as a whole',
    { emergencyContactFirstName: '', emergencyContactCountry: 'MX' },
    'emergencyContactLastName',
    new UserProfilePassengerUIModel({ emergencyContact: contact }),
    false,
  ],
  [
    'whom to call is never kept by half',
    { emergencyContactFirstName: 'Luis' },
    'emergencyContactLastName',
    new UserProfilePassengerUIModel({ emergencyContact: contact }),
    true,
  ],
  ['two travellers have two nicknames', { nickname: 'Leo' }, 'nickname', emptyPassenger, true],
  [
    'a passport that has ended has a number all the same',
    { passportNumber: 'G1234567', passportExpiry: '2020-01-01' },
    'passportNumber',
    emptyPassenger,
    false,
  ],
  [
    'a date has to be real',
    { passportNumber: 'G1234567', passportExpiry: '31/02/2031' },
    'passportExpiry',
    emptyPassenger,
    true,
  ],
  [
    'a passport that has ended is saved',
    { passportExpiry: '2020-01-01' },
    'passportExpiry',
    emptyPassenger,
    false,
  ],
])('%s', (_case, values, field, person, isRefused) => {
  const errors = validateProfileSection(values, {
    person,
    isMember: false,
    nicknames: ['Leo'],
  });
  expect(Boolean(errors[field]) && !isExpiryWarning(errors[field])).toBe(isRefused);
});

test.each([
  ['the only phone of a member stays', [phone], true],
  ['one of two can go', [phone, phone], false],
])('%s', (_case, contactDetails, isRefused) => {
  const person = new UserProfilePassengerUIModel({ contactDetails });
  expect(Boolean(validateProfileSection({}, { person, isMember: true, nicknames: [] }).phone)).toBe(
    isRefused,
  );
});
