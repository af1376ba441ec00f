import { makeLegIn, makeTrip } from '#/models/trips/fixtures';

import { getLegActions } from './getLegActions';

type Leg = NonNullable<Parameters<typeof makeLegIn>[1]>;

const ana = { firstName: 'Ana', lastName: 'Rivera' };

/** The actions that can be pressed, the main one by its name in any case. */
const offer = (
  hours: number,
  leg: Leg,
  { isCheckedIn = false, hasStoredPasses = false, updatedTime = '' } = {},
) => {
  const model = makeLegIn(hours, leg);
  const travelers = [{ ...ana, checkinStatus: isCheckedIn }];
  const pnr = makeTrip({ legs: [model], travelers, updatedTime });
  const [main, ...others] = getLegActions({ pnr, leg: model, hasStoredPasses });
  const open = others.filter(({ isDisabled }) => !isDisabled).map(({ name }) => name);
  return [main!.isDisabled ? `no ${main!.name}` : main!.name, ...open];
};

const managed = { checkinStatus: 'CLOSED_DOMESTIC_WINDOW', manageStatus: 'OPEN' } as const;
const longAgo = { updatedTime: '2020-12-21T12:00:00Z' };

it.each<[string, ReturnType<typeof offer>, string[]]>([
  ['managed before check-in opens', offer(90, managed), ['manage', 'bags', 'seats']],
  [
    'open for check-in, of which the phone has yet to hear',
    offer(20, managed, longAgo),
    ['checkIn', 'bags', 'seats'],
  ],
  ['over, and managed when the phone heard of it last', offer(-9, managed, longAgo), ['no manage']],
  [
    'checked in by a partner, which has yet to begin',
    offer(90, { checkinStatus: 'CLOSED_GROUND_HANDLING_BY_KL' }),
    ['manage', 'bags', 'seats'],
  ],
  [
    'checked in by a partner now',
    offer(20, { checkinStatus: 'CLOSED_GROUND_HANDLING_BY_KL' }),
    ['checkIn'],
  ],
  [
    'canceled before check-in opens',
    offer(90, {
      checkinStatus: 'CLOSED_DOMESTIC_WINDOW',
      manageStatus: 'OPEN',
      flightStatus: 'CANCELLED',
    }),
    ['no manage'],
  ],
  ['open for check-in', offer(20, {}), ['checkIn', 'bags', 'seats', 'upgradeList']],
  [
    'checked in',
    offer(20, {}, { isCheckedIn: true }),
    ['no checkIn', 'passes', 'bags', 'seats', 'upgradeList'],
  ],
  [
    'held by the airline',
    offer(20, { checkinStatus: 'HELD' }),
    ['no checkIn', 'bags', 'seats', 'upgradeList'],
  ],
  ['on stand-by', offer(20, { standByReservation: true }), ['checkIn', 'standByList']],
  [
    'on stand-by before check-in opens',
    offer(90, {
      standByReservation: true,
      checkinStatus: 'CLOSED_DOMESTIC_WINDOW',
      manageStatus: 'OPEN',
    }),
    ['manage', 'bags'],
  ],
  ['of the alliance', offer(20, { seamlessCheckin: true }), ['checkIn']],
  [
    'of the alliance, which has yet to begin',
    offer(90, { seamlessCheckin: true, manageStatus: 'OPEN' }),
    ['no manage'],
  ],
  [
    'under way, with the pass for the next flight on the device',
    offer(-0.5, { checkinStatus: 'CLOSED' }, { hasStoredPasses: true }),
    ['no checkIn', 'passes'],
  ],
  ['over', offer(-9, { checkinStatus: 'CLOSED' }, { hasStoredPasses: true }), ['no checkIn']],
  [
    'over, with people who stood by',
    offer(-9, { checkinStatus: 'CLOSED', standByReservation: true }),
    ['no checkIn'],
  ],
])('what can be done for a leg that is %s', (_case, offered, expected) => {
  expect(offered).toEqual(expected);
});
