import { BookingShoppingCartUIModel } from './BookingShoppingCartUIModel';
import { makeFare, makeLeg } from './legFixtures';
import { getLostSelectionScope, selectFare } from './selectFare';

const travelersCode = 'A1_C0_I0_PH0_PC0';
const [out, back] = [makeLeg('MEX 07:00 CUN 09:10'), makeLeg('CUN 18:00 MEX 20:10')];
const take = (cart: BookingShoppingCartUIModel, legIndex: number, fareType: string) =>
  selectFare(cart, {
    legIndex,
    travelersCode,
    segments: (legIndex === 0 ? out : back).segments,
    legFare: makeFare(fareType),
  });

test('whoever takes the same fares again keeps seats and extras; another one begins anew', () => {
  const traveler = { id: '1', paxType: 'ADULT' as const, firstName: 'Ana' };
  const empty = BookingShoppingCartUIModel.create({}).setTravelers([traveler]);
  const trip = take(take(empty, 0, 'COACH_CL'), 1, 'COACH_CL');
  const bag = { type: 'BAG1' } as never;
  const packed = trip.setTravelerAncillary(0, bag);
  const hasBag = (cart: BookingShoppingCartUIModel) =>
    cart.getTravelerInfoByIndex(0)?.hasAncillary(bag);
  expect(hasBag(packed)).toBe(true);

  expect(take(take(packed, 0, 'COACH_CL'), 1, 'COACH_CL')).toBe(packed);
  const homeInFront = take(packed, 1, 'FIRST_FL');
  expect(homeInFront.getLegFareType(0)).toBe('COACH_CL');
  expect(homeInFront.getLegFareType(1)).toBe('FIRST_FL');
  expect(hasBag(homeInFront)).toBe(false);
  expect(take(packed, 0, 'COACH_EC').getAllSegments()).toHaveLength(1);
  const isBack = (...fares: [out: string, back: string, newOut: string]) =>
    take(take(take(empty, 0, fares[0]), 1, fares[1]), 0, fares[2]).getAllSegments().length === 2;
  expect(isBack('COACH_EC', 'COACH_EC', 'COACH_CL')).toBe(true);
  expect(isBack('COACH_CL', 'COACH_CF', 'COACH_AF')).toBe(true);
  expect(isBack('COACH_CL', 'COACH_QV', 'COACH_CF')).toBe(false);
  // A seat in front has brought that fare, and stays with it.
  expect(isBack('COACH_CL', 'FIRST_FL', 'COACH_EC')).toBe(true);
});

test('another way out leaves the way back with its seats and bags, where that still fits', () => {
  const traveler = { id: '1', paxType: 'ADULT' as const, firstName: 'Ana' };
  const empty = BookingShoppingCartUIModel.create({}).setTravelers([traveler]);
  const trip = take(take(empty, 0, 'COACH_CL'), 1, 'COACH_CL');
  const [ana] = trip.getTravelersCollection()!;
  const legs = [out, back].map(({ segments }) => ({
    legCode: segments!.legCode,
    segmentCode: segments!.collection[0]!.segmentCode!,
  }));
  const bag = { type: 'BAG1' } as never;
  const seated = legs.reduce(
    (one, { legCode, segmentCode }) =>
      one
        .addSegmentChoice({ choice: { code: '9A' } as never }, undefined, segmentCode)
        .setMultipleTravelerAncillary([{ ancillary: bag, quantity: 1, legCode }]),
    ana!,
  );
  const packed = trip.setTravelers([seated]);
  const change = (way: string, fareType = 'COACH_CL') => {
    const { segments } = makeLeg(way);
    const taken = { legIndex: 0, travelersCode, segments, legFare: makeFare(fareType) };
    const cart = selectFare(packed, taken);
    const one = cart.getTravelerInfoByIndex(0)!;
    const seats = one.segmentChoices.collection.map(({ segmentCode }) => segmentCode).toArray();
    const bags = one.getAncillaries().map(({ legCode }) => legCode);
    return {
      lost: getLostSelectionScope(packed, taken),
      legs: cart.getAllSegments().length,
      seats,
      bags,
    };
  };
  const [, home] = legs;
  const kept = { lost: 'LEG', legs: 2, seats: [home!.segmentCode], bags: [home!.legCode] };
  const anew = { lost: 'TRIP', legs: 1, seats: [], bags: [] };

  expect(change('MEX 09:00 CUN 11:10')).toEqual(kept);
  expect(change('MEX 07:00 CUN 09:10', 'COACH_QV')).toEqual(kept);
  expect(change('MEX 15:20 CUN 17:30')).toEqual(anew);
  expect(change('MEX 09:00 CUN 11:10', 'COACH_EC')).toEqual(anew);
});
