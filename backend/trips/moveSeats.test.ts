/*
 * Tests planMove with one old flight on a 738 and one new flight whose aircraft, taken seats and
 * room in front vary. Nobody is owed a flight here, so a lost paid seat or cabin makes the result
 * undefined.
 */
import type { Flight } from '../network/flight';
import { planMove } from './moveSeats';
import type { Leg, Traveller, Trip } from './types';

const flight = (code: string, aircraft: string) => ({ code, aircraft, operator: 'QV' }) as Flight;
const sitter = (seat: string, isPaid = true) =>
  ({
    seats: new Map([['OLD', { code: seat, isPaid }]]),
    upgradedSegments: new Set<string>(),
  }) as unknown as Traveller;

const leg = { fareType: 'COACH_CL', flights: [flight('OLD', '738')] } as Leg;

const plan = (travellers: Traveller[], aircraft: string, taken: string[] = [], inFront = 1) =>
  planMove({ travellers, legs: [leg] } as Trip, leg, [flight('NEW', aircraft)], {
    isSeatTaken: (_, seat) => taken.includes(seat),
    countSeatsInFront: () => inFront,
  });

test.each([
  ['the same seat', '738', [], ['8A', '8B']],
  ['one like it, and not the same for two', '738', ['8A'], ['9A', '8B']],
  ['a better one where the aircraft has none like it', 'E90', [], ['8A', '8B']],
])('whoever changes a flight keeps the paid seats: %s', (_, aircraft, taken, codes) => {
  const move = plan([sitter('8A'), sitter('8B')], aircraft, taken);
  expect(move?.seats.map(({ code }) => code)).toEqual(codes);
});

test('a flight without a place for what was paid is none to change to; a free seat is left behind', () => {
  expect(plan([sitter('8A')], 'AT7')).toBeUndefined();
  // An unpaid seat causes no loss, so the move stands although it seats nobody.
  expect(plan([sitter('8A', false)], 'AT7')?.seats).toEqual([]);
  const upgraded = sitter('2A');
  upgraded.upgradedSegments.add('OLD');
  expect(plan([upgraded], 'AT7')).toBeUndefined();
  expect(plan([upgraded], 'E90')).toMatchObject({ upgrades: [{ to: { code: 'NEW' } }] });
  // The aircraft is the same as in the line above, but one upgraded traveller does not fit into 0
  // seats in front, and the upgrade becomes a loss.
  expect(plan([upgraded], 'E90', [], 0)).toBeUndefined();
});
