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
])('takes a person born %s for %s', (born, kind) => {
  setClock('2027-01-01T12:00:00');
  expect(getPaxType(born)).toBe(kind);
});

it.each([
  ['MARIA  JOSE', 'Maria  Jose'],
  ['ÁNGEL ÓSCAR', 'Ángel Óscar'],
  ["O'NEIL PÉREZ-LÓPEZ (anna)", "O'Neil Pérez-López (Anna)"],
  ['', ''],
])('writes %s as %s', (text, title) => expect(toTitleCase(text)).toBe(title));

it.each([
  ['ORTEGA DE LA CRUZ', 'Ortega De La Cruz'],
  ['Ortega de la Cruz', 'Ortega de la Cruz'],
  [undefined, ''],
])('spells the name %s as %s', (name, spelt) => expect(formatName(name)).toBe(spelt));

it('reads a phone number the same when it is read again', async () => {
  await loadPhoneNumberLibrary();
  const phone = transformPhoneData({ phoneNumber: '55 1234 5678', isoCode: 'MX' }, 'mobile');
  expect(phone).toEqual({ country: 'MX', number: 525512345678, type: 'mobile' });
  const again = { phoneNumber: String(phone.number), isoCode: 'MX' };
  expect(transformPhoneData(again, 'mobile')).toEqual(phone);
  const shown = toPhoneFormValue(phone);
  expect(shown).toEqual({ phoneNumber: '5512345678', isoCode: 'MX' });
  expect(transformPhoneData(shown, 'mobile')).toEqual(phone);
  expect(transformPhoneData({ phoneNumber: 'x', isoCode: 'MX' }).number).toBe('');
});
