import { createItemKey, getItemName } from '../purchases/itemKey';
import type { BaseTraveler } from './BaseTraveler';
import { isUnpaid } from './ancillaryItems';
import { type PurchaseItem, getAncillaryItems, getUnpaidItems } from './purchaseItems';
import type { SegmentChoice } from './segmentChoices';

const PREMIUM_BOOKING_CLASS = 'F';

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

/** Returns one key per piece. Numbers continue after the pieces in `owned`. */
const createNumberedKeys = (
  items: readonly PurchaseItem[],
  owned: readonly string[] = [],
): string[] => {
  const keys = [...owned];
  for (const item of items) {
    const name = formatItemName(item);
    for (let piece = 0; piece < item.quantity; piece += 1) {
      keys.push(createItemKey(name, keys.filter((key) => getItemName(key) === name).length + 1));
    }
  }
  return keys.slice(owned.length);
};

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

/**
 * Returns keys of the items that the traveler pays for with this cart. Free bags are left out:
 * another order could have added them, so they do not prove that this order succeeded.
 */
export const getOrderedItemKeys = (traveler: BaseTraveler): string[] => {
  const items = getUnpaidItems(traveler);
  const seats = items.filter(({ kind }) => kind === 'seat').map(({ code }) => code);
  const ancillaries = items.filter(({ kind }) => kind !== 'seat');
  const owned = createNumberedKeys(getPaidAncillaryItems(traveler));
  const free = createNumberedKeys(
    ancillaries.filter((item) => !isCharged(item)),
    owned,
  );
  return [
    ...createSeatKeys(
      traveler,
      traveler.getUnpaidSeats().filter(({ segmentCode }) => seats.includes(segmentCode)),
    ),
    ...createNumberedKeys(ancillaries.filter(isCharged), [...owned, ...free]),
  ];
};
