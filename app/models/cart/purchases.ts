/*
 * Turns the unpaid, included and confirmed items of travelers into purchase lines grouped by
 * route, and adds up what they cost. The functions flatten the travelers' items with the getters
 * of purchaseItems and pass the flat list to groupByRoute, while sums go through sumAmounts.
 * Before the payment the lines come from getUnpaidItems. After it, getConfirmedPurchases uses a
 * list that was handed over or else rebuilds one from the confirmed cart.
 */
import { sumAmounts } from '../base/money';
import { isTravelerAncillary, isFree, isUnpaid } from './ancillaryItems';
import type { BaseTraveler } from './BaseTraveler';
import type { OrderPoints } from './orderPoints';
import {
  type PurchaseItem,
  type PurchaseKind,
  getAncillaryItems,
  getFreeSeats,
  getIncludedBags,
  getPaidBags,
  getSeatItems,
  getUnpaidItems,
} from './purchaseItems';
import { groupByRoute, RECEIPT_LINE_ORDER, type RoutePurchases } from './purchaseLines';

/**
 * Returns the part of the total that pays for flights: those of a reservation that was on hold
 * until now.
 */
export const getFlightsPrice = (total: number, purchases: readonly RoutePurchases[]): number =>
  sumAmounts([total, ...purchases.flatMap(({ lines }) => lines.map((line) => -line.total))]);

export const getPurchasesInCart = (travelers: Iterable<BaseTraveler>): RoutePurchases[] =>
  groupByRoute([...travelers].flatMap(getUnpaidItems));

/**
 * Money and points are summed over the same filtered items, so both figures describe one
 * selection.
 */
const sumItems = (travelers: Iterable<BaseTraveler>, matches: (item: PurchaseItem) => boolean) => {
  const items = [...travelers].flatMap(getUnpaidItems).filter(matches);
  return {
    money: sumAmounts(items.map(({ total }) => total)),
    points: sumAmounts(items.map(({ points }) => points)),
  };
};

/**
 * With no kinds given, includes matches nothing and no item is counted.
 */
export const getPurchaseCost = (travelers: Iterable<BaseTraveler>, ...kinds: PurchaseKind[]) =>
  sumItems(travelers, ({ kind }) => kinds.includes(kind));

export const getProductCost = (travelers: Iterable<BaseTraveler>, code: string): number =>
  sumItems(travelers, ({ type }) => type === code).money;

export const getCartContents = (
  travelers: Iterable<BaseTraveler>,
  legCode?: string,
): RoutePurchases[] => {
  // The travelers are walked three times below. A one-pass iterator would be used up by the first
  // walk, so they are copied into an array.
  const travelerList = [...travelers];
  const ownedItems = travelerList.flatMap((traveler) => [
    ...getIncludedBags(traveler, traveler.getTravelerName()),
    ...getPaidBags(traveler),
  ]);
  // Only the owned bags are narrowed to legCode; free seats and unpaid items of other legs stay
  // in. Without legCode, just the bags whose code is undefined pass.
  return groupByRoute([
    ...ownedItems.filter(({ code }) => code === legCode),
    ...travelerList.flatMap((traveler) => getFreeSeats(traveler, traveler.getTravelerName())),
    ...travelerList.flatMap(getUnpaidItems),
  ]);
};

export const getTravelerPurchases = (
  traveler: BaseTraveler,
  legCodes?: readonly string[],
): RoutePurchases[] =>
  groupByRoute(
    [
      ...getIncludedBags(traveler, ''),
      ...traveler.ancillaries.getUnpaidAncillariesByLeg().flatMap((item) => {
        // Free bags of a tier or a card are listed with those of the fare.
        const freeOwnership =
          isTravelerAncillary(item) && isFree(item) ? ('included' as const) : undefined;
        // Copies the line to replace its ownership. Items that are not free keep the ownership
        // they came with.
        return getAncillaryItems(item, '').map((line) => ({
          ...line,
          ownership: freeOwnership ?? line.ownership,
        }));
      }),
    ],
    { legCodes },
  );

interface Confirmed {
  cart: { getTravelerArray(): readonly BaseTraveler[] };
  points: OrderPoints;
  purchases?: readonly RoutePurchases[];
}

/**
 * Returns the items of this purchase. A confirmation also contains items that were paid before;
 * these are left out.
 */
export const getConfirmedPurchases = ({
  cart,
  points,
  purchases,
}: Confirmed): readonly RoutePurchases[] =>
  purchases ??
  groupByRoute(
    cart.getTravelerArray().flatMap((traveler) => {
      const name = traveler.getTravelerName();
      // A traveler without an entry gets an empty list, so that includes answers false for each
      // seat.
      const segmentsPaidWithPoints = points.seats[traveler.id ?? ''] ?? [];
      return [
        ...traveler
          .seats()
          .flatMap((choice) =>
            getSeatItems(choice, name, segmentsPaidWithPoints.includes(choice.segmentCode ?? '')),
          ),
        ...traveler
          .getAncillaries()
          .filter(isUnpaid)
          .flatMap((item) => getAncillaryItems(item, name)),
      ];
    }),
    { order: RECEIPT_LINE_ORDER },
  );

/**
 * Totals cover just the lines that are kept. If one route has a line of kind X and another has
 * lines of kinds X and Y, filtering for Y leaves the second route with one line.
 */
export const filterPurchases = (
  purchases: readonly RoutePurchases[],
  matches: (kind: PurchaseKind) => boolean,
) => {
  const matching = purchases
    .map(({ route, lines }) => ({ route, lines: lines.filter(({ kind }) => matches(kind)) }))
    .filter(({ lines }) => lines.length > 0);
  const lines = matching.flatMap((purchase) => purchase.lines);
  return {
    purchases: matching,
    total: sumAmounts(lines.map(({ total }) => total)),
    points: lines.reduce((sum, { points }) => sum + points, 0),
  };
};
