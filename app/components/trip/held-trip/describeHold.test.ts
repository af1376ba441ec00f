import { describeHold } from './describeHold';

const held = {
  pnrStatus: 'ON_HOLD',
  manageStatus: 'OPEN',
  hoursLeft: 5,
  isMember: true,
} as const;
const locked = { ...held, pnrStatus: 'ON_HOLD_FARELOCK' };

test.each([
  ['a held trip', held, 'pay', 'NATIVE_MY_TRIPS_ON_HOLD_AVAILABLE_TITLE'],
  ['the last hour', { ...held, hoursLeft: 1 }, 'pay', 'NATIVE_HOME_PNR_ONHOLD_DTE_TITLE'],
  ['unknown hours', { ...held, hoursLeft: null }, 'pay', 'NATIVE_HOME_PNR_ONHOLD_DTE_TITLE'],
  ['no time left', { ...held, hoursLeft: -2 }, 'book', 'NATIVE_HOME_PNR_ONHOLD_EXPIRED_TITLE'],
  [
    'an open check-in',
    { ...held, manageStatus: 'CLOSED' },
    'call',
    'NATIVE_HOME_PNR_ONHOLD_CHECKIN_TITLE',
  ],
  ['a fare lock', locked, 'pay', 'NATIVE_HOME_FL_ACTIVE_TITLE'],
  ['its last hour', { ...locked, hoursLeft: 0 }, 'pay', 'NATIVE_HOME_FL_ACTIVE_TITLE2'],
  ['its end', { ...locked, hoursLeft: -1 }, 'book', 'NATIVE_HOME_FL_EXPIRED_TITLE'],
  ['a guest', { ...locked, isMember: false }, 'pay', 'NATIVE_HOME_PNR_OH_NLU_MYB_TITLE'],
  [
    'a guest without time',
    { ...held, isMember: false, hoursLeft: -1 },
    'book',
    'NATIVE_HOME_PNR_ONHOLD_EXPIRED_TITLE',
  ],
] as const)('%s has its offer', (_case, trip, action, title) => {
  expect(describeHold(trip)).toMatchObject({ action, title });
});
