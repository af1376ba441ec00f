import { markThing, nameOfThing } from '../purchases/markedThing';
import type { BaseTraveler } from './BaseTraveler';
import { isUnpaid } from './ancillaryItems';
import { type PurchaseItem, readExtra, readUnpaid } from './purchaseItems';
import type { SegmentChoice } from './segmentChoices';

/** Of those who sit in the cabin in front. */
const FRONT_CLASS = 'F';

/** A cabin or an extra of somebody on a flight, a leg or the whole trip. */
const nameThing = ({ person, kind, type, code }: PurchaseItem): string =>
  `${person} ${kind === 'upgrade' ? kind : type} ${code ?? ''}`;

const nameSeats = (traveler: BaseTraveler, choices: readonly SegmentChoice[]): string[] =>
  choices.map(({ segmentCode, seat }) =>
    markThing(`${traveler.getTravelerName()} seat ${segmentCode ?? ''}`, seat?.code ?? ''),
  );

const paidExtrasOf = (traveler: BaseTraveler): PurchaseItem[] =>
  traveler
    .getAncillaries()
    .filter((item) => !isUnpaid(item))
    .flatMap((item) => readExtra(item, traveler.getTravelerName()));

/** Each piece by itself, after as many as somebody has already. */
const numberPieces = (items: readonly PurchaseItem[], owned: readonly string[] = []): string[] => {
  const things = [...owned];
  for (const item of items) {
    const name = nameThing(item);
    for (let piece = 0; piece < item.quantity; piece += 1) {
      things.push(
        markThing(name, things.filter((thing) => nameOfThing(thing) === name).length + 1),
      );
    }
  }
  return things.slice(owned.length);
};

/** All that somebody has, as the airline knows it. */
export const listOwned = (traveler: BaseTraveler): string[] => [
  ...nameSeats(
    traveler,
    traveler.seats().filter((choice) => 'isPaid' in choice),
  ),
  ...traveler
    .getTravelerSegmentCodesWithBookingClass(FRONT_CLASS)
    .map((code) => markThing(`${traveler.getTravelerName()} upgrade ${code}`, 1)),
  ...numberPieces(paidExtrasOf(traveler)),
];

const isCharged = ({ total, points }: PurchaseItem): boolean => total > 0 || points > 0;

/** What somebody pays for with their cart. A free bag beside it can be had by another order, and tells nothing of this one. */
export const listOrdered = (traveler: BaseTraveler): string[] => {
  const items = readUnpaid(traveler);
  const seats = items.filter(({ kind }) => kind === 'seat').map(({ code }) => code);
  const extras = items.filter(({ kind }) => kind !== 'seat');
  const owned = numberPieces(paidExtrasOf(traveler));
  const free = numberPieces(
    extras.filter((item) => !isCharged(item)),
    owned,
  );
  return [
    ...nameSeats(
      traveler,
      traveler.seatsToPay().filter(({ segmentCode }) => seats.includes(segmentCode)),
    ),
    ...numberPieces(extras.filter(isCharged), [...owned, ...free]),
  ];
};
