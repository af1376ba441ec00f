import { findWeight } from '../base/bagWeights';
import { sumAmounts } from '../base/money';
import { formatRoute } from '../trips/segmentCode';
import type { Purchase, PurchaseItem } from './purchaseItems';

export type PurchaseShare = Pick<Purchase, 'quantity' | 'total' | 'points'> & { name: string };

export interface PurchaseLine extends Purchase {
  shares: PurchaseShare[];
}

/** `route` is empty for items of the whole trip. */
export interface RoutePurchases {
  route: string;
  lines: PurchaseLine[];
}

const addShare = (shares: PurchaseShare[], { name, quantity, total, points }: PurchaseShare) => {
  const share = shares.find((entry) => entry.name === name);
  if (!share) return shares.push({ name, quantity, total, points });
  share.quantity += quantity;
  share.total = sumAmounts([share.total, total]);
  share.points += points;
};

const LINE_ORDER: readonly string[] = [
  'extra',
  'carry-on/bought',
  'carry-on/included',
  'carry-on',
  'bag',
  'bag/included',
  'bag/bought',
  'upgrade',
  'seat',
  'seat/included',
];
export const RECEIPT_LINE_ORDER: readonly string[] = ['bag', ...LINE_ORDER];

const createLineRanking =
  (order: readonly string[]) =>
  ({ kind, ownership }: PurchaseLine): number =>
    // Keep the included parts of a kit next to the kit.
    order.indexOf(ownership && kind !== 'extra' ? `${kind}/${ownership}` : kind);

const getBagWeight = ({ weights = [] }: Purchase): number =>
  findWeight(weights, 'kg') || findWeight(weights, 'lb') || 0;

const mergeItems = (items: readonly PurchaseItem[], order: readonly string[]): PurchaseLine[] => {
  const lines = new Map<string, PurchaseLine>();
  for (const { travelerName, code: _, ...item } of items) {
    const product = item.kind === 'bag' ? '' : item.type;
    const key = [item.kind, product, getBagWeight(item), item.ownership, item.points > 0].join();
    const line = lines.get(key) ?? {
      ...item,
      quantity: 0,
      total: 0,
      points: 0,
      emdNumbers: [],
      shares: [],
    };
    line.quantity += item.quantity;
    line.total = sumAmounts([line.total, item.total]);
    line.points += item.points;
    line.emdNumbers = [...new Set([...line.emdNumbers, ...item.emdNumbers])];
    if (travelerName) addShare(line.shares, { ...item, name: travelerName });
    lines.set(key, line);
  }
  const rank = createLineRanking(order);
  return [...lines.values()].sort(
    (first, second) =>
      rank(first) - rank(second) ||
      getBagWeight(first) - getBagWeight(second) ||
      Number(first.points > 0) - Number(second.points > 0),
  );
};

/**
 * Returns the first departure as a number, such as 202601310830. Items for the whole trip come
 * last.
 */
const getDepartureSortValue = ({ code }: PurchaseItem): number => {
  if (!code) return Number.MAX_VALUE;
  return Number(/\d{4}-\d\d-\d\d_\d{4}/.exec(code)?.[0].replace(/\D/g, '') ?? 0);
};

interface Grouping {
  order?: readonly string[];
  legCodes?: readonly string[];
}

export const groupByRoute = (
  items: readonly PurchaseItem[],
  { order = LINE_ORDER, legCodes = [] }: Grouping = {},
): RoutePurchases[] => {
  const inOrder = [...items].sort(
    (first, second) => getDepartureSortValue(first) - getDepartureSortValue(second),
  );
  const codes = [...legCodes, ...inOrder.map(({ code }) => code)];
  return [...new Set(codes.map(formatRoute))].map((route) => ({
    route,
    lines: mergeItems(
      items.filter(({ code }) => formatRoute(code) === route),
      order,
    ),
  }));
};
