import { UserProfileEditAccountRequestTransformer } from './UserProfileEditAccountRequestTransformer';
import {
  type AccountEditRecord,
  UserProfileEditAccountUIModel,
} from './UserProfileEditAccountUIModel';
import { UserProfilePassengerTransformer } from './UserProfilePassengerTransformer';
import { UserProfilePassengerUIModel } from './UserProfilePassengerUIModel';

test('a traveler is sent with all fields, including empty ones', () => {
  const traveler = new UserProfilePassengerUIModel({
    firstName: 'Ana',
    contactDetails: [{ country: 'MX', number: '5512345678', type: 'home' }],
    emergencyContact: { firstName: 'Eva' },
  });
  const request = UserProfilePassengerTransformer.toAPIModel(
    traveler,
    'UserProfileAddTravelerRequest',
  );
  expect(request.traveler).toMatchObject({
    firstName: 'Ana',
    lastName: '',
    contactDetails: { _collection: [{ country: 'MX', number: '5512345678', type: 'home' }] },
  });
  expect(request.traveler).toMatchObject({
    passports: { _collection: [] },
    emergencyContact: { firstName: 'Eva', lastName: '' },
  });
});

test('an edit sends null for unchanged data, and defaults for missing data', () => {
  const send = (edit: AccountEditRecord) =>
    UserProfileEditAccountRequestTransformer.toAPIModel(new UserProfileEditAccountUIModel(edit));
  expect(send({ lastName: null, passports: null, emergencyContact: null })).toMatchObject({
    lastName: null,
    passports: null,
    emergencyContact: null,
  });
  expect(send({})).toMatchObject({
    lastName: '',
    passports: { _collection: [] },
    emergencyContact: { firstName: '', phone: { country: '', number: '', type: '' } },
  });
});
