import { makeLegIn, makeTrip } from '#/models/trips/fixtures';

import { getLegActions } from './getLegActions';

type Leg = NonNullable<Parameters<typeof makeLegIn>[1]>;

const ana = { firstName: 'Ana', lastName: 'Rivera' };

/**
 * Returns the main action, with "no" before its name if it is disabled, and the other enabled
 * actions.
 */
const getEnabledActions = (
  hours: number,
  leg: Leg,
  { isCheckedIn = false, hasStoredPasses = false, updatedTime = '' } = {},
) => {
  const model = makeLegIn(hours, leg);
  const travelers = [{ ...ana, checkinStatus: isCheckedIn }];
  const pnr = makeTrip({ legs: [model], travelers, updatedTime });
  const [main, ...others] = getLegActions({ pnr, leg: model, hasStoredPasses });
  const enabled = others.filter(({ isDisabled }) => !isDisabled).map(({ name }) => name);
  return [main!.isDisabled ? `no ${main!.name}` : main!.name, ...enabled];
};

const beforeCheckIn = { checkinStatus: 'CLOSED_DOMESTIC_WINDOW', manageStatus: 'OPEN' } as const;
const longAgo = { updatedTime: '2020-12-21T12:00:00Z' };

it.each<[string, ReturnType<typeof getEnabledActions>, string[]]>([
  ['before check-in opens', getEnabledActions(90, beforeCheckIn), ['manage', 'bags', 'seats']],
  [
    'open for check-in, while the device still has the earlier status',
    getEnabledActions(20, beforeCheckIn, longAgo),
    ['checkIn', 'bags', 'seats'],
  ],
  [
    'over, while the device still has the status before check-in',
    getEnabledActions(-9, beforeCheckIn, longAgo),
    ['no manage'],
  ],
  [
    'checked in by a partner, before its check-in opens',
    getEnabledActions(90, { checkinStatus: 'CLOSED_GROUND_HANDLING_BY_KL' }),
    ['manage', 'bags', 'seats'],
  ],
  [
    'checked in by a partner, whose check-in is open',
    getEnabledActions(20, { checkinStatus: 'CLOSED_GROUND_HANDLING_BY_KL' }),
    ['checkIn'],
  ],
  [
    'canceled before check-in opens',
    getEnabledActions(90, {
      checkinStatus: 'CLOSED_DOMESTIC_WINDOW',
      manageStatus: 'OPEN',
      flightStatus: 'CANCELLED',
    }),
    ['no manage'],
  ],
  ['open for check-in', getEnabledActions(20, {}), ['checkIn', 'bags', 'seats', 'upgradeList']],
  [
    'open for check-in, and can still be managed',
    getEnabledActions(20, { manageStatus: 'OPEN' }),
    ['checkIn', 'bags', 'seats', 'upgradeList'],
  ],
  [
    'open for check-in, but not yet for standby travelers, and can still be managed',
    getEnabledActions(20, {
      standByReservation: true,
      closedForEarlyChk: true,
      manageStatus: 'OPEN',
    }),
    ['manage', 'bags', 'standByList'],
  ],
  [
    'checked in',
    getEnabledActions(20, {}, { isCheckedIn: true }),
    ['no checkIn', 'passes', 'bags', 'seats', 'upgradeList'],
  ],
  [
    'held by the airline',
    getEnabledActions(20, { checkinStatus: 'HELD' }),
    ['no checkIn', 'bags', 'seats', 'upgradeList'],
  ],
  ['on stand-by', getEnabledActions(20, { standByReservation: true }), ['checkIn', 'standByList']],
  [
    'on stand-by before check-in opens',
    getEnabledActions(90, {
      standByReservation: true,
      checkinStatus: 'CLOSED_DOMESTIC_WINDOW',
      manageStatus: 'OPEN',
    }),
    ['manage', 'bags'],
  ],
  ['checked in by the alliance', getEnabledActions(20, { seamlessCheckin: true }), ['checkIn']],
  [
    'checked in by the alliance, before its check-in opens',
    getEnabledActions(90, { ...beforeCheckIn, seamlessCheckin: true }),
    ['no manage'],
  ],
  [
    'under way, with the boarding pass for the next flight on the device',
    getEnabledActions(-0.5, { checkinStatus: 'CLOSED' }, { hasStoredPasses: true }),
    ['no checkIn', 'passes'],
  ],
  [
    'over',
    getEnabledActions(-9, { checkinStatus: 'CLOSED' }, { hasStoredPasses: true }),
    ['no checkIn'],
  ],
  [
    'over, with standby passengers',
    getEnabledActions(-9, { checkinStatus: 'CLOSED', standByReservation: true }),
    ['no checkIn'],
  ],
])('offers the right actions for a leg that is %s', (_case, actions, expected) => {
  expect(actions).toEqual(expected);
});
