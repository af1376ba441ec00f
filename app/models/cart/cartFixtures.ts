/*
 * Builds sample carts for the benchmark: API-shaped JSON for products, seats, travelers and carts,
 * and ready models for a single product or seat. `readCart` sends the JSON through `BaseModel` and
 * `CartPNRTransformer` to `CartPNR.create`. Products, seats and booking classes must agree on
 * their segment, so the records take its code from `getSegmentCode`.
 */
import { BaseModel } from '../base/BaseModel';
import { CartPNRTransformer } from '../trips/transformers/CartPNRTransformer';
import { AncillaryUIModel, type AncillaryRecord } from './AncillaryUIModel';
import { CartPNR, type CartPNRRecord } from './CartPNR';
import { SEAT_CHOICE_CLASSES } from './seatClasses';
import { SeatUIModel } from './seatmaps';

const CITIES = ['MEX', 'GDL', 'CUN', 'MTY', 'MEX'];

/**
 * Works for legs 0 to 3, because each leg needs two neighbors of the five `CITIES`. Leg 1 starts
 * with `GDL_CUN_QV`, and its number also varies the day and the hour.
 */
export const getSegmentCode = (leg: number): string =>
  `${CITIES[leg]}_${CITIES[leg + 1]}_QV_2027-01-1${leg}_0${leg}30`;

/**
 * `base` equals `total` because the tax is 0. Keep the three consistent if you add a tax.
 */
export const money = (total: number, totalLQPoints = 0) => ({
  _meta: { class: 'CurrencyValue' },
  currencyCode: 'MXN',
  base: total,
  totalTax: 0,
  total,
  totalLQPoints,
});

export const productRecord = (type: string, total: number, points = 0) => ({
  _meta: { class: 'Ancillary' },
  type,
  commercialName: `PRODUCT ${type}`,
  fieldOfTomorrow: { kept: true },
  currency: money(total, points),
});

export const product = (type: string, total: number, points = 0): AncillaryUIModel => {
  // Takes out `_meta`, so the raw JSON holds only the product's own fields. The record and its raw
  // JSON share one `currency` object.
  const { _meta: _, ...raw } = productRecord(type, total, points);
  const record: AncillaryRecord = { _ravlinJSON: raw, type, currency: raw.currency };
  return new AncillaryUIModel(record);
};

export const upsellSeat = (code: string, total: number, points = 0): SeatUIModel =>
  new SeatUIModel({
    code,
    seatChoiceClass: SEAT_CHOICE_CLASSES.SEAT_CHOICE_UPSELL,
    choice: {
      code,
      type: 'DAZAVI_UPGRADE',
      currency: money(total, points),
      seatCharacteristics: ['W'],
    },
  });

/**
 * The JSON form of a chosen seat, whereas `upsellSeat` returns a model.
 */
const seatRecord = (segmentCode: string, code: string, total: number) => ({
  _meta: { class: 'SegmentChoice' },
  segmentCode,
  seat: {
    _meta: { class: 'SeatChoiceUpsell' },
    code,
    type: 'DAZAVI_UPGRADE',
    seatCharacteristics: ['W'],
    currency: money(total),
  },
});

/**
 * Index 0 gets the ID "1" and seat 10A on each of its legs. `overrides` comes last and replaces
 * whole top-level fields: passing `ancillaries` drops the default products instead of adding to
 * them.
 */
export const travelerRecord = (index: number, legs: readonly number[], overrides: object = {}) => ({
  _meta: { class: 'BookedTraveler' },
  id: String(index + 1),
  firstName: `PERSON ${index}`,
  lastName: 'ÁVILA',
  paxType: 'ADULT',
  classificationPaxType: 'ADULT',
  isSelectedToCheckin: true,
  missingCheckinRequiredFields: [],
  bookingClasses: {
    _collection: legs.map((leg) => ({ bookingClass: 'Y', segmentCode: getSegmentCode(leg) })),
  },
  ancillaries: {
    _collection: legs.flatMap((leg) => [
      {
        _meta: { class: 'TravelerAncillary' },
        ancillary: productRecord('0CC', 700.1),
        quantity: 1,
        legCode: getSegmentCode(leg),
      },
      {
        _meta: { class: 'TravelerAncillary' },
        ancillary: productRecord('SVI', 120.2),
        quantity: 1,
        legCode: getSegmentCode(leg),
      },
      {
        _meta: { class: 'CabinUpgradeAncillary' },
        segmentCode: getSegmentCode(leg),
        legCode: getSegmentCode(leg),
        quantity: 1,
        upgradeAvailable: true,
        seatsRemaining: 9,
        currency: money(1500.35),
        ancillary: productRecord('UPG', 1500.35),
      },
    ]),
  },
  segmentChoices: {
    _collection: legs.map((leg) => seatRecord(getSegmentCode(leg), `${10 + index}A`, 310.1)),
  },
  ...overrides,
});

export const cartRecord = (travelers: readonly object[], overrides: object = {}) => ({
  _meta: { class: 'CartPNR', cartId: 'C1', total: { currency: money(0) } },
  legCode: getSegmentCode(0),
  travelersCode: 'A9_C0_I0_PH0_PC0',
  travelerInfo: { _collection: travelers },
  ...overrides,
});

/**
 * These overrides apply to the transformed record, not to the JSON, so they use the field names of
 * `CartPNRRecord`.
 */
export const readCart = (json: object, overrides: Partial<CartPNRRecord> = {}): CartPNR =>
  CartPNR.create({ ...CartPNRTransformer.fromAPIModel(new BaseModel(json)), ...overrides });

const countTo = (length: number) => Array.from({ length }, (_, index) => index);

/**
 * Nine travelers on four legs, with three products and one seat per leg, make 108 products and 36
 * seats.
 */
export const createLargeCart = (): CartPNR =>
  readCart(cartRecord(countTo(9).map((index) => travelerRecord(index, countTo(4)))), {
    type: 'MANAGE',
  });
