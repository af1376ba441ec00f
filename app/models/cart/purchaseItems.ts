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
  type: string;
  quantity: number;
  /** Price in money. An item costs either money or points. */
  total: number;
  points: number;
  upgradedFlight?: string;
  emdNumbers: readonly string[];
  /** Weight limit of a bag, in kilograms and in pounds. */
  weights?: readonly Weight[];
  /** Set if nothing is due for the item: the fare includes it, or it was bought before. */
  ownership?: 'included' | 'bought';
}

/**
 * An item of one traveler. `code` is a segment or a leg. Without it, the item is for the whole
 * trip.
 */
export type PurchaseItem = Purchase & { code?: string | null; travelerName: string };

const getDocumentNumbers = (item: object): string[] =>
  'emd' in item && typeof item.emd === 'string' && item.emd ? [item.emd] : [];

const createSeatItem = (
  choice: SegmentChoice,
  travelerName: string,
  paysWithPoints = 'redeemedLQ' in choice && choice.redeemedLQ === true,
): PurchaseItem => {
  const { seat, segmentCode } = choice;
  const price =
    ('seatSelectionFee' in choice && choice.seatSelectionFee) ||
    (seat && 'currency' in seat ? seat.currency : undefined);
  const type =
    (seat && 'seatUpgradeType' in seat && seat.seatUpgradeType) ||
    SeatUpgradeTypes.SEAT_SELECTION_FEE;
  return {
    kind: 'seat',
    type,
    quantity: 1,
    total: paysWithPoints ? 0 : (price?.total ?? 0),
    points: paysWithPoints ? (price?.totalLQPoints ?? 0) : 0,
    emdNumbers: getDocumentNumbers(choice),
    code: segmentCode,
    travelerName,
  };
};

const hasPrice = ({ total, points }: PurchaseItem): boolean => total !== 0 || points !== 0;

/** Returns nothing for a seat without a price. */
export const getSeatItems = (...seat: Parameters<typeof createSeatItem>): PurchaseItem[] =>
  [createSeatItem(...seat)].filter(hasPrice);

/** Seats that cost the traveler nothing, also because of their tier. */
export const getFreeSeats = (traveler: BaseTraveler, travelerName: string): PurchaseItem[] => {
  const unpaidSeats = traveler.getUnpaidSeats();
  return traveler
    .seats()
    .filter((choice) => choice.getSeatCode() && !('isPaid' in choice))
    .map((choice) => ({ choice, item: createSeatItem(choice, travelerName) }))
    .filter(({ choice, item }) => !unpaidSeats.includes(choice) || !hasPrice(item))
    .map(({ item }) => ({ ...item, total: 0, points: 0, ownership: 'included' }));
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
  const getAncillaryPrice = () =>
    isTravelerAncillary(item) && !isFree(item) ? item.getPrice() : 0;
  const price = kind === 'upgrade' ? getUpgradePrice(item) : getAncillaryPrice();
  return [
    {
      kind,
      type: item.getType() ?? '',
      quantity: item.quantity,
      // The parts of a kit are separate items without a price.
      ownership: kind === 'extra' && price === 0 ? 'included' : undefined,
      total: paysWithPoints ? 0 : price,
      points: paysWithPoints ? price : 0,
      upgradedFlight: (kind === 'upgrade' && getItemSegmentCode(item)) || undefined,
      emdNumbers: getDocumentNumbers(item),
      weights:
        kind === 'bag' && isTravelerAncillary(item) ? getProductWeights(item.ancillary) : undefined,
      code: item.segmentCode || item.legCode,
      travelerName,
    },
  ];
};

export const getIncludedBags = (traveler: BaseTraveler, travelerName: string): PurchaseItem[] => {
  const free = {
    total: 0,
    points: 0,
    ownership: 'included',
    type: '',
    emdNumbers: [],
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

export const getUnpaidItems = (traveler: BaseTraveler): PurchaseItem[] => {
  const name = traveler.getTravelerName();
  const getIncludedWeights = ({ legCode }: AncillaryItem) =>
    getCheckedWeights(
      traveler.freeBaggageAllowancePerLegsArray?.find((allowance) => allowance.legCode === legCode)
        ?.freeBaggageAllowance,
    );
  const toPurchaseItems = (item: AncillaryItem) =>
    getAncillaryItems(item, name).map((line) =>
      line.kind === 'bag' && isTravelerAncillary(item) && isFree(item)
        ? { ...line, weights: getIncludedWeights(item) }
        : line,
    );
  return [
    ...traveler.getUnpaidSeats().flatMap((choice) => getSeatItems(choice, name)),
    ...traveler.ancillaries.getUnpaidAncillariesByLeg().flatMap(toPurchaseItems),
  ];
};

const BAGS: readonly PurchaseKind[] = ['bag', 'carry-on'];

/** Special baggage such as golf clubs counts as a bag here, although its kind is 'extra'. */
const isBagItem = (item: AncillaryItem): boolean =>
  BAGS.includes(getPurchaseKind(item)) ||
  (isTravelerAncillary(item) && item.isSpecialBaggageAncillary);

export const getPaidBags = (traveler: BaseTraveler): PurchaseItem[] =>
  traveler
    .getAncillaries()
    .filter((item) => !isUnpaid(item) && isBagItem(item))
    .flatMap((item) => getAncillaryItems(item, traveler.getTravelerName()))
    .map((item) => ({ ...item, total: 0, points: 0, ownership: 'bought' }));
