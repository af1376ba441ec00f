/*
 * Converts the kinds of seat a traveler can choose, and the fares behind a fare upgrade, between
 * server records and UI models. Fare data is nested: a fare upgrade seat holds an upsell, which
 * holds a leg fare, which holds an estimate with the currency amount, and each level delegates to
 * the transformer of the next. Writers pass their model to expectModel before they read it.
 * SEAT_CHOICE_READERS ties a server class name to its reader, for callers that learn the kind of
 * seat only at run time.
 */
import type { BaseModel } from '#/models/base/BaseModel';
import {
  FareTotalUIModel,
  FareUpsellUIModel,
  LegFareEstimateUIModel,
  SeatChoiceFareUpgradeUIModel,
  SeatChoiceUIModel,
  SeatChoiceUpsellUIModel,
  SeatChoiceWaivedUpgradeUIModel,
  type AnySeatRecord,
  type FareTotalRecord,
  type FareUpsellRecord,
  type LegFareEstimateRecord,
  type SeatChoiceFareUpgradeRecord,
  type SeatChoiceRecord,
  type SeatChoiceUpsellRecord,
  type SeatChoiceWaivedUpgradeRecord,
} from '#/models/cart/seatChoices';
import { SEAT_CHOICE_CLASSES } from '#/models/cart/seatClasses';

import { CartCurrencyValueTransformer } from './CurrencyValueTransformer';
import { expectModel } from './expectModel';
import { readFields } from './readFields';

/**
 * Shared by the readers of all four seat kinds. The writers list their fields by hand, so a name
 * added here isn't sent back until each of them gets it too.
 */
const SEAT_FIELDS = [
  'code',
  'seatCharacteristics',
  'farelogixPrice',
  'farelogixDesignator',
] as const;

export const SeatChoiceTransformer = {
  fromAPIModel: (record: BaseModel): SeatChoiceRecord =>
    readFields<SeatChoiceRecord>(record, [
      ...SEAT_FIELDS,
      'subjectToSeatSelectionFee',
      'blocked',
      'type',
    ]),

  // The fields blocked and type are read but not sent. A missing subjectToSeatSelectionFee goes
  // out as null, which JSON keeps, whereas undefined would drop the key; false stays false.
  toAPIModel: (seat: SeatChoiceUIModel) => {
    expectModel(seat, SeatChoiceUIModel, 'Expecting a SeatChoice ui model.');
    return {
      _meta: { class: 'SeatChoice' },
      code: seat.code,
      seatCharacteristics: seat.seatCharacteristics,
      subjectToSeatSelectionFee: seat.subjectToSeatSelectionFee ?? null,
      farelogixPrice: seat.farelogixPrice,
      farelogixDesignator: seat.farelogixDesignator,
    };
  },
};

export const SeatChoiceUpsellTransformer = {
  // A price is mandatory for this kind: the result of requireRecord goes straight to the currency
  // reader, with no branch for a missing one.
  fromAPIModel: (record: BaseModel): SeatChoiceUpsellRecord => ({
    ...readFields<SeatChoiceUpsellRecord>(record, [...SEAT_FIELDS, 'points', 'type']),
    currency: CartCurrencyValueTransformer.fromAPIModel(record.requireRecord('currency')),
  }),

  // Points of 0 are sent as 0, since ?? replaces only null and undefined.
  toAPIModel: (seat: SeatChoiceUpsellUIModel) => {
    expectModel(seat, SeatChoiceUpsellUIModel, 'Expecting a SeatChoiceUpsell ui model.');
    return {
      _meta: { class: 'SeatChoiceUpsell' },
      code: seat.code,
      currency: CartCurrencyValueTransformer.toAPIModel(seat.currency),
      points: seat.points ?? null,
      seatCharacteristics: seat.seatCharacteristics,
      type: seat.type,
      farelogixPrice: seat.farelogixPrice,
      farelogixDesignator: seat.farelogixDesignator,
    };
  },
};

/**
 * This kind has no amount of its own; it carries travelerId and waivingReason instead, and both go
 * back to the server.
 */
export const SeatChoiceWaivedUpgradeTransformer = {
  fromAPIModel: (record: BaseModel): SeatChoiceWaivedUpgradeRecord =>
    readFields<SeatChoiceWaivedUpgradeRecord>(record, [
      ...SEAT_FIELDS,
      'travelerId',
      'waivingReason',
    ]),

  toAPIModel: (seat: SeatChoiceWaivedUpgradeUIModel) => {
    expectModel(
      seat,
      SeatChoiceWaivedUpgradeUIModel,
      'Expecting a SeatChoiceWaivedUpgrade ui model.',
    );
    return {
      _meta: { class: 'SeatChoiceWaivedUpgrade' },
      code: seat.code,
      seatCharacteristics: seat.seatCharacteristics,
      travelerId: seat.travelerId,
      waivingReason: seat.waivingReason,
      farelogixPrice: seat.farelogixPrice,
      farelogixDesignator: seat.farelogixDesignator,
    };
  },
};

export const FareTotalTransformer = {
  fromAPIModel: (record: BaseModel): FareTotalRecord => ({
    currency: CartCurrencyValueTransformer.fromAPIModel(record.requireRecord('currency')),
    points: record.get<number>('points'),
    upsellDifference: record.get<number>('upsellDifference'),
  }),

  // Leaves out points and upsellDifference when they are 0 or missing, unlike the upsell seat,
  // which sends 0 or null for its points.
  toAPIModel: (fare: FareTotalUIModel) => {
    expectModel(fare, FareTotalUIModel, 'Expecting a FareTotal ui model.');
    return {
      _meta: { class: 'FareTotal' },
      currency: CartCurrencyValueTransformer.toAPIModel(fare.currency),
      ...(fare.points && { points: fare.points }),
      ...(fare.upsellDifference && { upsellDifference: fare.upsellDifference }),
    };
  },
};

export const LegFareEstimateTransformer = {
  fromAPIModel: (record: BaseModel): LegFareEstimateRecord => {
    const estimate = record.requireRecord('estimate');
    // Read once and used for several keys: currency and currencyCode are shortcuts into it.
    // currencyTotal is taken from the record without roundToCents, so a server total of 10.005
    // gives currency.total 10.01 but currencyTotal 10.005.
    const fareTotal = FareTotalTransformer.fromAPIModel(estimate);
    return {
      _ravlinJSON: record.toRavlinJson(),
      ...readFields<LegFareEstimateRecord>(record, [
        'couponCode',
        'discounted',
        'fareId',
        'fareType',
        'altivaPartiallyUnavailable',
        'saleStatus',
        'seatsRemaining',
        'segmentCodes',
      ]),
      currency: fareTotal.currency,
      currencyCode: fareTotal.currency?.currencyCode,
      currencyTotal: estimate.get<number>('currency.total'),
      estimate: fareTotal,
    };
  },

  // The discounted and altivaPartiallyUnavailable keys are either true or absent, not false. The
  // shortcuts currency, currencyCode and currencyTotal aren't sent; the amount goes out inside
  // estimate.
  toAPIModel: (fare: LegFareEstimateUIModel) => {
    expectModel(fare, LegFareEstimateUIModel, 'Expecting a LegFareEstimate ui model.');
    return {
      _meta: { class: 'LegFareEstimate' },
      estimate: FareTotalTransformer.toAPIModel(fare.estimate),
      fareId: fare.fareId,
      fareType: fare.fareType,
      seatsRemaining: fare.seatsRemaining,
      ...(fare.couponCode && { couponCode: fare.couponCode }),
      ...(fare.hasDiscountAvailable && { discounted: true }),
      ...(fare.altivaPartiallyUnavailable && { altivaPartiallyUnavailable: true }),
      ...(fare.hasSaleStatus && { saleStatus: fare.hasSaleStatus }),
    };
  },
};

export const FareUpsellTransformer = {
  fromAPIModel: (record: BaseModel): FareUpsellRecord => ({
    legFare: LegFareEstimateTransformer.fromAPIModel(record.requireRecord('legFare')),
  }),

  toAPIModel: (upsell: FareUpsellUIModel) => {
    expectModel(upsell, FareUpsellUIModel, 'Expecting a FareUpsell ui model.');
    return {
      _meta: { class: 'FareUpsell' },
      legFare: LegFareEstimateTransformer.toAPIModel(upsell.legFare),
    };
  },
};

export const SeatChoiceFareUpgradeTransformer = {
  fromAPIModel: (record: BaseModel): SeatChoiceFareUpgradeRecord => {
    // Read first because its leg fare also supplies the seat's currency, which gives this kind the
    // same currency key as an upsell seat.
    const upsell = FareUpsellTransformer.fromAPIModel(record.requireRecord('upsell'));
    return {
      ...readFields<SeatChoiceFareUpgradeRecord>(record, SEAT_FIELDS),
      upsell,
      currency: upsell.legFare?.currency,
    };
  },

  // Doesn't write currency, as that is a copy of the amount inside upsell.
  toAPIModel: (seat: SeatChoiceFareUpgradeUIModel) => {
    expectModel(seat, SeatChoiceFareUpgradeUIModel, 'Expecting a SeatChoiceFareUpgrade ui model.');
    return {
      _meta: { class: 'SeatChoiceFareUpgrade' },
      code: seat.code,
      seatCharacteristics: seat.seatCharacteristics,
      upsell: FareUpsellTransformer.toAPIModel(seat.upsell),
      farelogixPrice: seat.farelogixPrice,
      farelogixDesignator: seat.farelogixDesignator,
    };
  },
};

/**
 * Must stay below the transformers, since their fromAPIModel functions are looked up while the
 * module loads. A new seat class needs an entry here and a branch in writeSeat; otherwise
 * readChosenSeat takes it for a plain seat.
 */
export const SEAT_CHOICE_READERS: Readonly<Record<string, (seat: BaseModel) => AnySeatRecord>> = {
  [SEAT_CHOICE_CLASSES.SEAT_CHOICE]: SeatChoiceTransformer.fromAPIModel,
  [SEAT_CHOICE_CLASSES.SEAT_CHOICE_UPSELL]: SeatChoiceUpsellTransformer.fromAPIModel,
  [SEAT_CHOICE_CLASSES.SEAT_CHOICE_WAIVED_UPGRADE]: SeatChoiceWaivedUpgradeTransformer.fromAPIModel,
  [SEAT_CHOICE_CLASSES.SEAT_CHOICE_FARE_UPGRADE]: SeatChoiceFareUpgradeTransformer.fromAPIModel,
};
