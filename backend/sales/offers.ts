import { collection } from '../trips/records';
import {
  BRIDGE_PASS,
  AIRPORT_ASSISTANCE,
  ANCILLARY_CODES,
  extraBagCodes,
  type AncillaryCode,
  kitCode,
  LIGHT_BAG_CODES,
  productRecord,
  PRODUCTS,
  type ProductScope,
  SPECIAL_BAG_CODES,
} from './products';

interface OfferQuery extends ProductScope {
  bridgeLegCodes: string[];
  isCorporate?: boolean;
  isDomestic: boolean;
  isBooking: boolean;
  /**
   * Number of bags that all travelers of a booking have for free. Only further bags are offered.
   */
  freeBags?: number;
  /**
   * Legs whose check-in counter is still open, for bags and airport assistance. Defaults to all
   * legs.
   */
  bagLegCodes?: string[];
  carryOnLegCodes: string[];
  store: string;
}

const byOrdinal = (products: object[]) => ({
  _meta: { class: 'AncillaryMap' },
  _collection: Object.fromEntries(products.map((product, index) => [String(index + 1), product])),
});

function baggageOffer(query: OfferQuery) {
  const { freeBags = 0, bagLegCodes = query.legCodes } = query;
  const scope = { ...query, legCodes: bagLegCodes };
  const onSale = (codes: string[]) => (bagLegCodes.length > 0 ? codes : []);
  const list = (codes: string[]) =>
    collection(
      'Ancillary',
      codes.map((code) => productRecord(code, scope)),
    );
  return {
    _meta: { class: 'BaggageAncillaryOffer' },
    discountPrice: null,
    extraBags: byOrdinal(
      onSale(extraBagCodes(query.isDomestic))
        .map((code, index) => {
          const redeemedCorporate = Boolean(query.isCorporate) && index === 0;
          return productRecord(code, scope, { redeemedCorporate });
        })
        .slice(freeBags),
    ),
    extraBagsLight: byOrdinal(
      onSale(query.isDomestic ? LIGHT_BAG_CODES.slice(freeBags) : []).map((code) =>
        productRecord(code, scope),
      ),
    ),
    specialBags: list(onSale(SPECIAL_BAG_CODES)),
    extraWeight: list([]),
    adminFee: list([]),
    // A booking sells an additional carry-on bag, check-in more weight for the first one.
    carryOn: collection(
      'Ancillary',
      query.carryOnLegCodes.length > 0
        ? [
            productRecord(query.isBooking ? '0CZ' : '0MJ', {
              ...query,
              legCodes: query.carryOnLegCodes,
            }),
          ]
        : [],
    ),
  };
}

function isOffered(code: AncillaryCode, query: OfferQuery): boolean {
  const { isDomestic, isBooking, store, bridgeLegCodes, bagLegCodes } = query;
  switch (code) {
    case AIRPORT_ASSISTANCE:
      return bagLegCodes?.length !== 0;
    case 'DPM':
      return isDomestic;
    case 'DPI':
      return !isDomestic;
    case BRIDGE_PASS:
      return bridgeLegCodes.length > 0;
    case 'KEN':
    case 'KEI':
      return isBooking && code === kitCode(isDomestic);
    // In Mexico each passenger selects coverages. Other markets sell one insurance for all
    // passengers.
    case 'SVI':
      return store !== 'mx';
    default:
      return PRODUCTS[code]!.groupCode !== 'IN' || store === 'mx';
  }
}

/**
 * The baggage offer must come first, because clients skip the first item when they look for other
 * products.
 */
export function offerRecords(query: OfferQuery) {
  return collection('AncillaryOffer', [
    baggageOffer(query),
    ...ANCILLARY_CODES.filter((type) => isOffered(type, query)).map((type) => ({
      _meta: { class: 'AncillaryOffer' },
      type,
      ancillary: productRecord(
        type,
        type === BRIDGE_PASS ? { ...query, legCodes: query.bridgeLegCodes } : query,
      ),
      appliesToIndividualLegs: PRODUCTS[type]!.scope === 'leg',
      appliesToIndividualPassengers: ['passenger', 'segment'].includes(PRODUCTS[type]!.scope),
      segmentCode: null,
    })),
    { _meta: { class: 'SeatUpgradeAncillaryOffer' }, type: 'DAZAVI_UPGRADE', discountPrice: null },
  ]);
}
