import { createItemKey, getItemName } from '../purchases/itemKey';
import type { BaseTraveler } from './BaseTraveler';
import { isUnpaid } from './ancillaryItems';
import { type PurchaseItem, getAncillaryItems, getUnpaidItems } from './purchaseItems';
import type { SegmentChoice } from './segmentChoices';

/** Of those who sit in the cabin in front. */
const PREMIUM_BOOKING_CLASS = 'F';

/** A cabin or an extra of somebody on a flight, a leg or the whole trip. */
const formatItemName = ({ travelerName, kind, type, code }: PurchaseItem): string =>
  `${travelerName} ${kind === 'upgrade' ? kind : type} ${code ?? ''}`;

const createSeatKeys = (traveler: BaseTraveler, choices: readonly SegmentChoice[]): string[] =>
  choices.map(({ segmentCode, seat }) =>
    createItemKey(`${traveler.getTravelerName()} seat ${segmentCode ?? ''}`, seat?.code ?? ''),
  );

const getPaidAncillaryItems = (traveler: BaseTraveler): PurchaseItem[] =>
  traveler
    .getAncillaries()
    .filter((item) => !isUnpaid(item))
    .flatMap((item) => getAncillaryItems(item, traveler.getTravelerName()));

/** Each piece by itself, after as many as somebody has already. */
const createNumberedKeys = (
  items: readonly PurchaseItem[],
  owned: readonly string[] = [],
): string[] => {
  const things = [...owned];
  for (const item of items) {
    const name = formatItemName(item);
    for (let piece = 0; piece < item.quantity; piece += 1) {
      things.push(
        createItemKey(name, things.filter((thing) => getItemName(thing) === name).length + 1),
      );
    }
  }
  return things.slice(owned.length);
};

/** All that somebody has, as the airline knows it. */
export const getOwnedItemKeys = (traveler: BaseTraveler): string[] => [
  ...createSeatKeys(
    traveler,
    traveler.seats().filter((choice) => 'isPaid' in choice),
  ),
  ...traveler
    .getTravelerSegmentCodesWithBookingClass(PREMIUM_BOOKING_CLASS)
    .map((code) => createItemKey(`${traveler.getTravelerName()} upgrade ${code}`, 1)),
  ...createNumberedKeys(getPaidAncillaryItems(traveler)),
];

const isCharged = ({ total, points }: PurchaseItem): boolean => total > 0 || points > 0;

/** What somebody pays for with their cart. A free bag beside it can be had by another order, and tells nothing of this one. */
export const getOrderedItemKeys = (traveler: BaseTraveler): string[] => {
  const items = getUnpaidItems(traveler);
  const seats = items.filter(({ kind }) => kind === 'seat').map(({ code }) => code);
  const extras = items.filter(({ kind }) => kind !== 'seat');
  const owned = createNumberedKeys(getPaidAncillaryItems(traveler));
  const free = createNumberedKeys(
    extras.filter((item) => !isCharged(item)),
    owned,
  );
  return [
    ...createSeatKeys(
      traveler,
      traveler.getUnpaidSeats().filter(({ segmentCode }) => seats.includes(segmentCode)),
    ),
    ...createNumberedKeys(extras.filter(isCharged), [...owned, ...free]),
  ];
};
