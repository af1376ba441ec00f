import {
  getCarryOnWeights,
  getCheckedWeights,
  getSoldWeights,
  type Weight,
} from '../base/bagWeights';
import {
  type AncillaryItem,
  getUpgradePrice,
  isExtra,
  isFree,
  isUnpaid,
  segmentOf,
} from './ancillaryItems';
import { carryOnBaggageTypeArray } from './ancillaryTypes';
import type { BaseTraveler } from './BaseTraveler';
import { REMOVED_UPGRADE_QUANTITY } from './CabinUpgradeAncillaryUIModel';
import { SeatUpgradeTypes } from './seatClasses';
import type { SegmentChoice } from './segmentChoices';

export type PurchaseKind = 'seat' | 'bag' | 'carry-on' | 'upgrade' | 'extra';

export interface Purchase {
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

/** What one person gets for a flight or a leg; without a code, for the whole trip. */
export type PurchaseItem = Purchase & { code?: string | null; person: string };

const documentsOf = (item: object): string[] =>
  'emd' in item && typeof item.emd === 'string' && item.emd ? [item.emd] : [];

export const readSeat = (
  choice: SegmentChoice,
  person: string,
  paysWithPoints = 'redeemedLQ' in choice && choice.redeemedLQ === true,
): PurchaseItem[] => {
  const { seat, segmentCode } = choice;
  const price =
    ('seatSelectionFee' in choice && choice.seatSelectionFee) ||
    (seat && 'currency' in seat ? seat.currency : undefined);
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
  if (carryOnBaggageTypeArray.includes(item.getType() ?? '')) return 'carry-on';
  return item.isBaggageAncillary ? 'bag' : 'extra';
};

export const readExtra = (item: AncillaryItem, person: string): PurchaseItem[] => {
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
export const readIncluded = (traveler: BaseTraveler, person: string): PurchaseItem[] => {
  const free = { total: 0, points: 0, owned: 'included', type: '', documents: [], person } as const;
  return (traveler.freeBaggageAllowancePerLegsArray ?? []).flatMap(
    ({ legCode: code, freeBaggageAllowance: allowance }) => {
      const { carryOn = 0, checked = 0 } = allowance ?? {};
      const items: PurchaseItem[] = [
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

/** What somebody is about to buy. */
export const readUnpaid = (traveler: BaseTraveler): PurchaseItem[] => {
  const name = traveler.getTravelerName();
  // A bag that costs nothing may weigh what those of the fare may.
  const weighFree = ({ legCode }: AncillaryItem) =>
    getCheckedWeights(
      traveler.freeBaggageAllowancePerLegsArray?.find((one) => one.legCode === legCode)
        ?.freeBaggageAllowance,
    );
  const readNew = (item: AncillaryItem) =>
    readExtra(item, name).map((line) =>
      line.kind === 'bag' && isExtra(item) && isFree(item)
        ? { ...line, weights: weighFree(item) }
        : line,
    );
  return [
    ...traveler.seatsToPay().flatMap((choice) => readSeat(choice, name)),
    ...traveler.ancillaries.getUnpaidAncillariesByLeg().flatMap(readNew),
  ];
};

const BAGS: readonly PurchaseKind[] = ['bag', 'carry-on'];

/** Golf clubs are a bag, and have a line of their own. */
const isOfBags = (item: AncillaryItem): boolean =>
  BAGS.includes(kindOf(item)) || (isExtra(item) && item.isSpecialBaggageAncillary);

/** The bags, and the weight in the cabin, that were paid before. */
export const readOwnBags = (traveler: BaseTraveler): PurchaseItem[] =>
  traveler
    .getAncillaries()
    .filter((item) => !isUnpaid(item) && isOfBags(item))
    .flatMap((item) => readExtra(item, traveler.getTravelerName()))
    .map((item) => ({ ...item, total: 0, points: 0, owned: 'bought' }));
