import { CartCurrencyValueTransformer } from '#/models/trips/transformers/CurrencyValueTransformer';

import type { BaseModel } from '../base/BaseModel';
import { SeatChoiceUpsellUIModel } from '../cart/seatChoices';
import { SEAT_CHOICE_CLASSES } from '../cart/seatClasses';
import {
  getTransformedFromApiModel,
  getTransformedImmutableCollectionFromApiModel,
  getTransformedImmutableCollectionToApiModel,
  getTransformedToApiModel,
  getFieldNames,
  readFields,
  createReader,
  writeFields,
} from './apiRecords';
import { FareUpsellTransformer } from './legFareTransformers';
import { CurrencyValueTransformer } from './moneyTransformers';
import {
  type BookingSeat,
  seatChoiceDefaults,
  type SeatChoiceFields,
  type SeatChoiceUpsellFields,
  SeatChoiceFareUpgradeUIModel as BookingSeatChoiceFareUpgrade,
  SeatChoiceUIModel as BookingSeatChoice,
  SeatChoiceUpsellUIModel as BookingSeatChoiceUpsell,
} from './bookingSeatChoices';
import {
  segmentChoiceDefaults,
  type SegmentChoiceFields,
  SegmentChoicesCollection,
  SegmentChoiceUIModel,
} from './SegmentChoiceUIModel';

const SEAT_FIELDS = getFieldNames(seatChoiceDefaults);

export const SeatChoiceTransformer = {
  fromAPIModel: createReader((record) =>
    BookingSeatChoice.create(readFields<SeatChoiceFields>(record, SEAT_FIELDS)),
  ),
  toAPIModel: (seat: BookingSeat) => ({
    _meta: { class: SEAT_CHOICE_CLASSES.SEAT_CHOICE },
    ...writeFields(seat, SEAT_FIELDS),
  }),
};

export const SeatChoiceUpsellTransformer = {
  fromAPIModel: createReader((record) =>
    BookingSeatChoiceUpsell.create({
      ...readFields<SeatChoiceUpsellFields>(record, [...SEAT_FIELDS, 'type']),
      currency: getTransformedFromApiModel(record, 'currency', {
        fromAPIModel: createReader(CartCurrencyValueTransformer.fromAPIModel),
      }),
    }),
  ),
  toAPIModel: (seat: BookingSeat) => ({
    _meta: { class: SEAT_CHOICE_CLASSES.SEAT_CHOICE_UPSELL },
    ...writeFields(seat, [...SEAT_FIELDS, 'type', 'currency']),
  }),
};

export const SeatChoiceFareUpgradeTransformer = {
  fromAPIModel: createReader((record) =>
    BookingSeatChoiceFareUpgrade.create({
      ...readFields<SeatChoiceFields>(record, SEAT_FIELDS),
      upsell: getTransformedFromApiModel(record, 'upsell', FareUpsellTransformer),
    }),
  ),
  toAPIModel: (seat: BookingSeat) => ({
    _meta: { class: SEAT_CHOICE_CLASSES.SEAT_CHOICE_FARE_UPGRADE },
    ...writeFields(seat, SEAT_FIELDS),
    upsell: 'upsell' in seat ? getTransformedToApiModel(seat.upsell, FareUpsellTransformer) : null,
  }),
};

const readSeat = (record: BaseModel): BookingSeat | null => {
  switch (record.get('seat._meta.class')) {
    case SEAT_CHOICE_CLASSES.SEAT_CHOICE_UPSELL:
      return getTransformedFromApiModel(record, 'seat', SeatChoiceUpsellTransformer);
    case SEAT_CHOICE_CLASSES.SEAT_CHOICE_FARE_UPGRADE:
      return getTransformedFromApiModel(record, 'seat', SeatChoiceFareUpgradeTransformer);
    default:
      return getTransformedFromApiModel(record, 'seat', SeatChoiceTransformer);
  }
};

const writeSeat = (seat: BookingSeat) => {
  if ('upsell' in seat && seat.upsell) return SeatChoiceFareUpgradeTransformer.toAPIModel(seat);
  const isUpsell =
    seat instanceof SeatChoiceUpsellUIModel || ('type' in seat && Boolean(seat.type));
  return (isUpsell ? SeatChoiceUpsellTransformer : SeatChoiceTransformer).toAPIModel(seat);
};

const SEGMENT_CHOICE_FIELDS = getFieldNames(segmentChoiceDefaults);

export const SegmentChoiceTransformer = {
  fromAPIModel: createReader((record) =>
    SegmentChoiceUIModel.create({
      ...readFields<SegmentChoiceFields>(record, SEGMENT_CHOICE_FIELDS),
      seatSelectionFee: getTransformedFromApiModel(
        record,
        'seatSelectionFee',
        CurrencyValueTransformer,
      ),
      seat: readSeat(record),
    }),
  ),
  toAPIModel: (choice: SegmentChoiceFields) => ({
    _meta: { class: 'SegmentChoice' },
    ...writeFields(choice, SEGMENT_CHOICE_FIELDS),
    seatSelectionFee: getTransformedToApiModel(choice.seatSelectionFee, CurrencyValueTransformer),
    seat: choice.seat && writeSeat(choice.seat),
  }),
};

export const SegmentChoiceCollectionTransformer = {
  fromAPIModel: createReader((record) =>
    SegmentChoicesCollection.create({
      collection: getTransformedImmutableCollectionFromApiModel(record, SegmentChoiceTransformer),
    }),
  ),
  toAPIModel: ({ collection }: { collection: unknown }) => ({
    _meta: { class: 'SegmentChoiceCollection' },
    _collection: getTransformedImmutableCollectionToApiModel(collection, SegmentChoiceTransformer),
  }),
};
