import { UserProfileEditAccountRequestTransformer } from './UserProfileEditAccountRequestTransformer';
import { UserProfileEditAccountUIModel } from './UserProfileEditAccountUIModel';
import { UserProfilePassengerTransformer } from './UserProfilePassengerTransformer';
import { UserProfilePassengerUIModel } from './UserProfilePassengerUIModel';

const passport = {
  passportNumber: 'G1',
  passportExpiry: '2030-01-01',
  passportIssuer: 'MX',
  passportNationality: 'MX',
};
const secondPassport = {
  passportNumber2: 'G2',
  passportExpiry2: '2031-01-01',
  passportIssuer2: 'ES',
  passportNationality2: 'ES',
};
const visa = {
  visaNumber: 'K1',
  visaExpirationDate: '2030-01-01',
  visaEmisionCountry: 'US',
  visaResidenceCountry: 'US',
};
const blank = new UserProfilePassengerUIModel();

const save = (values: object) =>
  new UserProfilePassengerUIModel(blank.getTransformedDataFromForm(values));
const edit = (values: object, member = blank) =>
  new UserProfileEditAccountUIModel(
    member.getEditAccountTransformedData(
      values,
      member.contactDetails,
      member.passports,
      member.visas,
    ),
  );

test('a saved traveller keeps whole documents, the only one as the main one', () => {
  const numbers = (values: object) =>
    save(values)
      .getPassports()
      .map(({ number, primary }) => [number, primary]);
  expect(numbers(passport)).toEqual([['G1', true]]);
  expect(numbers({ ...passport, ...secondPassport, passportPrimary2: true })).toEqual([
    ['G1', false],
    ['G2', true],
  ]);
  expect(numbers({ ...passport, passportNationality: '', ...secondPassport })).toEqual([
    ['G2', false],
  ]);
});

test('a traveller is sent without what is empty', () => {
  const phone = { isoCode: 'MX', phoneNumber: '5512345678' };
  const traveler = save({ firstName: 'Ana', phone, emergencyContactFirstName: 'Eva', ...visa });
  const request = UserProfilePassengerTransformer.toAPIModel(
    traveler,
    'UserProfileAddTravelerRequest',
  );
  expect(request.traveler).toMatchObject({
    id: 0,
    lastName: '',
    action: null,
    contactDetails: { _collection: [{ country: 'MX', number: '5512345678', type: 'home' }] },
    visas: {
      _collection: [
        {
          destinationCountry: 'US',
          residenceCountry: 'US',
          emisionDate: '2022-12-12',
          typeVisa: 'Visa de Turista',
          primary: true,
        },
      ],
    },
  });
  expect(request.traveler).not.toHaveProperty('passports');
  expect(request.traveler).not.toHaveProperty('emergencyContact');
});

test('an edit of both passports keeps both, and what the form does not hold', () => {
  const member = new UserProfilePassengerUIModel({
    passports: [{ number: 'OLD', countryOfResidence: 'MX' }],
    visas: [{ visaNumber: 'K0', emisionDate: '2020-03-18', typeVisa: 'B1' }],
    contactDetails: [{ number: '1' }, { number: '2' }],
  });
  const contactPhoneNumber = { isoCode: 'MX', phoneNumber: '3' };
  const edited = edit({ ...passport, ...secondPassport, ...visa, contactPhoneNumber }, member);
  expect(
    edited.passports?.items.map(({ number, countryOfResidence }) => [number, countryOfResidence]),
  ).toEqual([
    ['G1', 'MX'],
    ['G2', ''],
  ]);
  expect(edited.visas?.items[0]).toMatchObject({
    visaNumber: 'K1',
    emisionDate: '2020-03-18',
    typeVisa: 'B1',
  });
  expect(edited.contactDetails?.items.map(({ number }) => number)).toEqual(['3', '2']);
  expect(member.passports.items[0].number).toBe('OLD');
});

test('an edit sends null for what the form leaves empty, and defaults for what nobody asked', () => {
  expect(
    UserProfileEditAccountRequestTransformer.toAPIModel(edit({ firstName: 'Ana' })),
  ).toMatchObject({
    firstName: 'Ana',
    lastName: null,
    contactDetails: null,
    emergencyContact: null,
    passports: null,
    defaultDestinationAddress: null,
    preferences: {
      _meta: { class: 'UserProfilePreferences' },
      favoriteMeal: '',
      wheelchair: false,
    },
  });
  const untouched = UserProfileEditAccountRequestTransformer.toAPIModel(
    new UserProfileEditAccountUIModel({}),
  );
  expect(untouched).toMatchObject({
    lastName: '',
    passports: { _collection: [] },
    emergencyContact: { firstName: '', phone: { country: '', number: '', type: '' } },
  });
});
