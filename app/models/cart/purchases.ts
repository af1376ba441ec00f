import { sumAmounts } from '../base/money';
import { isExtra, isFree, isUnpaid } from './ancillaryItems';
import type { BaseTraveler } from './BaseTraveler';
import type { PointsOfOrder } from './pointsOfOrder';
import {
  type PurchaseItem,
  type PurchaseKind,
  readExtra,
  readIncluded,
  readOwnBags,
  readSeat,
  readUnpaid,
} from './purchaseItems';
import { groupByRoute, ORDER_OF_RECEIPT, type RoutePurchases } from './purchaseLines';

/** What a total holds beside the purchases: the flights of a trip that was held until now. */
export const getPriceOfFlights = (total: number, purchases: readonly RoutePurchases[]): number =>
  sumAmounts([total, ...purchases.flatMap(({ lines }) => lines.map((line) => -line.total))]);

/** What the travellers are about to buy, seat by seat and extra by extra. */
export const getPurchasesInCart = (travelers: Iterable<BaseTraveler>): RoutePurchases[] =>
  groupByRoute([...travelers].flatMap(readUnpaid));

const sumUp = (travelers: Iterable<BaseTraveler>, isWanted: (item: PurchaseItem) => boolean) => {
  const items = [...travelers].flatMap(readUnpaid).filter(isWanted);
  return {
    money: sumAmounts(items.map(({ total }) => total)),
    points: sumAmounts(items.map(({ points }) => points)),
  };
};

/** What those purchases of these kinds cost, in money and in points. */
export const getCostOf = (travelers: Iterable<BaseTraveler>, ...kinds: PurchaseKind[]) =>
  sumUp(travelers, ({ kind }) => kinds.includes(kind));

/** What one product costs for all of them, on all legs. */
export const getCostOfProduct = (travelers: Iterable<BaseTraveler>, code: string): number =>
  sumUp(travelers, ({ type }) => type === code).money;

/** What they have on a leg already, and all that they are about to buy. */
export const getCartContents = (
  travelers: Iterable<BaseTraveler>,
  legCode?: string,
): RoutePurchases[] => {
  const people = [...travelers];
  const own = people.flatMap((traveler) => [
    ...readIncluded(traveler, traveler.getTravelerName()),
    ...readOwnBags(traveler),
  ]);
  return groupByRoute([
    ...own.filter(({ code }) => code === legCode),
    ...people.flatMap(readUnpaid),
  ]);
};

/** What one of them takes along: the bags of the fare, and the extras that are yet to be paid, on each of these legs. */
export const getExtrasOfTraveler = (
  traveler: BaseTraveler,
  legCodes?: readonly string[],
): RoutePurchases[] =>
  groupByRoute(
    [
      ...readIncluded(traveler, ''),
      ...traveler.ancillaries.getUnpaidAncillariesByLeg().flatMap((item) => {
        // The free bags of a tier or a card stand with those of the fare.
        const owned = isExtra(item) && isFree(item) ? ('included' as const) : undefined;
        return readExtra(item, '').map((line) => ({ ...line, owned: owned ?? line.owned }));
      }),
    ],
    { legCodes },
  );

interface Confirmed {
  cart: { getTravelerArray(): readonly BaseTraveler[] };
  points: PointsOfOrder;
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
            readSeat(choice, name, forPoints.includes(choice.segmentCode ?? '')),
          ),
        ...traveler
          .getAncillaries()
          .filter(isUnpaid)
          .flatMap((item) => readExtra(item, name)),
      ];
    }),
    { order: ORDER_OF_RECEIPT },
  );

/** The lines of some kinds alone, with what they cost together. */
export const pickPurchases = (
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
