import { CartCurrencyValueTransformer } from '#/models/trips/transformers/CurrencyValueTransformer';
import { readFields } from '#/models/trips/transformers/readFields';
import {
  SeatChoiceFareUpgradeTransformer,
  SeatChoiceTransformer,
  SeatChoiceUpsellTransformer,
} from '#/models/trips/transformers/SeatChoiceTransformers';
import { SegmentTransformer } from '#/models/trips/transformers/SegmentTransformer';
import { readWarnings } from '#/models/trips/transformers/WarningTransformer';
import type { BaseModel } from '../base/BaseModel';
import { readValidRecords } from '../base/readValidRecords';
import { SEAT_CHOICE_CLASSES } from './seatClasses';
import {
  SeatChoiceFareUpgradeUIModel,
  SeatChoiceUIModel,
  SeatChoiceUpsellUIModel,
  type AnySeatRecord,
} from './seatChoices';
import {
  SeatUIModel,
  type SeatmapCollectionRecord,
  type SeatmapRecord,
  type SeatmapRowRecord,
  type SeatmapSeatSummary,
  type SeatmapSectionRecord,
  type SeatRecord,
} from './seatmaps';

export const SeatmapSeatSummaryTransformer = {
  fromAPIModel: (record: BaseModel) =>
    readFields<SeatmapSeatSummary & { pricePoints?: number }>(record, [
      'daZavi',
      'coach',
      'coachPrice',
      'coachPricePoints',
      'exitRow',
      'highestDaZaviPrice',
      'highestDaZaviPricePoints',
      'highestCoachPrice',
      'highestCoachPricePoints',
      'highestExitRowPrice',
      'highestExitRowPricePoints',
      'highestPreferedPrice',
      'highestPreferedPricePoints',
      'lowestExitRowPrice',
      'lowestExitRowPricePoints',
      'lowestPreferedPrice',
      'lowestPreferedPricePoints',
      'preferred',
      'price',
      'pricePoints',
    ]),
};

const SEAT_READERS: Readonly<Record<string, (choice: BaseModel) => AnySeatRecord>> = {
  [SEAT_CHOICE_CLASSES.SEAT_CHOICE]: SeatChoiceTransformer.fromAPIModel,
  [SEAT_CHOICE_CLASSES.SEAT_CHOICE_UPSELL]: SeatChoiceUpsellTransformer.fromAPIModel,
  [SEAT_CHOICE_CLASSES.SEAT_CHOICE_FARE_UPGRADE]: SeatChoiceFareUpgradeTransformer.fromAPIModel,
};

/** Returns null for an offer of an unknown type or price. */
const readSeatOffer = (offer: BaseModel | undefined): AnySeatRecord | null => {
  const read = SEAT_READERS[offer?.className() ?? ''];
  const [choice = null] = offer && read ? readValidRecords([offer], read) : [];
  return choice;
};

export const SeatmapSeatTransformer = {
  fromAPIModel: (record: BaseModel): SeatRecord => {
    const offer = record.record('choice');
    const choice = readSeatOffer(offer);
    return {
      choice,
      code: record.get<string>('code'),
      seatChoiceClass: offer ? (offer.className() ?? '') : null,
      noInfant: record.get<boolean>('noInfant'),
      // Without a status, a seat of an unknown type or price cannot be selected.
      status: offer && !choice ? undefined : record.get<string>('status'),
    };
  },

  toAPIModel: (seat: SeatUIModel) => {
    if (!(seat instanceof SeatUIModel)) throw new Error('Expecting a Seat ui model.');
    const choice = writeChoice(seat.choice);
    return {
      _meta: { class: 'SeatmapSeat' },
      code: seat.code,
      status: seat.status,
      ...(choice && { choice }),
    };
  },
};

function writeChoice(choice: SeatUIModel['choice']) {
  if (choice instanceof SeatChoiceUIModel) return SeatChoiceTransformer.toAPIModel(choice);
  if (choice instanceof SeatChoiceUpsellUIModel) {
    return SeatChoiceUpsellTransformer.toAPIModel(choice);
  }
  return choice instanceof SeatChoiceFareUpgradeUIModel
    ? SeatChoiceFareUpgradeTransformer.toAPIModel(choice)
    : undefined;
}

export const SeatmapRowTransformer = {
  fromAPIModel: (record: BaseModel, sectionCode?: string): SeatmapRowRecord => ({
    code: record.get<string>('code'),
    seats: record.items('seats').map(SeatmapSeatTransformer.fromAPIModel),
    sectionCode,
  }),
};

export const SeatmapSectionTransformer = {
  fromAPIModel: (record: BaseModel): SeatmapSectionRecord => {
    const code = record.get<string>('code');
    const bestSeatUpgrade = record.record('bestSeatUpgrade');
    return {
      bestSeatUpgrade: readSeatOffer(bestSeatUpgrade),
      bestSeatUpgradeClass: bestSeatUpgrade?.className() ?? null,
      code,
      rows: record.items('rows').map((row) => SeatmapRowTransformer.fromAPIModel(row, code)),
    };
  },
};

export const SeatmapTransformer = {
  fromAPIModel: (record: BaseModel): SeatmapRecord => {
    const seatSelectionFee = record.record('seatSelectionFee');
    const seatSummary = record.record('seatSummary');
    return {
      seatSelectionFee: seatSelectionFee
        ? CartCurrencyValueTransformer.fromAPIModel(seatSelectionFee)
        : null,
      sections: record.items('sections').map(SeatmapSectionTransformer.fromAPIModel),
      segment: SegmentTransformer.fromAPIModel(record.requireRecord('segment')),
      status: record.get<string>('status'),
      seatSummary: seatSummary ? SeatmapSeatSummaryTransformer.fromAPIModel(seatSummary) : null,
    };
  },
};

export const SeatmapCollectionTransformer = {
  fromAPIModel: (response: BaseModel): SeatmapCollectionRecord => ({
    warnings: readWarnings(response),
    seatmaps: response.collection().map(SeatmapTransformer.fromAPIModel),
  }),
};
