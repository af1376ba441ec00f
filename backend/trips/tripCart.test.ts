import type { Flight } from '../network/flight';
import type { SimulatedStatus } from '../network/routes';
import { getCartTravelers, type TripCart } from './tripCart';
import type { Leg, Traveler } from './types';

test.each<[string, string[], boolean, SimulatedStatus, string[]]>([
  ['once the others have left without a traveler', ['ana'], true, 'as-planned', ['ana']],
  ['before the others leave', ['ana'], false, 'as-planned', ['ana', 'theo']],
  ['if nobody checked in here', [], true, 'as-planned', ['ana', 'theo']],
  ['if the outbound flight was canceled', ['ana'], true, 'cancelled', ['ana', 'theo']],
])('the return lists the travelers %s', (_, checkedIn, isClosed, plan, expected) => {
  const createLeg = (code: string) => ({ code, flights: [{ code, plan } as Flight] }) as Leg;
  const legs = [createLeg('SAT_GDL'), createLeg('GDL_SAT')];
  const travellers = ['ana', 'theo'].map(
    (id) =>
      ({
        id,
        details: {},
        checkedInLegs: new Set(checkedIn.includes(id) ? ['SAT_GDL'] : []),
      }) as unknown as Traveler,
  );
  const getIds = (leg: Leg) =>
    getCartTravelers({
      trip: { legs, travellers },
      legs: [leg],
      isBoardingClosed: ({ code }) => isClosed && code === 'SAT_GDL',
    } as TripCart).map(({ id }) => id);
  expect(getIds(legs[1]!)).toEqual(expected);
  expect(getIds(legs[0]!)).toEqual(['ana', 'theo']);
  travellers[1]!.details = { ssrRemarks: { ssrCodes: ['VGML'] } };
  expect(getIds(legs[1]!)).toEqual(expected);
  for (const wheelchair of [
    { ssrRemarks: { ssrCodes: ['WCHR'] } },
    { specialServiceAvailable: true },
  ]) {
    travellers[1]!.details = wheelchair;
    expect(getIds(legs[1]!)).toEqual(['ana', 'theo']);
  }
  travellers[1]!.details = {};
  travellers[1]!.counterLegs = new Set(['SAT_GDL']);
  expect(getIds(legs[1]!)).toEqual(['ana', 'theo']);
});
