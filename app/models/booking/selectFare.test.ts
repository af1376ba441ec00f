import { BookingShoppingCartUIModel } from './BookingShoppingCartUIModel';
import { makeFare, makeLeg } from './legFixtures';
import { getLostSelectionScope, selectFare } from './selectFare';

const travelersCode = 'A1_C0_I0_PH0_PC0';
const [out, back] = [makeLeg('MEX 07:00 CUN 09:10'), makeLeg('CUN 18:00 MEX 20:10')];
const select = (cart: BookingShoppingCartUIModel, legIndex: number, fareType: string) =>
  selectFare(cart, {
    legIndex,
    travelersCode,
    segments: (legIndex === 0 ? out : back).segments,
    legFare: makeFare(fareType),
  });

test('keeps the ancillaries when the same fares are selected again, and removes them for another fare', () => {
  const traveler = { id: '1', paxType: 'ADULT' as const, firstName: 'Ana' };
  const empty = BookingShoppingCartUIModel.create({}).setTravelers([traveler]);
  const trip = select(select(empty, 0, 'COACH_CL'), 1, 'COACH_CL');
  const bag = { type: 'BAG1' } as never;
  const tripWithBag = trip.setTravelerAncillary(0, bag);
  const hasBag = (cart: BookingShoppingCartUIModel) =>
    cart.getTravelerInfoByIndex(0)?.hasAncillary(bag);
  expect(hasBag(tripWithBag)).toBe(true);

  expect(select(select(tripWithBag, 0, 'COACH_CL'), 1, 'COACH_CL')).toBe(tripWithBag);
  const tripWithPremiumReturn = select(tripWithBag, 1, 'FIRST_FL');
  expect(tripWithPremiumReturn.getLegFareType(0)).toBe('COACH_CL');
  expect(tripWithPremiumReturn.getLegFareType(1)).toBe('FIRST_FL');
  expect(hasBag(tripWithPremiumReturn)).toBe(false);
});

test('a new outbound fare leaves only itself in the cart, and a new return flight keeps what was selected for the outbound', () => {
  const traveler = { id: '1', paxType: 'ADULT' as const, firstName: 'Ana' };
  const empty = BookingShoppingCartUIModel.create({}).setTravelers([traveler]);
  const trip = select(select(empty, 0, 'COACH_EC'), 1, 'COACH_EC');
  const [ana] = trip.getTravelersCollection()!;
  const legs = [out, back].map(({ segments }) => ({
    legCode: segments!.legCode,
    segmentCode: segments!.collection[0]!.segmentCode!,
  }));
  const bag = { type: 'BAG1' } as never;
  const seated = legs.reduce(
    (seatedTraveler, { legCode, segmentCode }) =>
      seatedTraveler
        .addSegmentChoice({ choice: { code: '9A' } as never }, undefined, segmentCode)
        .setMultipleTravelerAncillary([{ ancillary: bag, quantity: 1, legCode }]),
    ana!,
  );
  const tripWithSelections = trip.setTravelers([seated]);
  const change = (legIndex: number, route: string, fareType: string) => {
    const { segments } = makeLeg(route);
    const selection = { legIndex, travelersCode, segments, legFare: makeFare(fareType) };
    const cart = selectFare(tripWithSelections, selection);
    const firstTraveler = cart.getTravelerInfoByIndex(0)!;
    return {
      lost: getLostSelectionScope(tripWithSelections, selection),
      fares: cart.getAllSegments().map((_, index) => cart.getLegFareType(index)),
      seats: firstTraveler.segmentChoices.collection
        .map(({ segmentCode }) => segmentCode)
        .toArray(),
      bags: firstTraveler.getAncillaries().map(({ legCode }) => legCode),
    };
  };
  const [outboundLeg] = legs;

  expect(change(0, 'MEX 07:00 CUN 09:10', 'COACH_CL')).toEqual({
    lost: 'TRIP',
    fares: ['COACH_CL'],
    seats: [],
    bags: [],
  });
  expect(change(1, 'CUN 20:00 MEX 22:10', 'COACH_EC')).toEqual({
    lost: 'LEG',
    fares: ['COACH_EC', 'COACH_EC'],
    seats: [outboundLeg!.segmentCode],
    bags: [outboundLeg!.legCode],
  });
});
