import type { PersonValues } from '#/models/person/PersonValues';
import { UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';

import { isExpiryWarning } from '../shared/travelerValidation';
import { validateProfileSection } from './profileSectionValues';

const phone = { country: 'MX', number: '5512345678' };
const contact = { firstName: 'Luis', lastName: 'Rivera' };
const emptyPassenger = new UserProfilePassengerUIModel();

test.each<[string, PersonValues, keyof PersonValues, UserProfilePassengerUIModel, boolean]>([
  ['a traveler without a phone must enter one', {}, 'phone', emptyPassenger, true],
  [
    'the only phone of a traveler can be removed',
    {},
    'phone',
    new UserProfilePassengerUIModel({ contactDetails: [phone] }),
    false,
  ],
  ['an emergency contact is required', {}, 'emergencyContactLastName', emptyPassenger, true],
  [
    'the emergency contact can be removed as a whole',
    { emergencyContactFirstName: '', emergencyContactCountry: 'MX' },
    'emergencyContactLastName',
    new UserProfilePassengerUIModel({ emergencyContact: contact }),
    false,
  ],
  [
    'a saved emergency contact without a first name can be removed, too',
    { emergencyContactFirstName: '', emergencyContactCountry: 'MX' },
    'emergencyContactFirstName',
    new UserProfilePassengerUIModel({ emergencyContact: { lastName: 'Rivera' } }),
    false,
  ],
  [
    'an incomplete emergency contact is rejected',
    { emergencyContactFirstName: 'Luis' },
    'emergencyContactLastName',
    new UserProfilePassengerUIModel({ emergencyContact: contact }),
    true,
  ],
  [
    'two travelers cannot have the same nickname',
    { nickname: 'Leo' },
    'nickname',
    emptyPassenger,
    true,
  ],
  [
    'the number of an expired passport is valid',
    { passportNumber: 'G1234567', passportExpiry: '2020-01-01' },
    'passportNumber',
    emptyPassenger,
    false,
  ],
  [
    'an impossible date is rejected',
    { passportNumber: 'G1234567', passportExpiry: '31/02/2031' },
    'passportExpiry',
    emptyPassenger,
    true,
  ],
  [
    'an expired passport can be saved',
    { passportExpiry: '2020-01-01' },
    'passportExpiry',
    emptyPassenger,
    false,
  ],
])('%s', (_case, values, field, person, isRejected) => {
  const errors = validateProfileSection(values, {
    person,
    isMember: false,
    nicknames: ['Leo'],
  });
  expect(Boolean(errors[field]) && !isExpiryWarning(errors[field])).toBe(isRejected);
});

test.each([
  ['a member cannot remove the only phone', [phone], true],
  ['a member can remove one of two phones', [phone, phone], false],
])('%s', (_case, contactDetails, isRejected) => {
  const person = new UserProfilePassengerUIModel({ contactDetails });
  expect(Boolean(validateProfileSection({}, { person, isMember: true, nicknames: [] }).phone)).toBe(
    isRejected,
  );
});
