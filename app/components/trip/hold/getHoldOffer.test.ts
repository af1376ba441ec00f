import { getHoldOffer } from './getHoldOffer';

const hold = { kind: 'held', hoursLeft: 5 } as const;
const fareLock = { ...hold, reason: 'fare-lock' } as const;

test.each([
  ['a hold', hold, 'pay', 'NATIVE_MY_TRIPS_ON_HOLD_AVAILABLE_TITLE'],
  ['the last hour of a hold', { ...hold, hoursLeft: 1 }, 'pay', 'NATIVE_HOME_PNR_ONHOLD_DTE_TITLE'],
  ['a hold without a deadline', { kind: 'held' }, 'pay', 'NATIVE_HOME_PNR_ONHOLD_DTE_TITLE'],
  ['an expired hold', { kind: 'expired' }, 'book', 'NATIVE_HOME_PNR_ONHOLD_EXPIRED_TITLE'],
  [
    'a hold past its deadline that may be paid',
    { kind: 'overdue' },
    undefined,
    'NATIVE_HOME_PNR_ONHOLD_EXPIRED_TITLE',
  ],
  ['a fare lock', fareLock, 'pay', 'NATIVE_HOME_FL_ACTIVE_TITLE'],
  [
    'the last hour of a fare lock',
    { ...fareLock, hoursLeft: 0 },
    'pay',
    'NATIVE_HOME_FL_ACTIVE_TITLE2',
  ],
  [
    'an expired fare lock',
    { kind: 'expired', reason: 'fare-lock' },
    'book',
    'NATIVE_HOME_FL_EXPIRED_TITLE',
  ],
  [
    'an expired hold that may have been paid for in a shop',
    { kind: 'expired', reason: 'cash' },
    'book',
    'NATIVE_HOME_PNR_ONHOLD_EXPIRED_TITLE',
  ],
  ['a pending payment', { kind: 'being-paid' }, undefined, 'NATIVE_HOME_ORDER_OPEN_TITLE'],
  [
    'a payment with an unknown result',
    { kind: 'unresolved' },
    undefined,
    'NATIVE_MYB_MODAL_INVALID_CUPON_STATUS_TITLE_APP',
  ],
  ['a canceled booking', { kind: 'cancelled' }, 'book', 'NATIVE_HOME_PNR_ONHOLD_CANCELED_TITLE'],
] as const)('%s has the right title and action', (_case, status, action, title) => {
  expect(getHoldOffer(status)).toMatchObject({ title });
  expect(getHoldOffer(status).action).toBe(action);
});

test('in the last hour of a fare lock, a member sees when it ends', () => {
  const { text } = getHoldOffer({ ...fareLock, hoursLeft: 0, until: Date.now() });
  expect(text).toBe('NATIVE_HOME_PNR_ONHOLD_DTE_UNTIL');
});

test('the title for a guest does not contain the remaining hours', () => {
  expect(getHoldOffer(fareLock, { isMember: false }).title).toBe(
    'NATIVE_HOME_PNR_OH_NLU_MYB_TITLE',
  );
});
