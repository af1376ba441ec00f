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
  expect(select(tripWithBag, 0, 'COACH_EC').getAllSegments()).toHaveLength(1);
  const keepsReturn = (...fares: [out: string, back: string, newOut: string]) =>
    select(select(select(empty, 0, fares[0]), 1, fares[1]), 0, fares[2]).getAllSegments().length ===
    2;
  expect(keepsReturn('COACH_EC', 'COACH_EC', 'COACH_CL')).toBe(true);
  expect(keepsReturn('COACH_CL', 'COACH_CF', 'COACH_AF')).toBe(true);
  expect(keepsReturn('COACH_CL', 'COACH_QV', 'COACH_CF')).toBe(false);
  // The premium fare came with a seat, so the traveler keeps it.
  expect(keepsReturn('COACH_CL', 'FIRST_FL', 'COACH_EC')).toBe(true);
});

test('keeps the return flight with its seats and bags if it still fits the new outbound flight', () => {
  const traveler = { id: '1', paxType: 'ADULT' as const, firstName: 'Ana' };
  const empty = BookingShoppingCartUIModel.create({}).setTravelers([traveler]);
  const trip = select(select(empty, 0, 'COACH_CL'), 1, 'COACH_CL');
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
  const change = (route: string, fareType = 'COACH_CL') => {
    const { segments } = makeLeg(route);
    const selection = { legIndex: 0, travelersCode, segments, legFare: makeFare(fareType) };
    const cart = selectFare(tripWithSelections, selection);
    const firstTraveler = cart.getTravelerInfoByIndex(0)!;
    const seats = firstTraveler.segmentChoices.collection
      .map(({ segmentCode }) => segmentCode)
      .toArray();
    const bags = firstTraveler.getAncillaries().map(({ legCode }) => legCode);
    return {
      lost: getLostSelectionScope(tripWithSelections, selection),
      legs: cart.getAllSegments().length,
      seats,
      bags,
    };
  };
  const [, returnLeg] = legs;
  const returnKept = {
    lost: 'LEG',
    legs: 2,
    seats: [returnLeg!.segmentCode],
    bags: [returnLeg!.legCode],
  };
  const tripReset = { lost: 'TRIP', legs: 1, seats: [], bags: [] };

  expect(change('MEX 09:00 CUN 11:10')).toEqual(returnKept);
  expect(change('MEX 07:00 CUN 09:10', 'COACH_QV')).toEqual(returnKept);
  expect(change('MEX 15:20 CUN 17:30')).toEqual(tripReset);
  expect(change('MEX 09:00 CUN 11:10', 'COACH_EC')).toEqual(tripReset);
});
