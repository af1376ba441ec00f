import { makeSeatmap } from '#/components/seat-map/cabinForTest';
import { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';

import { assignSeats } from './seatChoices';

const person = (id: string, paxType = 'ADULT') => BookingTravelerUIModel.create({ id, paxType });

const seatmap = makeSeatmap({
  aircraftType: '738',
  sections: { QV_PLUS: { 4: 'ABC' }, EXIT_ROW: { 13: 'A' }, COACH: { 20: 'A' } },
  seatOf: (code, section) => ({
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
