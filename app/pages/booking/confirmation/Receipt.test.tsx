import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { readPaidBooking } from '#/models/booking/paidBooking';
import type { SentOrder } from '#/models/purchases/order';
import { makeState } from '#/reducers/stateFixtures';

import { Receipt } from './Receipt';

const purchase = { pnr: 'ABCDEF', receivedAt: '2027-01-01T10:00:00.000Z', transformedWarnings: [] };

it.each([
  ['CreditCard', { cardType: 'VISA', maskedCcNumber: 'XXXXXXXXXXXX1111' }, '**** 1111'],
  ['UATP', { cardCode: 'UATP', maskedCardCode: 'XXXXXXXXXXXX0123' }, '**** 0123'],
])('names the card that has paid: %s', async (kind, payment, text) => {
  const booking = readPaidBooking({
    ...purchase,
    cart: {},
    paymentSummary: {
      _collection: [{ _meta: { class: `${kind}PaymentSummary` }, ...payment }],
    },
  })!;
  await renderPage(Receipt, { booking, status: { kind: 'paid' }, isPaidInShop: false });
  expect(screen.getByText(text)).toBeOnTheScreen();
});

it.each([
  ['in a shop, with its fee', true, '$1,035.00 MXN'],
  ['by card instead', false, '$1,000.00 MXN'],
])('shows the total of a trip that was paid %s', async (_, isPaidInShop, total) => {
  const booking = readPaidBooking({
    ...purchase,
    cart: {
      _meta: {
        total: {
          currency: { currencyCode: 'MXN', total: 1035, totalTax: 35, taxDetails: { PRO: 35 } },
        },
      },
    },
    paymentSummary: { _collection: [{ _meta: { class: 'RemotePaymentSummary' } }] },
  })!;
  await renderPage(Receipt, { booking, status: { kind: 'paid' }, isPaidInShop });
  expect(screen.getByText(total)).toBeOnTheScreen();
});

it.each([
  ['says what a fare lock has cost', { paymentAmount: { total: 290, currencyCode: 'MXN' } }, 1],
  ['does not call a fare lock free if its price is unknown', {}, 0],
])('%s', async (_, payment, count) => {
  const booking = readPaidBooking({
    ...purchase,
    cart: {},
    fareLockDateExpired: '2027-01-02T10:00:00.000Z',
    paymentSummary: {
      _collection: [{ _meta: { class: 'CreditCardPaymentSummary' }, ...payment }],
    },
  })!;
  const status = { kind: 'held', reason: 'fare-lock' } as const;
  await renderPage(Receipt, { booking, status, isPaidInShop: false });
  expect(screen.queryAllByText('Paid for the fare lock')).toHaveLength(count);
});

it('is sent to the person who has paid, not to the passenger', async () => {
  const traveler = { paxType: 'ADULT', email: 'passenger@example.com' };
  const booking = readPaidBooking({
    ...purchase,
    cart: { travelerInfo: { _collection: [traveler] } },
  })!;
  const order = { pnrCode: 'ABCDEF', payerEmail: 'payer@example.com' } as SentOrder;
  const props = { booking, status: { kind: 'paid' }, isPaidInShop: false } as const;
  await renderPage(Receipt, props, makeState({ orders: [order] }));
  expect(screen.getByDisplayValue('payer@example.com')).toBeOnTheScreen();
});
