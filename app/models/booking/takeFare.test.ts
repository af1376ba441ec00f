import { BookingShoppingCartUIModel } from './BookingShoppingCartUIModel';
import { makeFare, makeLeg } from './legForTest';
import { takeFare } from './takeFare';

const travelersCode = 'A1_C0_I0_PH0_PC0';
const [out, back] = [makeLeg('MEX 07:00 CUN 09:10'), makeLeg('CUN 18:00 MEX 20:10')];
const take = (cart: BookingShoppingCartUIModel, legIndex: number, fareType: string) =>
  takeFare(cart, {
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
});
