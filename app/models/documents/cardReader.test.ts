import { createCardReader } from './cardReader';

const CARD = ['BANCO NORVANE', '4111 1111 1111 1111', 'VALIDA HASTA 09/27', 'SOFIA LUNA'];
const card = {
  cardNumber: '4111111111111111',
  expiryMonth: 9,
  expiryYear: 2027,
  cardholderName: 'SOFIA LUNA',
};

const read = (...images: string[][]) => images.map(createCardReader());

test('returns a card once two images have the same number', () => {
  const misread = CARD.map((line) => line.replace('1111 1111', '1117 1711'));
  const otherCard = CARD.map((line) => line.replace('4111', '4242').replaceAll('1111', '4242'));
  expect(read(CARD, misread, otherCard, CARD, CARD)).toEqual([null, null, null, null, card]);
});

test.each([
  ['with the number in four lines', ['SOFIA LUNA', '4111\n1111\n1111\n1111', '09/27']],
  ['with its expiry date next to the number', ['4111 1111 1111 1111 09/27', 'SOFIA LUNA']],
  [
    'with its expiry date between the lines of its number',
    ['4111\n1111\n1111\n09/27\n1111', 'SOFIA LUNA'],
  ],
  ['with a date from which it is valid', [...CARD.slice(0, 2), '09/22 09/27', 'SOFIA LUNA']],
  ['with its security code on the same side', [...CARD, '737', 'CVV 1234']],
])('reads a card %s', (_, lines) => {
  expect(read(lines, lines)[1]).toEqual(card);
});

test('combines the data of several images, and returns the number alone after six of them', () => {
  const [bank, number, expiry, name] = CARD as [string, string, string, string];
  expect(read([number, name], [number, expiry])[1]).toEqual(card);
  const withoutDetails = Array<string[]>(6).fill([bank, number]);
  const missingDetails = { expiryMonth: 0, expiryYear: 0, cardholderName: '' };
  expect(read(...withoutDetails).slice(-2)).toEqual([null, { ...card, ...missingDetails }]);
});

test.each([
  ['a wrong check digit', '4111 1111 1111 1112'],
  ['an unknown brand', '9999 9999 9999 9995'],
  ['more digits than a card', '4111 1111 1111 1111 4'],
])('ignores a number with %s', (_, number) => {
  expect(read(...Array<string[]>(7).fill([number, ...CARD.slice(2)]))).toEqual(Array(7).fill(null));
});
