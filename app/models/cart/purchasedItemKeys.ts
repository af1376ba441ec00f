import { createItemKey, getItemName } from '../purchases/itemKey';
import type { BaseTraveler } from './BaseTraveler';
import { type AncillaryItem, isTravelerAncillary } from './ancillaryItems';
import { type PurchaseItem, getAncillaryItems, getUnpaidItems } from './purchaseItems';
import type { SegmentChoice } from './segmentChoices';

const PREMIUM_BOOKING_CLASS = 'F';

const createSeatKeys = (owner: string, choices: readonly SegmentChoice[]): string[] =>
  choices.map(({ segmentCode, seat }) =>
    createItemKey(`${owner} seat ${segmentCode ?? ''}`, seat?.code ?? ''),
  );

const createNumberedKeys = (
  owner: string,
  items: readonly PurchaseItem[],
  owned: readonly string[] = [],
): string[] => {
  const keys = [...owned];
  for (const { kind, type, code, quantity } of items) {
    const name = `${owner} ${kind === 'upgrade' ? kind : type} ${code ?? ''}`;
    for (let piece = 0; piece < quantity; piece += 1) {
      keys.push(createItemKey(name, keys.filter((key) => getItemName(key) === name).length + 1));
    }
  }
  return keys.slice(owned.length);
};

/** Returns keys of what the traveler has paid for. Free items prove no payment. */
const getPaidAncillaryKeys = (traveler: BaseTraveler, owner: string): string[] => {
  const isCharged = (item: AncillaryItem) =>
    isTravelerAncillary(item) && item.isPaid && !item.redeemed && !item.redeemedCorporate;
  const items = traveler.getAncillaries().filter(isCharged);
  return createNumberedKeys(
    owner,
    items.flatMap((item) => getAncillaryItems(item, owner)),
  );
};

const getOwnedItemKeysOf = (traveler: BaseTraveler, owner: string): string[] => [
  ...createSeatKeys(
    owner,
    traveler.seats().filter((choice) => 'isPaid' in choice),
  ),
  ...traveler
    .getTravelerSegmentCodesWithBookingClass(PREMIUM_BOOKING_CLASS)
    .map((code) => createItemKey(`${owner} upgrade ${code}`, 1)),
  ...getPaidAncillaryKeys(traveler, owner),
];

/** Father and son can have the same name, so an item belongs to an id. */
const getOwner = (traveler: BaseTraveler): string => traveler.id || traveler.getTravelerName();

/** Orders that former versions of the app have stored name the traveler instead. */
export const getOwnedItemKeys = (traveler: BaseTraveler): string[] =>
  [getOwner(traveler), traveler.getTravelerName()].flatMap((owner) =>
    getOwnedItemKeysOf(traveler, owner),
  );

export const getOrderedItemKeys = (traveler: BaseTraveler): string[] => {
  const owner = getOwner(traveler);
  const items = getUnpaidItems(traveler).filter(({ total, points }) => total > 0 || points > 0);
  const seats = items.filter(({ kind }) => kind === 'seat').map(({ code }) => code);
  return [
    ...createSeatKeys(
      owner,
      traveler.getUnpaidSeats().filter(({ segmentCode }) => seats.includes(segmentCode)),
    ),
    ...createNumberedKeys(
      owner,
      items.filter(({ kind }) => kind !== 'seat'),
      getPaidAncillaryKeys(traveler, owner),
    ),
  ];
};
