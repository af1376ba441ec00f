import { zivAncillaryType } from '../cart/ancillaryTypes';
import { BookingShoppingCartUIModel } from './BookingShoppingCartUIModel';
import { getBridgePassFlags, getDisplayAirportCode, formatSegmentRoute } from './bridgePasses';
import { makeFare, makeLeg } from './legFixtures';

const [OUT, BACK] = ['MEX 07:00 TIJ 10:10', 'TIJ 18:00 MEX 23:10'];

/** Ana, Luis and a baby fly to Tijuana and back; these hold a pass on these legs. */
const cartWith = (passes: Partial<Record<'Ana' | 'Luis', string[]>>) => {
  const people = [
    { id: '1', paxType: 'ADULT' as const, firstName: 'Ana' },
    { id: '2', paxType: 'ADULT' as const, firstName: 'Luis' },
    { id: '3', paxType: 'INFANT' as const, firstName: 'Leo' },
  ];
  const trip = [OUT, BACK].reduce(
    (cart, way, legIndex) =>
      cart.addFareChoice(
        { segments: makeLeg(way).segments, legFare: makeFare('COACH_CL') },
        legIndex,
      ),
    BookingShoppingCartUIModel.create({}).setTravelers(people),
  );
  const travelers = trip.getTravelersCollection()!.map((traveler) =>
    traveler.setMultipleTravelerAncillary(
      (passes[traveler.firstName as 'Ana'] ?? []).map((legCode) => ({
        ancillary: { type: zivAncillaryType } as never,
        quantity: 1,
        legCode,
      })),
    ),
  );
  return trip.setTravelers(travelers);
};

test.each([
  ['everybody on both legs', { Ana: [OUT, BACK], Luis: [OUT, BACK] }, 'TJX TJX', [true, false]],
  ['everybody on the way out', { Ana: [OUT], Luis: [OUT] }, 'TJX TIJ', [false, true]],
  ['one of two', { Ana: [OUT, BACK] }, 'TIJ TIJ', [false, true]],
  ['nobody', {}, 'TIJ TIJ', [false, false]],
])('the terminal in Tijuana with passes for %s', (_, passes, shown, [isZIV, isSinglePassZIV]) => {
  const cart = cartWith(passes);
  expect([0, 1].map((leg) => getDisplayAirportCode('TIJ', cart, leg)).join(' ')).toBe(shown);
  const flights = cart
    .getAllSegments()
    .flat()
    .map(({ segmentCode }) => formatSegmentRoute(segmentCode!, cart));
  const [out, back] = shown.split(' ');
  expect(flights).toEqual([`MEX → ${out}`, `${back} → MEX`]);
  expect(getBridgePassFlags(cart)).toEqual({ isZIV, isSinglePassZIV });
});
