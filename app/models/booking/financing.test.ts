import type { BookingFormsOfPayment } from './bookingFormsOfPayment';
import { getBanks, getInstallments } from './financing';

const plans = (...months: number[]) => months.map((numberOfMonths) => ({ numberOfMonths }));

const forms: BookingFormsOfPayment = {
  cybersourceOrgId: null,
  collection: [
    { type: 'card', cardType: 'VISA', bankName: 'Alameda', installments: plans(3, 6) },
    { type: 'card', cardType: 'VISA', bankName: 'Brisa', installments: plans(12) },
    { type: 'card', cardType: 'VISA', bankName: 'Alameda', installments: plans(9) },
    { type: 'card', cardType: 'AMEX', bankName: null, installments: plans(18) },
    { type: 'card', cardType: 'UATP', bankName: 'Brisa', installments: plans(24) },
  ],
};

test.each([
  ['a card type whose banks have plans', 'VISA', undefined, ['Alameda', 'Brisa'], [1]],
  ['a card with a selected bank', 'VISA', 'Alameda', ['Alameda', 'Brisa'], [1, 3, 6, 9]],
  ['a card type that has plans without a bank', 'AMEX', undefined, [], [1, 18]],
  ['a gift card', 'UATP', 'Brisa', [], [1]],
  ['a card type without plans', 'MASTER', undefined, [], [1]],
])('returns the banks and installments for %s', (_case, cardType, bank, banks, months) => {
  expect(getBanks(forms, cardType)).toEqual(banks);
  const offered = getInstallments(forms, cardType, bank);
  expect(offered.map(({ numberOfMonths }) => numberOfMonths)).toEqual(months);
});
