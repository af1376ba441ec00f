import { screen } from '@testing-library/react-native';

import { openPage } from '#/components/page/pageForTest';
import { readPaidBooking } from '#/models/booking/paidBooking';

import { Receipt } from './Receipt';

it.each([
  [{ cardType: 'VISA', maskedCcNumber: 'XXXXXXXXXXXX1111' }, '•••• 1111'],
  [{ cardCode: 'UATP', maskedCardCode: 'XXXXXXXXXXXX0123' }, '•••• 0123'],
])('names the card that has paid: %j', async (payment, text) => {
  const booking = readPaidBooking({
    pnr: 'ABCDEF',
    cart: {},
    paymentSummary: { _collection: [payment] },
    transformedWarnings: [],
  })!;
  await openPage(Receipt, { booking, status: { kind: 'paid' } });
  expect(screen.getByText(text)).toBeOnTheScreen();
});
