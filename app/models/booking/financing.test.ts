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
  ['a card whose banks have plans', 'VISA', undefined, ['Alameda', 'Brisa'], [1]],
  ['the plans of its bank alone', 'VISA', 'Alameda', ['Alameda', 'Brisa'], [1, 3, 6, 9]],
  ['a brand with plans of its own', 'AMEX', undefined, [], [1, 18]],
  ['a gift card', 'UATP', 'Brisa', [], [1]],
  ['a card that nobody finances', 'MASTER', undefined, [], [1]],
])('offers to pay by the month: %s', (_case, cardType, bank, banks, months) => {
  expect(getBanks(forms, cardType)).toEqual(banks);
  const offered = getInstallments(forms, cardType, bank);
  expect(offered.map(({ numberOfMonths }) => numberOfMonths)).toEqual(months);
});
