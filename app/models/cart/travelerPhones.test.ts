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
])(
  'a phone number in %s is shown as it was entered after the API has saved it',
  (isoCode, entered, stored) => {
    const saved = formatPhoneToSave({ isoCode, phoneNumber: entered }, countries);
    expect(saved).toEqual({ isoCode, phoneNumber: stored });
    const phones = [{ country: isoCode, number: stored }];
    expect(formatTravelerPhone(phones, countries)).toEqual({ isoCode, phoneNumber: entered });
  },
);

test.each([
  ['GT', '23456789'],
  ['GT', '12345678'],
  ['MX', '5512345678'],
  ['DE', '49211234567'],
  ['DE', '15112345678'],
  ['BR', '55991234567'],
])('a contact in %s keeps the number %s when it is saved again', (isoCode, phoneNumber) => {
  const entered = { isoCode, phoneNumber };
  const formValue = toPhoneFormValue(transformPhoneData(entered, 'mobile', true));
  expect(formValue).toEqual(entered);
  expect(toPhoneFormValue(transformPhoneData(formValue, 'mobile', true))).toEqual(entered);
});

test.each([
  ['GB', '07911 123456', '447911123456'],
  ['IT', '06 698 12345', '390669812345'],
])(
  'a phone number in %s, entered in its domestic form %s, is saved with the calling code',
  (...phone) => {
    const [isoCode, phoneNumber, expected] = phone;
    expect(formatPhoneToSave({ isoCode, phoneNumber }, countries)?.phoneNumber).toBe(expected);
  },
);

test('a calling code is accepted as the country, and an unknown one counts as Mexico', () => {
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
