import { zivAncillaryType } from '../cart/ancillaryTypes';
import { BookingShoppingCartUIModel } from './BookingShoppingCartUIModel';
import { getBridgePassFlags, getDisplayAirportCode, formatSegmentRoute } from './bridgePasses';
import { makeFare, makeLeg } from './legFixtures';

const [OUT, BACK] = ['MEX 07:00 TIJ 10:10', 'TIJ 18:00 MEX 23:10'];

/**
 * Creates a round trip to Tijuana for Ana, Luis and an infant. `passes` lists the legs for which
 * each of them has a bridge pass.
 */
const cartWith = (passes: Partial<Record<'Ana' | 'Luis', string[]>>) => {
  const passengers = [
    { id: '1', paxType: 'ADULT' as const, firstName: 'Ana' },
    { id: '2', paxType: 'ADULT' as const, firstName: 'Luis' },
    { id: '3', paxType: 'INFANT' as const, firstName: 'Leo' },
  ];
  const trip = [OUT, BACK].reduce(
    (cart, route, legIndex) =>
      cart.addFareChoice(
        { segments: makeLeg(route).segments, legFare: makeFare('COACH_CL') },
        legIndex,
      ),
    BookingShoppingCartUIModel.create({}).setTravelers(passengers),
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
  ['all travelers on both legs', { Ana: [OUT, BACK], Luis: [OUT, BACK] }, 'TJX TJX', [true, false]],
  ['all travelers on the outbound leg', { Ana: [OUT], Luis: [OUT] }, 'TJX TIJ', [false, true]],
  ['one of two travelers', { Ana: [OUT, BACK] }, 'TIJ TIJ', [false, true]],
  ['no traveler', {}, 'TIJ TIJ', [false, false]],
])(
  'shows the right terminal in Tijuana with bridge passes for %s',
  (_, passes, expectedCodes, [isZIV, isSinglePassZIV]) => {
    const cart = cartWith(passes);
    expect([0, 1].map((leg) => getDisplayAirportCode('TIJ', cart, leg)).join(' ')).toBe(
      expectedCodes,
    );
    const flights = cart
      .getAllSegments()
      .flat()
      .map(({ segmentCode }) => formatSegmentRoute(segmentCode!, cart));
    const [out, back] = expectedCodes.split(' ');
    expect(flights).toEqual([`MEX → ${out}`, `${back} → MEX`]);
    expect(getBridgePassFlags(cart)).toEqual({ isZIV, isSinglePassZIV });
  },
);
