import {
  getCarryOnWeights,
  getCheckedWeights,
  getProductWeights,
  type Weight,
} from '../base/bagWeights';
import {
  type AncillaryItem,
  getUpgradePrice,
  isTravelerAncillary,
  isFree,
  isUnpaid,
  getItemSegmentCode,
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
  ownership?: 'included' | 'bought';
}

/** What one person gets for a flight or a leg; without a code, for the whole trip. */
export type PurchaseItem = Purchase & { code?: string | null; travelerName: string };

const getDocumentNumbers = (item: object): string[] =>
  'emd' in item && typeof item.emd === 'string' && item.emd ? [item.emd] : [];

export const getSeatItems = (
  choice: SegmentChoice,
  travelerName: string,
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
      documents: getDocumentNumbers(choice),
      code: segmentCode,
      travelerName,
    },
  ];
};

const getPurchaseKind = (item: AncillaryItem): PurchaseKind => {
  if (!isTravelerAncillary(item) || item.isCabinUpgradeAncillary) return 'upgrade';
  if (carryOnBaggageTypeArray.includes(item.getType() ?? '')) return 'carry-on';
  return item.isBaggageAncillary ? 'bag' : 'extra';
};

export const getAncillaryItems = (item: AncillaryItem, travelerName: string): PurchaseItem[] => {
  const kind = getPurchaseKind(item);
  const isRemoved = kind === 'upgrade' && item.quantity === REMOVED_UPGRADE_QUANTITY;
  if (item.quantity <= 0 || isRemoved) return [];
  const paysWithPoints = isTravelerAncillary(item) && item.redeemedLQ;
  const priceOfExtra = () => (isTravelerAncillary(item) && !isFree(item) ? item.getPrice() : 0);
  const price = kind === 'upgrade' ? getUpgradePrice(item) : priceOfExtra();
  return [
    {
      kind,
      type: item.getType() ?? '',
      quantity: item.quantity,
      // The parts of a kit stand beside it.
      ownership: kind === 'extra' && price === 0 ? 'included' : undefined,
      total: paysWithPoints ? 0 : price,
      points: paysWithPoints ? price : 0,
      upgradedFlight: (kind === 'upgrade' && getItemSegmentCode(item)) || undefined,
      documents: getDocumentNumbers(item),
      weights:
        kind === 'bag' && isTravelerAncillary(item) ? getProductWeights(item.ancillary) : undefined,
      code: item.segmentCode || item.legCode,
      travelerName,
    },
  ];
};

/** The bags that come with the fare, leg by leg. */
export const getIncludedBags = (traveler: BaseTraveler, travelerName: string): PurchaseItem[] => {
  const free = {
    total: 0,
    points: 0,
    ownership: 'included',
    type: '',
    documents: [],
    travelerName,
  } as const;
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
export const getUnpaidItems = (traveler: BaseTraveler): PurchaseItem[] => {
  const name = traveler.getTravelerName();
  // A bag that costs nothing may weigh what those of the fare may.
  const weighFree = ({ legCode }: AncillaryItem) =>
    getCheckedWeights(
      traveler.freeBaggageAllowancePerLegsArray?.find((one) => one.legCode === legCode)
        ?.freeBaggageAllowance,
    );
  const readNew = (item: AncillaryItem) =>
    getAncillaryItems(item, name).map((line) =>
      line.kind === 'bag' && isTravelerAncillary(item) && isFree(item)
        ? { ...line, weights: weighFree(item) }
        : line,
    );
  return [
    ...traveler.getUnpaidSeats().flatMap((choice) => getSeatItems(choice, name)),
    ...traveler.ancillaries.getUnpaidAncillariesByLeg().flatMap(readNew),
  ];
};

const BAGS: readonly PurchaseKind[] = ['bag', 'carry-on'];

/** Golf clubs are a bag, and have a line of their own. */
const isBagItem = (item: AncillaryItem): boolean =>
  BAGS.includes(getPurchaseKind(item)) ||
  (isTravelerAncillary(item) && item.isSpecialBaggageAncillary);

/** The bags, and the weight in the cabin, that were paid before. */
export const getPaidBags = (traveler: BaseTraveler): PurchaseItem[] =>
  traveler
    .getAncillaries()
    .filter((item) => !isUnpaid(item) && isBagItem(item))
    .flatMap((item) => getAncillaryItems(item, traveler.getTravelerName()))
    .map((item) => ({ ...item, total: 0, points: 0, ownership: 'bought' }));
