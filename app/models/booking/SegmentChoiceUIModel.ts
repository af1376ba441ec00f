import { List } from 'immutable';

import { createRecordClass } from '../base/ComposableImmutable';
import { NO_UPGRADE_COST, type UpgradeTotal } from '../cart/seatChoices';
import { isSubjectToFee } from '../cart/seatHelpers';
import type { BookingCurrencyValue } from './moneyTransformers';
import type { BookingSeat } from './bookingSeatChoices';

export interface SegmentChoiceFields {
  seatSelectionFee: BookingCurrencyValue | null;
  isGenericSeat: boolean | null;
  newSeat: unknown;
  emd: unknown;
  seat: BookingSeat | null;
  fareType: string | null;
  status: string | null;
  segmentCode: string | null;
  ancillaryId: unknown;
  nameNumber: unknown;
  partOfReservation: unknown;
  actionCode: unknown;
  linkedID: unknown;
  choicePreselect: unknown;
}

export const segmentChoiceDefaults: SegmentChoiceFields = {
  seatSelectionFee: null,
  isGenericSeat: null,
  newSeat: null,
  emd: null,
  fareType: null,
  status: null,
  segmentCode: null,
  ancillaryId: null,
  nameNumber: null,
  partOfReservation: null,
  actionCode: null,
  linkedID: null,
  choicePreselect: null,
  seat: null,
};

export class SegmentChoiceUIModel extends createRecordClass(segmentChoiceDefaults) {
  static create(data: Partial<SegmentChoiceFields>): SegmentChoiceUIModel {
    return new SegmentChoiceUIModel(data);
  }

  getSeatCode(): string | null {
    return this.seat?.code ?? null;
  }

  getUpgradeCurrencyTotal(): UpgradeTotal | null {
    if (!this.seat) return null;
    return 'getUpgradeCurrencyTotal' in this.seat
      ? this.seat.getUpgradeCurrencyTotal()
      : NO_UPGRADE_COST;
  }

  hasSeatChoice(): boolean {
    return Boolean(this.seat?.code);
  }
}

export interface SelectableSeat {
  choice?: BookingSeat | null;
}

export class SegmentChoicesCollection extends createRecordClass<{
  collection: List<SegmentChoiceUIModel>;
}>({
  collection: List(),
}) {
  static create({ collection }: { collection: Iterable<SegmentChoiceUIModel> }) {
    return new SegmentChoicesCollection({ collection: List(collection) });
  }

  getSegmentChoice(segmentCode: string): SegmentChoiceUIModel | null {
    return this.collection.find((choice) => choice.segmentCode === segmentCode) ?? null;
  }

  addSegmentChoice(
    { choice: seat = null }: SelectableSeat,
    fee: SegmentChoiceFields['seatSelectionFee'] | undefined,
    segmentCode: string,
  ): SegmentChoicesCollection {
    const choice = SegmentChoiceUIModel.create({
      seat,
      segmentCode,
      seatSelectionFee: isSubjectToFee(seat) ? fee : null,
    });
    const index = this.collection.findIndex((existing) => existing.segmentCode === segmentCode);
    return this.set(
      'collection',
      index < 0 ? this.collection.push(choice) : this.collection.set(index, choice),
    );
  }

  removeSegmentChoice(segmentCode: string): SegmentChoicesCollection {
    return this.set(
      'collection',
      this.collection.filter((choice) => choice.segmentCode !== segmentCode),
    );
  }
}
