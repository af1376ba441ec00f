import { getHoldOffer } from './getHoldOffer';

const held = { kind: 'held', hoursLeft: 5 } as const;
const locked = { ...held, reason: 'fare-lock' } as const;

test.each([
  ['a held trip', held, 'pay', 'NATIVE_MY_TRIPS_ON_HOLD_AVAILABLE_TITLE'],
  ['the last hour', { ...held, hoursLeft: 1 }, 'pay', 'NATIVE_HOME_PNR_ONHOLD_DTE_TITLE'],
  ['unknown hours', { kind: 'held' }, 'pay', 'NATIVE_HOME_PNR_ONHOLD_DTE_TITLE'],
  ['no time left', { kind: 'lapsed' }, 'book', 'NATIVE_HOME_PNR_ONHOLD_EXPIRED_TITLE'],
  ['a time that is over', { kind: 'overdue' }, undefined, 'NATIVE_HOME_PNR_ONHOLD_EXPIRED_TITLE'],
  ['a fare lock', locked, 'pay', 'NATIVE_HOME_FL_ACTIVE_TITLE'],
  ['its last hour', { ...locked, hoursLeft: 0 }, 'pay', 'NATIVE_HOME_FL_ACTIVE_TITLE2'],
  ['its end', { kind: 'lapsed', reason: 'fare-lock' }, 'book', 'NATIVE_HOME_FL_EXPIRED_TITLE'],
  ['a payment under way', { kind: 'being-paid' }, undefined, 'NATIVE_HOME_ORDER_OPEN_TITLE'],
  [
    'a payment of which nobody has told',
    { kind: 'unresolved' },
    undefined,
    'NATIVE_MYB_MODAL_INVALID_CUPON_STATUS_TITLE_APP',
  ],
  ['a cancelled flight', { kind: 'cancelled' }, 'book', 'NATIVE_HOME_PNR_ONHOLD_CANCELED_TITLE'],
] as const)('%s has its offer', (_case, status, action, title) => {
  expect(getHoldOffer(status)).toMatchObject({ title });
  expect(getHoldOffer(status).action).toBe(action);
});

test('a member reads until when a fare is locked in its last hour', () => {
  const { text } = getHoldOffer({ ...locked, hoursLeft: 0, until: Date.now() });
  expect(text).toBe('NATIVE_HOME_PNR_ONHOLD_DTE_UNTIL');
});

test('a guest is told of the hours beside the words', () => {
  expect(getHoldOffer(locked, false).title).toBe('NATIVE_HOME_PNR_OH_NLU_MYB_TITLE');
});
