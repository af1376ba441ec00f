import { sumAmounts } from '../base/money';
import { isTravelerAncillary, isFree, isUnpaid } from './ancillaryItems';
import type { BaseTraveler } from './BaseTraveler';
import type { OrderPoints } from './orderPoints';
import {
  type PurchaseItem,
  type PurchaseKind,
  getAncillaryItems,
  getIncludedBags,
  getPaidBags,
  getSeatItems,
  getUnpaidItems,
} from './purchaseItems';
import { groupByRoute, RECEIPT_LINE_ORDER, type RoutePurchases } from './purchaseLines';

/** What a total holds beside the purchases: the flights of a trip that was held until now. */
export const getFlightsPrice = (total: number, purchases: readonly RoutePurchases[]): number =>
  sumAmounts([total, ...purchases.flatMap(({ lines }) => lines.map((line) => -line.total))]);

/** What the travellers are about to buy, seat by seat and extra by extra. */
export const getPurchasesInCart = (travelers: Iterable<BaseTraveler>): RoutePurchases[] =>
  groupByRoute([...travelers].flatMap(getUnpaidItems));

const sumItems = (travelers: Iterable<BaseTraveler>, isWanted: (item: PurchaseItem) => boolean) => {
  const items = [...travelers].flatMap(getUnpaidItems).filter(isWanted);
  return {
    money: sumAmounts(items.map(({ total }) => total)),
    points: sumAmounts(items.map(({ points }) => points)),
  };
};

/** What those purchases of these kinds cost, in money and in points. */
export const getPurchaseCost = (travelers: Iterable<BaseTraveler>, ...kinds: PurchaseKind[]) =>
  sumItems(travelers, ({ kind }) => kinds.includes(kind));

/** What one product costs for all of them, on all legs. */
export const getProductCost = (travelers: Iterable<BaseTraveler>, code: string): number =>
  sumItems(travelers, ({ type }) => type === code).money;

/** What they have on a leg already, and all that they are about to buy. */
export const getCartContents = (
  travelers: Iterable<BaseTraveler>,
  legCode?: string,
): RoutePurchases[] => {
  const people = [...travelers];
  const own = people.flatMap((traveler) => [
    ...getIncludedBags(traveler, traveler.getTravelerName()),
    ...getPaidBags(traveler),
  ]);
  return groupByRoute([
    ...own.filter(({ code }) => code === legCode),
    ...people.flatMap(getUnpaidItems),
  ]);
};

/** What one of them takes along: the bags of the fare, and the extras that are yet to be paid, on each of these legs. */
export const getTravelerPurchases = (
  traveler: BaseTraveler,
  legCodes?: readonly string[],
): RoutePurchases[] =>
  groupByRoute(
    [
      ...getIncludedBags(traveler, ''),
      ...traveler.ancillaries.getUnpaidAncillariesByLeg().flatMap((item) => {
        // The free bags of a tier or a card stand with those of the fare.
        const owned = isTravelerAncillary(item) && isFree(item) ? ('included' as const) : undefined;
        return getAncillaryItems(item, '').map((line) => ({
          ...line,
          ownership: owned ?? line.ownership,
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

/** What a confirmation says that they have bought. What they had before stands there too, as paid. */
export const getConfirmedPurchases = ({
  cart,
  points,
  purchases,
}: Confirmed): readonly RoutePurchases[] =>
  purchases ??
  groupByRoute(
    cart.getTravelerArray().flatMap((traveler) => {
      const name = traveler.getTravelerName();
      const forPoints = points.seats[traveler.id ?? ''] ?? [];
      return [
        ...traveler
          .seats()
          .flatMap((choice) =>
            getSeatItems(choice, name, forPoints.includes(choice.segmentCode ?? '')),
          ),
        ...traveler
          .getAncillaries()
          .filter(isUnpaid)
          .flatMap((item) => getAncillaryItems(item, name)),
      ];
    }),
    { order: RECEIPT_LINE_ORDER },
  );

/** The lines of some kinds alone, with what they cost together. */
export const filterPurchases = (
  purchases: readonly RoutePurchases[],
  isWanted: (kind: PurchaseKind) => boolean,
) => {
  const picked = purchases
    .map(({ route, lines }) => ({ route, lines: lines.filter(({ kind }) => isWanted(kind)) }))
    .filter(({ lines }) => lines.length > 0);
  const lines = picked.flatMap((one) => one.lines);
  return {
    purchases: picked,
    total: sumAmounts(lines.map(({ total }) => total)),
    points: lines.reduce((sum, { points }) => sum + points, 0),
  };
};
