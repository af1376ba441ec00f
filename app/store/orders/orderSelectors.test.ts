import type { SentOrder } from '#/reducers/orders';
import { makeState } from '#/reducers/stateForTest';
import type { RootState } from '#/store/asyncActions';

import { getUnsettledOrders } from './orderSelectors';

test('after a restart the confirmation of the last booking is read, whichever earlier one nobody has closed', () => {
  const order = (pnrCode: string, isOvertaken: boolean) => {
    const known = { flow: 'BOOKING', state: 'paid', isTold: false, isSettled: true } as const;
    return { ...known, pnrCode, isOvertaken } as SentOrder;
  };
  const orders = [order('FIRST1', true), order('LATER2', false)];
  const codesWith = (pnr: string) => {
    const booking = { purchaseOrder: { pnr } } as RootState['booking'];
    return getUnsettledOrders(makeState({ orders, booking })).map(({ pnrCode }) => pnrCode);
  };
  expect(codesWith('FIRST1')).toEqual(['LATER2']);
  expect(codesWith('LATER2')).toEqual([]);
});
