import { makeSeatmap } from '#/components/seat-map/cabinFixtures';
import { BaseModel } from '#/models/base/BaseModel';
import { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import { ShoppingCartTransformer } from '#/models/booking/ShoppingCartTransformer';

import { assignSeats, withFareBeforeSeats } from './seatSelection';

const createTraveler = (id: string, paxType = 'ADULT') =>
  BookingTravelerUIModel.create({ id, paxType });

const seatmap = makeSeatmap({
  aircraftType: '738',
  sections: { QV_PLUS: { 4: 'ABC' }, EXIT_ROW: { 13: 'A' }, COACH: { 20: 'A' } },
  getSeat: (code, section) => ({
    seatChoiceClass: section === 'COACH' ? 'SeatChoice' : 'SeatChoiceUpsell',
    noInfant: code === '4A',
    choice: { code, seatCharacteristics: section === 'EXIT_ROW' ? ['EXIT_ROW'] : [] },
  }),
});

test('travelers without a seat are assigned free seats of their fare, but none with restrictions', () => {
  const travelers = ['1', '2', '3', '4'].map((id) => createTraveler(id));
  const assigned = assignSeats(seatmap, {
    travelers,
    assignedInfants: { 1: 'Leo' },
    holders: { '4B': 1 },
  });
  // The adult with the infant does not get 4A, the traveler in 4B stays there, and no traveler gets
  // the exit row.
  expect(assigned.map(({ index, seat }) => [index, seat.code])).toEqual([
    [0, '4C'],
    [2, '4A'],
  ]);
});

test('copying unsaved seats to the cart keeps its other changes', () => {
  const [row] = seatmap.sections[0]!.rows;
  const seated = createTraveler('1').addSegmentChoice(row!.seats[0]!, null, 'MEX_CUN');
  const renamed = createTraveler('1').set('firstName', 'Eva');
  const cart = BookingShoppingCartUIModel.create({}).setTravelers([renamed, createTraveler('2')]);
  const travelers = cart.copySeatsFrom([seated]).getNonInfantTravelersCollection()!;
  expect(
    travelers.map((traveler) => [traveler.firstName, traveler.hasSeatChoiceForSegment('MEX_CUN')]),
  ).toEqual([
    ['Eva', true],
    [null, false],
  ]);
});

test.each([
  ['one way', ['FIRST_FL'], ['COACH_EC'], 'COACH_EC'],
  ['with the same return fare', ['FIRST_FL', 'COACH_EC'], ['COACH_EC'], 'COACH_EC'],
  [
    'but not with a return fare that excludes it',
    ['FIRST_FL', 'COACH_AF'],
    ['COACH_EC'],
    undefined,
  ],
  [
    'on the return flight, if only the upgraded outbound fare allows it',
    ['FIRST_FL', 'FIRST_FL'],
    ['COACH_EC', 'COACH_CL'],
    'COACH_CL',
  ],
])(
  'removing the last premium seat restores the previous fare: %s',
  (_, fareTypes, previousFareTypes, expected) => {
    const createCart = (types: readonly string[]) =>
      ShoppingCartTransformer.fromAPIModel(
        new BaseModel({
          fareChoices: {
            _collection: types.map((fareType, leg) => ({
              legFare: { fareType },
              segments: { legCode: `L${leg}`, _collection: [{ segmentCode: `S${leg}` }] },
            })),
          },
        }),
      );
    const previousFares = previousFareTypes.map((fareType, leg) => ({
      legCode: `L${leg}`,
      fare: createCart([fareType]).getLegFareByIndex(0)!,
      upgradedTo: 'FIRST_FL',
    }));
    const leg = previousFares.length - 1;
    const restored = withFareBeforeSeats(createCart(fareTypes), leg, previousFares);
    expect(restored?.getLegFareType(leg)).toBe(expected);
  },
);
