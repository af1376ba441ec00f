import { parsePhoneRows } from './parsePhoneRows';

test.each([
  ['México|+52 55 1/ +52 55 2 ', [{ country: 'México', numbers: ['+52 55 1', '+52 55 2'] }]],
  ['Chile : +56 2|||', [{ country: 'Chile', numbers: ['+56 2'] }]],
  ['Perú|tel:511|extra||| Venezuela |+58 2', [{ country: 'Perú', numbers: ['tel:511'] }]],
  ['Nowhere|||', []],
])('parses the phone numbers of %s', (text, rows) => {
  expect(parsePhoneRows(text)).toEqual(rows);
});
