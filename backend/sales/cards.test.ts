/*
 * Checks when a card counts as expired and what happens to a saved card after its removal.
 */
import { createAirlineState } from '../airlineState';
import { isExpired } from './cards';

test('a card is valid until its month has ended in every time zone', () => {
  // In Tijuana it is still 10 pm on December 31.
  const now = new Date('2027-01-01T06:00:00Z');
  // Twelve hours before now is still December 2026, so that month remains valid. The last entry
  // fails the format check and counts as expired.
  const months = ['2026-11', '2026-12', '2027-01', ''];
  expect(months.map((month) => isExpired(month, now))).toEqual([true, false, false, true]);
});

// The seeded member needs at least one card.
test('a saved card that was removed on another device is not found, and the member stays signed in', () => {
  const { members } = createAirlineState(() => new Date());
  const member = members.find('100200302')!;
  const [card] = member.cards;
  const request = { cardId: card!.id };
  expect(members.findSavedCard(request, member)).toBe(card);
  member.cards.splice(0, 1);
  expect(members.findSavedCard(request, member)).toBeUndefined();
  expect(() => members.findSavedCard(request)).toThrow('expired');
});
