import { createCardReader } from './cardReader';

const CARD = ['BANCO NORVANE', '4111 1111 1111 1111', 'VALIDA HASTA 09/27', 'SOFIA LUNA'];
const card = {
  cardNumber: '4111111111111111',
  expiryMonth: 9,
  expiryYear: 2027,
  cardholderName: 'SOFIA LUNA',
};

/** What is answered after each of these pictures. */
const read = (...pictures: string[][]) => pictures.map(createCardReader());

test('reads a card once two pictures agree on its number', () => {
  const misread = CARD.map((line) => line.replace('1111 1111', '1117 1711'));
  const other = CARD.map((line) => line.replace('4111', '4242').replaceAll('1111', '4242'));
  expect(read(CARD, misread, other, CARD, CARD)).toEqual([null, null, null, null, card]);
});

test.each([
  ['with the number in four lines', ['SOFIA LUNA', '4111\n1111\n1111\n1111', '09/27']],
  ['with its expiry beside the number', ['4111 1111 1111 1111 09/27', 'SOFIA LUNA']],
  ['with its expiry beside one of four lines', ['4111\n1111\n1111\n09/27\n1111', 'SOFIA LUNA']],
  ['that tells since when it is valid', [...CARD.slice(0, 2), '09/22 09/27', 'SOFIA LUNA']],
  ['with its security code beside the rest', [...CARD, '737', 'CVV 1234']],
])('reads a card %s', (_, lines) => {
  expect(read(lines, lines)[1]).toEqual(card);
});

test('takes what one picture lacks from another, and in the end does without', () => {
  const [bank, number, expiry, name] = CARD as [string, string, string, string];
  expect(read([number, name], [number, expiry])[1]).toEqual(card);
  const bare = Array<string[]>(6).fill([bank, number]);
  const nothing = { expiryMonth: 0, expiryYear: 0, cardholderName: '' };
  expect(read(...bare).slice(-2)).toEqual([null, { ...card, ...nothing }]);
});

test.each([
  ['a wrong check digit', '4111 1111 1111 1112'],
  ['no brand that pays', '9999 9999 9999 9995'],
  ['more digits than a card', '4111 1111 1111 1111 4'],
])('takes no number with %s', (_, number) => {
  expect(read(...Array<string[]>(7).fill([number, ...CARD.slice(2)]))).toEqual(Array(7).fill(null));
});
