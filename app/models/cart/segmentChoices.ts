import { createRecordClass } from '../base/ComposableImmutable';
import { CurrencyValueUIModel, type CurrencyValue } from '../base/CurrencyValueUIModel';
import {
  NO_UPGRADE_COST,
  SeatChoiceFareUpgradeUIModel,
  SeatChoiceUIModel,
  SeatChoiceUpsellUIModel,
  SeatChoiceWaivedUpgradeUIModel,
  type AnySeatRecord,
  type SeatChoice,
  type UpgradeTotal,
} from './seatChoices';
import { SEAT_CHOICE_CLASSES, SEGMENT_CHOICE_CLASSES, SeatUpgradeTypes } from './seatClasses';

export interface SegmentChoiceRecord {
  segmentClass?: string;
  seat?: AnySeatRecord | SeatChoice | null;
  seatChoiceClass?: string | null;
  seatSelectionFee?: CurrencyValue | null;
  segmentCode?: string;
  redeemedLQ?: boolean;
  purchaseIdLQ?: unknown;
  unitIdLQ?: unknown;
  paidSeat?: boolean;
  emd?: unknown;
}

function createSeatChoice(
  seat: AnySeatRecord | SeatChoice | null | undefined,
  seatChoiceClass: string | null | undefined,
): SeatChoice | null {
  if (!seat) return null;
  switch (seatChoiceClass) {
    case SEAT_CHOICE_CLASSES.SEAT_CHOICE:
      return new SeatChoiceUIModel(seat);
    case SEAT_CHOICE_CLASSES.SEAT_CHOICE_UPSELL:
      return new SeatChoiceUpsellUIModel(seat);
    case SEAT_CHOICE_CLASSES.SEAT_CHOICE_WAIVED_UPGRADE:
      return new SeatChoiceWaivedUpgradeUIModel(seat);
    case SEAT_CHOICE_CLASSES.SEAT_CHOICE_FARE_UPGRADE:
      return new SeatChoiceFareUpgradeUIModel(seat);
    default:
      return null;
  }
}

const getSeatFee = (record: SegmentChoiceRecord) =>
  record.seatSelectionFee ? new CurrencyValueUIModel(record.seatSelectionFee) : null;

interface SegmentChoiceFields {
  seat: SeatChoice | null;
  seatSelectionFee: CurrencyValueUIModel | null;
  segmentCode?: string;
  redeemedLQ?: boolean;
  purchaseIdLQ?: unknown;
  unitIdLQ?: unknown;
  /** Both API classes are stored, so that the model can be restored. */
  segmentClass: string;
  seatChoiceClass?: string | null;
}

export class SegmentChoiceUIModel extends createRecordClass<SegmentChoiceFields>({
  seat: null,
  seatSelectionFee: null,
  segmentCode: undefined,
  redeemedLQ: undefined,
  purchaseIdLQ: undefined,
  unitIdLQ: undefined,
  segmentClass: SEGMENT_CHOICE_CLASSES.SEGMENT_CHOICE,
  seatChoiceClass: undefined,
}) {
  static create(record: SegmentChoiceRecord): SegmentChoiceUIModel {
    const { segmentCode, redeemedLQ, purchaseIdLQ, unitIdLQ, seatChoiceClass } = record;
    return new SegmentChoiceUIModel({
      seat: createSeatChoice(record.seat, seatChoiceClass),
      seatSelectionFee: getSeatFee(record),
      segmentCode,
      redeemedLQ,
      purchaseIdLQ,
      unitIdLQ,
      seatChoiceClass,
    });
  }

  getSeatCode(): string | undefined {
    return this.seat?.code;
  }

  /**
   * Returns the amount due in money: nothing if points pay for the seat, otherwise the selection
   * fee or the seat's own price.
   */
  getUpgradeCurrencyTotal(): UpgradeTotal {
    const { seat, seatSelectionFee: fee } = this;
    if (this.redeemedLQ) return NO_UPGRADE_COST;
    if (fee) {
      return {
        currencyCode: fee.currencyCode ?? '',
        total: fee.total || 0,
        upgradeType: SeatUpgradeTypes.SEAT_SELECTION_FEE,
      };
    }
    if (!seat || !('currency' in seat)) return NO_UPGRADE_COST;
    return {
      currencyCode: seat.getUpgradeCurrency() ?? '',
      total: seat.getUpgradeTotal(),
      upgradeType: seat.seatUpgradeType ?? '',
    };
  }

  getUpgradePointsTotal(): number {
    if (!this.redeemedLQ) return 0;
    if (this.seatSelectionFee) return this.seatSelectionFee.totalLQPoints || 0;
    return this.seat instanceof SeatChoiceUpsellUIModel ? this.seat.getUpgradePointsTotal() : 0;
  }
}

interface PaidSegmentChoiceFields {
  paidSeat?: boolean;
  isPaid: true;
  seat: SeatChoiceUIModel | null;
  segmentCode?: string;
  redeemedLQ?: boolean;
  purchaseIdLQ?: unknown;
  unitIdLQ?: unknown;
  segmentClass: string;
}

export class PaidSegmentChoiceUIModel extends createRecordClass<PaidSegmentChoiceFields>({
  paidSeat: undefined,
  isPaid: true,
  seat: null,
  segmentCode: undefined,
  redeemedLQ: undefined,
  purchaseIdLQ: undefined,
  unitIdLQ: undefined,
  segmentClass: SEGMENT_CHOICE_CLASSES.PAID_SEGMENT_CHOICE,
}) {
  static create(record: SegmentChoiceRecord): PaidSegmentChoiceUIModel {
    const { seat, segmentCode, paidSeat, redeemedLQ, purchaseIdLQ, unitIdLQ } = record;
    return new PaidSegmentChoiceUIModel({
      seat: seat ? new SeatChoiceUIModel(seat) : null,
      segmentCode,
      paidSeat,
      redeemedLQ,
      purchaseIdLQ,
      unitIdLQ,
    });
  }

  getSeatCode(): string | undefined {
    return this.seat?.code;
  }

  getUpgradeCurrencyTotal(): UpgradeTotal {
    return NO_UPGRADE_COST;
  }

  getUpgradePointsTotal(): number {
    return 0;
  }
}

interface TicketedSegmentChoiceFields {
  emd?: unknown;
  seat: SeatChoice | null;
  seatSelectionFee: CurrencyValueUIModel | null;
  segmentCode?: string;
  segmentClass: string;
  seatChoiceClass?: string | null;
}

export class TicketedSegmentChoiceUIModel extends createRecordClass<TicketedSegmentChoiceFields>({
  emd: undefined,
  seat: null,
  seatSelectionFee: null,
  segmentCode: undefined,
  segmentClass: SEGMENT_CHOICE_CLASSES.TICKETED_SEGMENT_CHOICE,
  seatChoiceClass: undefined,
}) {
  static create(record: SegmentChoiceRecord): TicketedSegmentChoiceUIModel {
    const { emd, segmentCode, seatChoiceClass } = record;
    return new TicketedSegmentChoiceUIModel({
      emd,
      seat: createSeatChoice(record.seat, seatChoiceClass),
      seatSelectionFee: getSeatFee(record),
      segmentCode,
      seatChoiceClass,
    });
  }

  getSeatCode(): string | undefined {
    return this.seat?.code;
  }

  getUpgradeCurrencyTotal(): UpgradeTotal {
    return NO_UPGRADE_COST;
  }

  getUpgradePointsTotal(): number {
    return 0;
  }
}

export type SegmentChoice =
  SegmentChoiceUIModel | PaidSegmentChoiceUIModel | TicketedSegmentChoiceUIModel;
