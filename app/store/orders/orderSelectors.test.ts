import type { BookingPurchase } from '#/models/booking/PurchaseOrderTransformer';
import type { SentOrder } from '#/reducers/orders';
import { makeState } from '#/reducers/stateForTest';

import { getUnsettledOrders } from './orderSelectors';

test('after a restart the confirmation of each booking that nobody has closed is read', () => {
  const known = { flow: 'BOOKING', state: 'paid', isTold: false, isSettled: true } as const;
  const orders = ['FIRST1', 'LATER2'].map((pnrCode) => ({ ...known, pnrCode }) as SentOrder);
  const codesWith = (...codes: string[]) => {
    const purchases = Object.fromEntries(codes.map((pnr) => [pnr, { pnr } as BookingPurchase]));
    return getUnsettledOrders(makeState({ orders, purchases })).map(({ pnrCode }) => pnrCode);
  };
  expect(codesWith()).toEqual(['FIRST1', 'LATER2']);
  expect(codesWith('LATER2')).toEqual(['FIRST1']);
});
