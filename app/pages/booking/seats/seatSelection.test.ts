import { makeSeatmap } from '#/components/seat-map/cabinFixtures';
import { BaseModel } from '#/models/base/BaseModel';
import { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import { ShoppingCartTransformer } from '#/models/booking/ShoppingCartTransformer';

import { assignSeats, withFareBeforeSeats } from './seatSelection';

const person = (id: string, paxType = 'ADULT') => BookingTravelerUIModel.create({ id, paxType });

const seatmap = makeSeatmap({
  aircraftType: '738',
  sections: { QV_PLUS: { 4: 'ABC' }, EXIT_ROW: { 13: 'A' }, COACH: { 20: 'A' } },
  getSeat: (code, section) => ({
    seatChoiceClass: section === 'COACH' ? 'SeatChoice' : 'SeatChoiceUpsell',
    noInfant: code === '4A',
    choice: { code, seatCharacteristics: section === 'EXIT_ROW' ? ['EXIT_ROW'] : [] },
  }),
});

test('the airline gives free seats of the fare to those without one, and asks nothing of anybody', () => {
  const travelers = ['1', '2', '3', '4'].map((id) => person(id));
  const given = assignSeats(seatmap, {
    travelers,
    assignedInfants: { 1: 'Leo' },
    holders: { '4B': 1 },
  });
  // Who carries an infant keeps off 4A, who sits in 4B stays there, and nobody is put beside the exit.
  expect(given.map(({ index, seat }) => [index, seat.code])).toEqual([
    [0, '4C'],
    [2, '4A'],
  ]);
});

test('seats that are not saved yet go into the cart, and leave alone what it has learned meanwhile', () => {
  const [row] = seatmap.sections[0]!.rows;
  const seated = person('1').addSegmentChoice(row!.seats[0]!, null, 'MEX_CUN');
  const renamed = person('1').set('firstName', 'Eva');
  const cart = BookingShoppingCartUIModel.create({}).setTravelers([renamed, person('2')]);
  const kept = cart.copySeatsFrom([seated]).getNonInfantTravelersCollection()!;
  expect(kept.map((one) => [one.firstName, one.hasSeatChoiceForSegment('MEX_CUN')])).toEqual([
    ['Eva', true],
    [null, false],
  ]);
});

test.each([
  ['one way', ['FIRST_FL'], 'COACH_EC'],
  ['with the way back of before', ['FIRST_FL', 'COACH_EC'], 'COACH_EC'],
  ['with a way back that is not sold after the earlier fare', ['FIRST_FL', 'COACH_AF'], undefined],
])('with the last seat in front goes its fare: %s', (_, fareTypes, left) => {
  const read = (types: readonly string[]) =>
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
  const fare = read(['COACH_EC']).getLegFareByIndex(0)!;
  const before = { legCode: 'L0', fare, upgradedTo: 'FIRST_FL' };
  expect(withFareBeforeSeats(read(fareTypes), 0, [before])?.getLegFareType(0)).toBe(left);
});
