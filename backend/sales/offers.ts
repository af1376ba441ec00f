import { collection } from '../trips/records';
import {
  extraBagCodes,
  INSURANCE_CODES,
  kitCode,
  LIGHT_BAG_CODES,
  productRecord,
  type ProductScope,
  SPECIAL_BAG_CODES,
} from './products';

export interface OfferQuery extends ProductScope {
  isDomestic: boolean;
  isBooking: boolean;
  /** The basic fare carries no cabin bag, so one is on sale. */
  sellsCarryOn: boolean;
  store: string;
}

const keyed = (name: string, codes: string[], scope: ProductScope) => ({
  _meta: { class: `${name}Map` },
  _collection: Object.fromEntries(
    codes.map((code, index) => [String(index + 1), productRecord(code, scope)]),
  ),
});

function baggageOffer(query: OfferQuery) {
  const list = (codes: string[]) =>
    collection(
      'Ancillary',
      codes.map((code) => productRecord(code, query)),
    );
  return {
    _meta: { class: 'BaggageAncillaryOffer' },
    discountPrice: null,
    extraBags: keyed('Ancillary', extraBagCodes(query.isDomestic), query),
    extraBagsLight: keyed('Ancillary', query.isDomestic ? LIGHT_BAG_CODES : [], query),
    specialBags: list(SPECIAL_BAG_CODES),
    extraWeight: list([]),
    adminFee: list([]),
    carryOn: list(query.sellsCarryOn ? ['0MJ'] : []),
  };
}

const PER_PASSENGER = ['SVI', ...INSURANCE_CODES];

function offeredCodes({ isDomestic, isBooking, store }: OfferQuery): string[] {
  return [
    'PRI',
    'QVK',
    isDomestic ? 'DPM' : 'DPI',
    'CO2',
    'SVI',
    '029',
    ...(store === 'mx' ? INSURANCE_CODES : []),
    ...(isBooking ? [kitCode(isDomestic)] : []),
  ];
}

/** The bag offer comes first: readers skip the first place when they look for other products. */
export function offerRecords(query: OfferQuery) {
  return collection('AncillaryOffer', [
    baggageOffer(query),
    ...offeredCodes(query).map((type) => ({
      _meta: { class: 'AncillaryOffer' },
      type,
      ancillary: productRecord(type, query),
      appliesToIndividualLegs: false,
      appliesToIndividualPassengers: PER_PASSENGER.includes(type) || type === 'PRI',
      segmentCode: null,
    })),
    { _meta: { class: 'SeatUpgradeAncillaryOffer' }, type: 'DAZAVI_UPGRADE', discountPrice: null },
  ]);
}
