import { formatPhoneToSave, formatTravelerPhone } from './travelerPhones';
import { loadPhoneNumberLibrary, toPhoneFormValue, transformPhoneData } from './transformPhoneData';

const countries = [
  { code: '52', name: 'México', value: 'MX' },
  { code: '502', name: 'Guatemala', value: 'GT' },
  { code: '53', name: 'Cuba', value: 'CU' },
  { code: '44', name: 'Reino Unido', value: 'GB' },
  { code: '39', name: 'Italia', value: 'IT' },
  { code: '55', name: 'Brasil', value: 'BR' },
  { code: '49', name: 'Alemania', value: 'DE' },
];

beforeAll(loadPhoneNumberLibrary);

test.each([
  ['MX', '5512345678', '525512345678'],
  ['GT', '23456789', '50223456789'],
  ['CU', '52345678', '5352345678'],
  ['BR', '55991234567', '5555991234567'],
  ['DE', '49211234567', '4949211234567'],
])('a number of %s comes back from the airline as it was typed', (isoCode, typed, stored) => {
  const saved = formatPhoneToSave({ isoCode, phoneNumber: typed }, countries);
  expect(saved).toEqual({ isoCode, phoneNumber: stored });
  const phones = [{ country: isoCode, number: stored }];
  expect(formatTravelerPhone(phones, countries)).toEqual({ isoCode, phoneNumber: typed });
});

test.each([
  ['GT', '23456789'],
  ['GT', '12345678'],
  ['MX', '5512345678'],
  ['DE', '49211234567'],
  ['DE', '15112345678'],
  ['BR', '55991234567'],
])('a contact in %s keeps the number %s, however often it is saved', (isoCode, phoneNumber) => {
  const typed = { isoCode, phoneNumber };
  const shown = toPhoneFormValue(transformPhoneData(typed, 'mobile', true));
  expect(shown).toEqual(typed);
  expect(toPhoneFormValue(transformPhoneData(shown, 'mobile', true))).toEqual(typed);
});

test.each([
  ['GB', '07911 123456', '447911123456'],
  ['IT', '06 698 12345', '390669812345'],
])('a number of %s that is written as at home, %s, can be called from anywhere', (...phone) => {
  const [isoCode, phoneNumber, called] = phone;
  expect(formatPhoneToSave({ isoCode, phoneNumber }, countries)?.phoneNumber).toBe(called);
});

test('a record that names the country by its dial code is understood, an unknown one is Mexican', () => {
  const phones = [{ country: '52', number: '525512345678' }];
  expect(formatTravelerPhone(phones, countries)).toEqual({
    isoCode: 'MX',
    phoneNumber: '5512345678',
  });
  expect(formatPhoneToSave({ isoCode: '999', phoneNumber: '1234567' }, countries)).toEqual({
    isoCode: 'MX',
    phoneNumber: '9991234567',
  });
});
