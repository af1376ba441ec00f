/*
 * Converts the seat choices for booked flight segments, both plain and paid, between server
 * records and UI models. The collection transformer picks the reader by the class name of each
 * choice, and the writer by its model class. Within a plain choice the same split happens again
 * for the seat, through SEAT_CHOICE_READERS on the way in and writeSeat on the way out. Paid
 * choices skip that step and treat their seat as a plain SeatChoice.
 */
import type { BaseModel } from '#/models/base/BaseModel';
import { readValidRecords } from '#/models/base/readValidRecords';
import {
  SeatChoiceFareUpgradeUIModel,
  SeatChoiceUIModel,
  SeatChoiceUpsellUIModel,
  SeatChoiceWaivedUpgradeUIModel,
  type SeatChoice,
} from '#/models/cart/seatChoices';
import { SEAT_CHOICE_CLASSES, SEGMENT_CHOICE_CLASSES } from '#/models/cart/seatClasses';
import { BookedSegmentChoiceCollectionUIModel } from '#/models/cart/segmentChoiceCollections';
import {
  PaidSegmentChoiceUIModel,
  SegmentChoiceUIModel,
  type SegmentChoiceRecord,
} from '#/models/cart/segmentChoices';

import { CartCurrencyValueTransformer } from './CurrencyValueTransformer';
import { expectModel } from './expectModel';
import { readFields } from './readFields';
import {
  SEAT_CHOICE_READERS,
  SeatChoiceFareUpgradeTransformer,
  SeatChoiceTransformer,
  SeatChoiceUpsellTransformer,
  SeatChoiceWaivedUpgradeTransformer,
} from './SeatChoiceTransformers';

const CHOICE_FIELDS = ['segmentCode', 'redeemedLQ', 'purchaseIdLQ', 'unitIdLQ'] as const;

/**
 * The class of the seat decides how it is read. A seat of an unknown class becomes a plain seat.
 */
export const readChosenSeat = (record: BaseModel): SegmentChoiceRecord => {
  const seat = record.requireRecord('seat');
  const seatClass = seat.className() ?? '';
  // Holds the class the seat is read as, not the one received, so it matches the shape of seat in
  // the result. The fallback is itself a key of the table, which is why the lookup below asserts
  // that a reader exists.
  const seatChoiceClass =
    seatClass in SEAT_CHOICE_READERS ? seatClass : SEAT_CHOICE_CLASSES.SEAT_CHOICE;
  const fee = record.record('seatSelectionFee');
  return {
    ...readFields<SegmentChoiceRecord>(record, CHOICE_FIELDS),
    seatChoiceClass,
    segmentClass: record.className(),
    seat: SEAT_CHOICE_READERS[seatChoiceClass]!(seat),
    ...(fee && { seatSelectionFee: CartCurrencyValueTransformer.fromAPIModel(fee) }),
  };
};

export const SegmentChoiceTransformer = {
  fromAPIModel: (record: BaseModel): SegmentChoiceRecord => readChosenSeat(record),

  toAPIModel: (choice: SegmentChoiceUIModel) => {
    expectModel(choice, SegmentChoiceUIModel, 'Expecting a SegmentChoice ui model.');
    // Undefined for a null seat; the key seat is then left out. The key seatSelectionFee stays
    // even without a fee and holds the empty value.
    const seat = writeSeat(choice.seat);
    return {
      _meta: { class: SEGMENT_CHOICE_CLASSES.SEGMENT_CHOICE },
      seatSelectionFee:
        choice.seatSelectionFee && CartCurrencyValueTransformer.toAPIModel(choice.seatSelectionFee),
      ...writeChoice(choice),
      ...(seat && { seat }),
    };
  },
};

export const PaidSegmentChoiceTransformer = {
  /** After a change of aircraft, a paid seat can be without a seat number. It stays paid. */
  fromAPIModel: (record: BaseModel): SegmentChoiceRecord => {
    // Fetched with record, not requireRecord, and tested before use, so a choice without a seat is
    // still returned.
    const seat = record.record('seat');
    return {
      ...readFields<SegmentChoiceRecord>(record, [...CHOICE_FIELDS, 'paidSeat']),
      segmentClass: record.className(),
      seat: seat && SeatChoiceTransformer.fromAPIModel(seat),
    };
  },

  toAPIModel: (choice: PaidSegmentChoiceUIModel) => {
    expectModel(choice, PaidSegmentChoiceUIModel, 'Expecting a PaidSegmentChoice ui model.');
    return {
      _meta: { class: SEGMENT_CHOICE_CLASSES.PAID_SEGMENT_CHOICE },
      paidSeat: choice.paidSeat,
      seat: choice.seat && SeatChoiceTransformer.toAPIModel(choice.seat),
      ...writeChoice(choice),
    };
  },
};

export const BookedSegmentChoiceCollectionTransformer = {
  fromAPIModel: (record: BaseModel): SegmentChoiceRecord[] =>
    readValidRecords(record.collection(), (choice) => {
      switch (choice.className()) {
        case SEGMENT_CHOICE_CLASSES.SEGMENT_CHOICE:
          return SegmentChoiceTransformer.fromAPIModel(choice);
        case SEGMENT_CHOICE_CLASSES.PAID_SEGMENT_CHOICE:
          return PaidSegmentChoiceTransformer.fromAPIModel(choice);
        default:
          // The empty list is removed by flat below: a known, an unknown and a known choice come
          // out as a list of two.
          return [];
      }
    }).flat(),

  toAPIModel: (choices: BookedSegmentChoiceCollectionUIModel) => {
    expectModel(
      choices,
      BookedSegmentChoiceCollectionUIModel,
      'Expecting a BookedSegmentChoiceCollection ui model.',
    );
    // An empty collection gives null, but one whose choices are all filtered out below still gives
    // an object with an empty _collection.
    if (choices.items.isEmpty()) return null;
    // A plain choice without a seat code is dropped, a paid one is kept regardless. Of one paid
    // choice without a seat and two plain ones, one of them with a seat code, two are sent.
    const choicesWithSeat = [...choices.items.values()].filter(
      (choice) => choice instanceof PaidSegmentChoiceUIModel || choice.getSeatCode(),
    );
    return {
      _meta: { class: 'BookedSegmentChoiceCollection' },
      _collection: choicesWithSeat.map((choice) =>
        choice instanceof PaidSegmentChoiceUIModel
          ? PaidSegmentChoiceTransformer.toAPIModel(choice)
          : SegmentChoiceTransformer.toAPIModel(choice),
      ),
    };
  },
};

/**
 * The writing counterpart of CHOICE_FIELDS: a field added there has to be added here as well to
 * get back to the server.
 */
const writeChoice = ({
  segmentCode,
  redeemedLQ,
  purchaseIdLQ,
  unitIdLQ,
}: SegmentChoiceUIModel | PaidSegmentChoiceUIModel) => ({
  segmentCode,
  redeemedLQ,
  purchaseIdLQ,
  unitIdLQ,
});

/**
 * Tests the model class, since each seat writer expects its own UI model. null fits none of the
 * tests and ends as undefined.
 */
function writeSeat(seat: SeatChoice | null) {
  if (seat instanceof SeatChoiceUIModel) return SeatChoiceTransformer.toAPIModel(seat);
  if (seat instanceof SeatChoiceUpsellUIModel) return SeatChoiceUpsellTransformer.toAPIModel(seat);
  if (seat instanceof SeatChoiceWaivedUpgradeUIModel) {
    return SeatChoiceWaivedUpgradeTransformer.toAPIModel(seat);
  }
  return seat instanceof SeatChoiceFareUpgradeUIModel
    ? SeatChoiceFareUpgradeTransformer.toAPIModel(seat)
    : undefined;
}
