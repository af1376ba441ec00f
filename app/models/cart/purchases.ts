import {
  findWeight,
  getCarryOnWeights,
  getCheckedWeights,
  getSoldWeights,
  HEAVIER_CARRY_ON,
  type Weight,
} from '../base/bagWeights';
import { sumAmounts } from '../base/money';
import { getOriginAndDestinationPerLegCode } from '../trips/segmentCode';
import {
  type AncillaryItem,
  getUpgradePrice,
  isExtra,
  isFree,
  isUnpaid,
  segmentOf,
} from './ancillaryItems';
import type { BaseTraveler } from './BaseTraveler';
import { REMOVED_UPGRADE_QUANTITY } from './CabinUpgradeAncillaryUIModel';
import { SeatUpgradeTypes } from './seatClasses';
import type { SegmentChoice } from './segmentChoices';

export type PurchaseKind = 'seat' | 'bag' | 'carry-on' | 'upgrade' | 'extra';

interface Purchase {
  kind: PurchaseKind;
  /** The product code, by which the content service describes it. */
  type: string;
  quantity: number;
  /** What it costs, in money or in points. */
  total: number;
  points: number;
  /** The flight whose cabin at the front was bought. */
  upgradedFlight?: string;
  /** The numbers of the airline's documents, once it is paid. */
  documents: readonly string[];
  /** How heavy a bag may be, in both systems. */
  weights?: readonly Weight[];
  /** Nothing is due for it: it comes with the fare, or was bought before. */
  owned?: 'included' | 'bought';
}

/** What one of several people gets of it. */
export type PurchaseShare = Pick<Purchase, 'quantity' | 'total' | 'points'> & { name: string };

export interface PurchaseLine extends Purchase {
  /** Who gets it. */
  people: PurchaseShare[];
}

/** What is bought for a flight or leg; without a route, for the whole trip. */
export interface RoutePurchases {
  route: string;
  lines: PurchaseLine[];
}

type Item = Purchase & { code?: string | null; person: string };

const documentsOf = (item: object): string[] =>
  'emd' in item && typeof item.emd === 'string' && item.emd ? [item.emd] : [];

const readSeat = (choice: SegmentChoice, person: string): Item[] => {
  const { seat, segmentCode } = choice;
  const price =
    ('seatSelectionFee' in choice && choice.seatSelectionFee) ||
    (seat && 'currency' in seat ? seat.currency : undefined);
  const paysWithPoints = 'redeemedLQ' in choice && choice.redeemedLQ === true;
  const total = paysWithPoints ? 0 : (price?.total ?? 0);
  const points = paysWithPoints ? (price?.totalLQPoints ?? 0) : 0;
  if (total === 0 && points === 0) return [];
  const type =
    (seat && 'seatUpgradeType' in seat && seat.seatUpgradeType) ||
    SeatUpgradeTypes.SEAT_SELECTION_FEE;
  return [
    {
      kind: 'seat',
      type,
      quantity: 1,
      total,
      points,
      documents: documentsOf(choice),
      code: segmentCode,
      person,
    },
  ];
};

const kindOf = (item: AncillaryItem): PurchaseKind => {
  if (!isExtra(item) || item.isCabinUpgradeAncillary) return 'upgrade';
  if (item.getType() === HEAVIER_CARRY_ON || item.getType() === '0MJ') return 'carry-on';
  return item.isBaggageAncillary ? 'bag' : 'extra';
};

const readExtra = (item: AncillaryItem, person: string): Item[] => {
  const kind = kindOf(item);
  const isRemoved = kind === 'upgrade' && item.quantity === REMOVED_UPGRADE_QUANTITY;
  if (item.quantity <= 0 || isRemoved) return [];
  const paysWithPoints = isExtra(item) && item.redeemedLQ;
  const priceOfExtra = () => (isExtra(item) && !isFree(item) ? item.getPrice() : 0);
  const price = kind === 'upgrade' ? getUpgradePrice(item) : priceOfExtra();
  return [
    {
      kind,
      type: item.getType() ?? '',
      quantity: item.quantity,
      // The parts of a kit stand beside it.
      owned: kind === 'extra' && price === 0 ? 'included' : undefined,
      total: paysWithPoints ? 0 : price,
      points: paysWithPoints ? price : 0,
      upgradedFlight: (kind === 'upgrade' && segmentOf(item)) || undefined,
      documents: documentsOf(item),
      weights: kind === 'bag' && isExtra(item) ? getSoldWeights(item.ancillary) : undefined,
      code: item.segmentCode || item.legCode,
      person,
    },
  ];
};

/** The bags that come with the fare, leg by leg. */
const readIncluded = (traveler: BaseTraveler, person: string): Item[] => {
  const free = { total: 0, points: 0, owned: 'included', type: '', documents: [], person } as const;
  return (traveler.freeBaggageAllowancePerLegsArray ?? []).flatMap(
    ({ legCode: code, freeBaggageAllowance: allowance }) => {
      const { carryOn = 0, checked = 0 } = allowance ?? {};
      const items: Item[] = [
        {
          ...free,
          code,
          kind: 'carry-on',
          quantity: carryOn,
          weights: getCarryOnWeights(allowance),
        },
        {
          ...free,
          code,
          kind: 'bag',
          quantity: checked,
          weights: getCheckedWeights(allowance),
        },
      ];
      return items.filter(({ quantity }) => quantity > 0);
    },
  );
};

const routeOf = (code?: string | null): string => {
  if (!code) return '';
  const { origin, destination } = getOriginAndDestinationPerLegCode(code);
  return `${origin} → ${destination}`;
};

const addShare = (people: PurchaseShare[], { name, quantity, total, points }: PurchaseShare) => {
  const share = people.find((one) => one.name === name);
  if (!share) return people.push({ name, quantity, total, points });
  share.quantity += quantity;
  share.total = sumAmounts([share.total, total]);
  share.points += points;
};

/** In which order the lines of a flight stand. */
const ORDER: readonly string[] = [
  'extra',
  'carry-on/bought',
  'carry-on/included',
  'carry-on',
  'bag',
  'bag/included',
  'bag/bought',
  'upgrade',
  'seat',
];
/** A receipt begins with the bags. */
const ORDER_OF_RECEIPT: readonly string[] = ['bag', ...ORDER];

const rankIn =
  (order: readonly string[]) =>
  ({ kind, owned }: PurchaseLine): number =>
    // The parts of a kit stay beside it.
    order.indexOf(owned && kind !== 'extra' ? `${kind}/${owned}` : kind);

const weightOf = ({ kind, weights = [] }: Purchase): number =>
  (kind === 'bag' && findWeight(weights, 'kg')) || 0;

const merge = (items: readonly Item[], order: readonly string[]): PurchaseLine[] => {
  const lines = new Map<string, PurchaseLine>();
  for (const { person, code: _, ...item } of items) {
    const product = item.kind === 'bag' ? weightOf(item) : item.type;
    const key = `${item.kind}/${product}/${item.owned}/${item.points > 0}`;
    const line = lines.get(key) ?? {
      ...item,
      quantity: 0,
      total: 0,
      points: 0,
      documents: [],
      people: [],
    };
    line.quantity += item.quantity;
    line.total = sumAmounts([line.total, item.total]);
    line.points += item.points;
    line.documents = [...new Set([...line.documents, ...item.documents])];
    if (person) addShare(line.people, { ...item, name: person });
    lines.set(key, line);
  }
  const rank = rankIn(order);
  return [...lines.values()].sort(
    (one, other) =>
      rank(one) - rank(other) ||
      weightOf(one) - weightOf(other) ||
      Number(one.points > 0) - Number(other.points > 0),
  );
};

/** When the flight leaves, or the first one of the leg: 202601310830. What is for the whole trip comes last. */
const departureOf = ({ code }: Item): number => {
  if (!code) return Number.MAX_VALUE;
  return Number(/\d{4}-\d\d-\d\d_\d{4}/.exec(code)?.[0].replace(/\D/g, '') ?? 0);
};

interface Grouping {
  order?: readonly string[];
  /** They are there also without a purchase. */
  legCodes?: readonly string[];
}

const groupByRoute = (
  items: readonly Item[],
  { order = ORDER, legCodes = [] }: Grouping = {},
): RoutePurchases[] => {
  const inOrder = [...items].sort((one, other) => departureOf(one) - departureOf(other));
  const codes = [...legCodes, ...inOrder.map(({ code }) => code)];
  return [...new Set(codes.map(routeOf))].map((route) => ({
    route,
    lines: merge(
      items.filter(({ code }) => routeOf(code) === route),
      order,
    ),
  }));
};

/** What a total holds beside the purchases: the flights of a trip that was held until now. */
export const getPriceOfFlights = (total: number, purchases: readonly RoutePurchases[]): number =>
  sumAmounts([total, ...purchases.flatMap(({ lines }) => lines.map((line) => -line.total))]);

const readUnpaid = (traveler: BaseTraveler): Item[] => {
  const name = traveler.getTravelerName();
  return [
    ...traveler.seatsToPay().flatMap((choice) => readSeat(choice, name)),
    ...traveler.ancillaries.getUnpaidAncillariesByLeg().flatMap((item) => readExtra(item, name)),
  ];
};

/** What the travellers are about to buy, seat by seat and extra by extra. */
export const getPurchasesInCart = (travelers: Iterable<BaseTraveler>): RoutePurchases[] =>
  groupByRoute([...travelers].flatMap(readUnpaid));

/** What those purchases of these kinds cost, in money and in points. */
export const getCostOf = (travelers: Iterable<BaseTraveler>, ...kinds: PurchaseKind[]) => {
  const lines = getPurchasesInCart(travelers)
    .flatMap((route) => route.lines)
    .filter(({ kind }) => kinds.includes(kind));
  return {
    money: sumAmounts(lines.map(({ total }) => total)),
    points: sumAmounts(lines.map(({ points }) => points)),
  };
};

/** What one product costs for all of them, on all legs. */
export const getCostOfProduct = (travelers: Iterable<BaseTraveler>, type: string): number =>
  sumAmounts(
    [...travelers]
      .flatMap(readUnpaid)
      .filter((item) => item.type === type)
      .map(({ total }) => total),
  );

const BAGS: readonly PurchaseKind[] = ['bag', 'carry-on'];

/** The bags, and the weight in the cabin, that were paid before. */
const readOwnBags = (traveler: BaseTraveler): Item[] =>
  traveler
    .getAncillaries()
    .filter((item) => !isUnpaid(item) && BAGS.includes(kindOf(item)))
    .flatMap((item) => readExtra(item, traveler.getTravelerName()))
    .map((item) => ({ ...item, total: 0, points: 0, owned: 'bought' }));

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

/** What a confirmation says that they have bought. What they had before stands there too, as paid. */
export const getConfirmedPurchases = (travelers: Iterable<BaseTraveler>): RoutePurchases[] =>
  groupByRoute(
    [...travelers].flatMap((traveler) => {
      const name = traveler.getTravelerName();
      return [
        ...traveler.seats().flatMap((choice) => readSeat(choice, name)),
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
