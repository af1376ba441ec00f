import { isCollection, OrderedMap } from 'immutable';
import { createRecordClass } from '../base/ComposableImmutable';
import type { CurrencyValue } from '../base/CurrencyValueUIModel';
import { SEGMENT_CHOICE_CLASSES } from './seatClasses';
import type { AnySeatRecord, SeatChoice } from './seatChoices';
import { isSubjectToFee } from './seatHelpers';
import {
  PaidSegmentChoiceUIModel,
  SegmentChoiceUIModel,
  TicketedSegmentChoiceUIModel,
  type SegmentChoice,
  type SegmentChoiceRecord,
} from './segmentChoices';

export interface SelectedSeat {
  choice?: SeatChoice | AnySeatRecord | null;
  seatChoiceClass?: string | null;
}

type Choices<Choice> = OrderedMap<string, Choice>;

const createChoices = <Choice extends SegmentChoice>(
  list: readonly SegmentChoiceRecord[] | null | undefined,
  build: (record: SegmentChoiceRecord) => Choice | null,
): Choices<Choice> => {
  const choices: [string, Choice][] = [];
  for (const record of Array.isArray(list) ? (list as readonly SegmentChoiceRecord[]) : []) {
    const choice = build(record);
    if (choice) choices.push([record.segmentCode ?? '', choice]);
  }
  return OrderedMap(choices);
};

const chooseSeat = (
  { choice, seatChoiceClass }: SelectedSeat,
  seatSelectionFee: CurrencyValue | null | undefined,
  segmentCode: string,
  redeemedLQ?: boolean,
): SegmentChoiceUIModel =>
  SegmentChoiceUIModel.create({
    seat: choice,
    seatChoiceClass,
    seatSelectionFee: isSubjectToFee(choice) ? seatSelectionFee : null,
    segmentCode,
    redeemedLQ,
  });

type BookedChoice = SegmentChoiceUIModel | PaidSegmentChoiceUIModel;

const createBookedChoice = (record: SegmentChoiceRecord): BookedChoice | null => {
  if (record.segmentClass === SEGMENT_CHOICE_CLASSES.SEGMENT_CHOICE) {
    return SegmentChoiceUIModel.create(record);
  }
  return record.segmentClass === SEGMENT_CHOICE_CLASSES.PAID_SEGMENT_CHOICE
    ? PaidSegmentChoiceUIModel.create(record)
    : null;
};

export abstract class EditableSegmentChoices extends createRecordClass<{
  items: Choices<BookedChoice>;
}>({
  items: OrderedMap(),
}) {
  getSegmentChoice(segmentCode: string): BookedChoice | undefined {
    return this.items.get(segmentCode);
  }

  getSelectedSeat(segmentCode: string): SeatChoice | null {
    return this.items.get(segmentCode)?.seat ?? null;
  }

  getSelectedSeatCode(segmentCode: string): string | null {
    return this.items.get(segmentCode)?.getSeatCode() ?? null;
  }

  addSegmentChoice(
    seat: SelectedSeat,
    seatSelectionFee: CurrencyValue | null | undefined,
    segmentCode: string,
    redeemedLQ?: boolean,
  ): this {
    const choice = chooseSeat(seat, seatSelectionFee, segmentCode, redeemedLQ);
    return this.set('items', this.items.set(segmentCode, choice));
  }

  removeSegmentChoice(segmentCode: string): this {
    return this.set('items', this.items.delete(segmentCode));
  }

  removeSegmentChoicesForLeg(segmentCodes: readonly string[]): this {
    return this.set('items', this.items.deleteAll(segmentCodes));
  }
}

export class BookedSegmentChoiceCollectionUIModel extends EditableSegmentChoices {
  static create(list?: readonly SegmentChoiceRecord[] | null) {
    return new BookedSegmentChoiceCollectionUIModel({
      items: createChoices(list, createBookedChoice),
    });
  }

  isPaidSeat(segmentCode: string): boolean {
    const choice = this.items.get(segmentCode);
    return choice instanceof PaidSegmentChoiceUIModel && Boolean(choice.paidSeat);
  }
}

export class SegmentChoiceCollectionUIModel extends EditableSegmentChoices {
  static create(list?: readonly SegmentChoiceRecord[] | null) {
    return new SegmentChoiceCollectionUIModel({
      items: createChoices<BookedChoice>(list, SegmentChoiceUIModel.create),
    });
  }
}

type TicketedChoice = TicketedSegmentChoiceUIModel | PaidSegmentChoiceUIModel;

const createTicketedChoice = (record: SegmentChoiceRecord): TicketedChoice | null => {
  if (record.segmentClass === SEGMENT_CHOICE_CLASSES.TICKETED_SEGMENT_CHOICE) {
    return TicketedSegmentChoiceUIModel.create(record);
  }
  return record.segmentClass === SEGMENT_CHOICE_CLASSES.PAID_SEGMENT_CHOICE
    ? PaidSegmentChoiceUIModel.create(record)
    : null;
};

export class TicketedSegmentChoiceCollectionUIModel extends createRecordClass<{
  items: Choices<TicketedChoice>;
}>({ items: OrderedMap() }) {
  static create(list?: readonly SegmentChoiceRecord[] | null) {
    return new TicketedSegmentChoiceCollectionUIModel({
      items: createChoices(list, createTicketedChoice),
    });
  }

  getSelectedSeat(segmentCode: string): SeatChoice | null {
    return this.items.get(segmentCode)?.seat ?? null;
  }
}

export function toSegmentChoiceList(value: unknown): readonly SegmentChoiceRecord[] {
  if (Array.isArray(value)) return value;
  if (typeof value !== 'object' || value === null || !('items' in value) || !value.items) return [];
  return isCollection(value.items)
    ? ([...value.items.valueSeq()] as SegmentChoiceRecord[])
    : Object.values(value.items);
}
