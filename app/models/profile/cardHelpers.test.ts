import {
  filterDreamLinerAircrafts,
  formatApiExpDateToCardDate,
  formatCardExpDateToApidDate,
  getCardCode,
  getCardTypeImageKey,
  getPaymentMethodIconSource,
  isCreditCard,
} from './cardHelpers';
import { UserProfileCreditCardUIModel, UserProfileGiftCardUIModel } from './savedCards';
import { UserProfileCreditCardTransformer } from './savedCardTransformers';

test.each([
  ['03/27', '2027-03'],
  ['03-27', '2027-03'],
  ['0327', '2027-03'],
  ['2027-03', '2027-03'],
  ['12/68', '2068-12'],
  ['12/69', '1969-12'],
])('the expiry %s is sent as %s', (entered, sent) => {
  expect(formatCardExpDateToApidDate(entered)).toBe(sent);
  expect(formatApiExpDateToCardDate(sent)).toBe(`${sent.slice(5, 7)}/${sent.slice(2, 4)}`);
});

test('detects a brand by the first digits', () => {
  expect(['4', '343', '34', '9', ''].map(getCardTypeImageKey)).toEqual([
    'VISA',
    'AMEX',
    'MCO',
    'MCO',
    undefined,
  ]);
  expect(getPaymentMethodIconSource('4111 11')).not.toBeNull();
  expect(getPaymentMethodIconSource('6')).toBeNull();
  expect(['AMEX', 'UATP', undefined].map(getCardCode)).toEqual(['AX', 'CA', 'CA']);
});

test('distinguishes payment cards from gift cards', () => {
  const cards = [
    new UserProfileCreditCardUIModel({ cardType: 'UATP' }),
    new UserProfileCreditCardUIModel({ cardType: 'DISCOVER' }),
    new UserProfileCreditCardUIModel(),
    new UserProfileGiftCardUIModel(),
  ];
  expect(cards.map(isCreditCard)).toEqual([true, true, true, false]);
});

test('finds the Dreamliners among aircraft types', () => {
  expect(filterDreamLinerAircrafts('738 \u2022 783 \u2022 89S')).toEqual(['Dreamliner']);
  expect(filterDreamLinerAircrafts('738 \u2022 789')).toEqual([]);
});

test('an updated card is sent without its masked number', () => {
  const card = new UserProfileCreditCardUIModel({
    maskedCreditCard: '****1111',
    expiryDate: '03/27',
  });
  expect(UserProfileCreditCardTransformer.toAPIModel(card)).toMatchObject({
    maskedCreditCard: '****1111',
    expiryDate: '2027-03',
  });
  expect(UserProfileCreditCardTransformer.toUpdateAPIModel(card)).not.toHaveProperty(
    'maskedCreditCard',
  );
});
