import { setClock } from '#/platform/clock';
import { getPaxType, formatName, toTitleCase } from './modelUtils';
import { loadPhoneNumberLibrary, toPhoneFormValue, transformPhoneData } from './transformPhoneData';

afterEach(() => setClock());

it.each([
  ['2025-01-02', 'INFANT'],
  ['2025-01-01', 'CHILD'],
  ['2015-01-02', 'CHILD'],
  ['2015-01-01', 'ADULT'],
  [undefined, 'ADULT'],
  ['nonsense', 'ADULT'],
])('treats a person born on %s as %s', (dateOfBirth, paxType) => {
  setClock('2027-01-01T12:00:00');
  expect(getPaxType(dateOfBirth)).toBe(paxType);
});

it.each([
  ['MARIA  JOSE', 'Maria  Jose'],
  ['ÁNGEL ÓSCAR', 'Ángel Óscar'],
  ["O'NEIL PÉREZ-LÓPEZ (anna)", "O'Neil Pérez-López (Anna)"],
  ['', ''],
])('converts %s to title case: %s', (text, title) => expect(toTitleCase(text)).toBe(title));

it.each([
  ['ORTEGA DE LA CRUZ', 'Ortega De La Cruz'],
  ['Ortega de la Cruz', 'Ortega de la Cruz'],
  [undefined, ''],
])('formats the name %s as %s', (name, expected) => expect(formatName(name)).toBe(expected));

it('parses a saved phone number to the same number again', async () => {
  await loadPhoneNumberLibrary();
  const phone = transformPhoneData({ phoneNumber: '55 1234 5678', isoCode: 'MX' }, 'mobile');
  expect(phone).toEqual({ country: 'MX', number: 525512345678, type: 'mobile' });
  const saved = { phoneNumber: String(phone.number), isoCode: 'MX' };
  expect(transformPhoneData(saved, 'mobile')).toEqual(phone);
  const formValue = toPhoneFormValue(phone);
  expect(formValue).toEqual({ phoneNumber: '5512345678', isoCode: 'MX' });
  expect(transformPhoneData(formValue, 'mobile')).toEqual(phone);
  expect(transformPhoneData({ phoneNumber: 'x', isoCode: 'MX' }).number).toBe('');
});
