import type { RootState } from '#/store/asyncActions';
import type { TrackingPayloads } from '#/store/tracking/TrackingPayloads';

import type { EventMap } from '../eventMap';
import { getCurrencyCode, getStorefront } from '../stateParameters';
import { trackEvent } from '../trackEvent';
import { Tracking } from '../Tracking';

const { EVENTS } = Tracking;

type Offer = TrackingPayloads['PRODUCT_CLICK_GENERIC_ANCILLARY'];

export const getDinamicAncillaryNameByType = ({ type, title }: Offer): string | undefined => {
  switch (type) {
    case 'Hertz':
      return `Car Rental - ${title}`;
    case 'Zonda Kit':
      return 'Kit Zonda';
    case 'DAZavi':
      return 'QV Plus Seat';
    case 'ZIV':
      return 'ZIV';
    default:
      return undefined;
  }
};

const trackOffer = (state: RootState, name: string, offer: Offer): void =>
  trackEvent(name, name, {
    storefront: getStorefront(state),
    ancillarie: getDinamicAncillaryNameByType(offer),
  });

const toProduct = ({ id, title, discount }: Offer) => ({
  id: id || 0,
  name: title,
  price: discount || 0,
  brand: 'Norvane',
  category: 'Miscellaneous',
});

const toPromotions = ({ title, body, key }: Offer) => ({
  promotions: [{ id: title || 0, name: body || title, creative: body || ' ', position: key || 0 }],
});

const actionsMap = {
  PRODUCT_IMPRESSION_GENERIC_ANCILLARY: (state, { payload }) => {
    trackEvent(EVENTS.PRODUCT_IMPRESSION, EVENTS.PRODUCT_IMPRESSION, {
      storefront: getStorefront(state),
      ecommerce: {
        currencyCode: getCurrencyCode(state),
        impressions: [{ ...toProduct(payload), variant: 'NA', list: 'Dinamic', position: 'NA' }],
      },
    });
    trackOffer(state, EVENTS.DYNAMIC_IMPRESSION, payload);
  },
  PRODUCT_CLICK_GENERIC_ANCILLARY: (state, { payload }) => {
    trackEvent(EVENTS.PRODUCT_DETAIL, EVENTS.PRODUCT_DETAIL, {
      storefront: getStorefront(state),
      ecommerce: {
        detail: {
          actionField: { list: 'Dynamic' },
          products: [{ ...toProduct(payload), variant: payload.title || 'NA' }],
        },
      },
    });
    trackOffer(state, EVENTS.DYNAMIC_CLICK, payload);
  },
  PRODUCT_IMPRESSION_SEATCAR_ANCILLARY: (state, { payload }) => {
    trackEvent(EVENTS.PROMOTION_IMPRESION, EVENTS.PROMOTION_IMPRESION, {
      storefront: getStorefront(state),
      ecommerce: { promoView: toPromotions(payload) },
    });
    trackOffer(state, EVENTS.DYNAMIC_IMPRESSION, payload);
  },
  PRODUCT_CLICK_SEATCAR_ANCILLARY: (state, { payload }) => {
    trackEvent(EVENTS.PROMOTION_CLICK, EVENTS.PROMOTION_CLICK, {
      storefront: getStorefront(state),
      ecommerce: { promoClick: toPromotions(payload) },
    });
    trackOffer(state, EVENTS.DYNAMIC_CLICK, payload);
  },

  TIER_BENEFIT_BAG_LQ: (state, { payload }) =>
    trackEvent(EVENTS.TIER_BENEFIT_LQ, EVENTS.TIER_BENEFIT_LQ, {
      storefront: getStorefront(state),
      tierProd: 'Extra Bag',
      tierLvl: payload.tierLvl,
      channel: payload.channel,
    }),
  TIER_BENEFIT_BAG_CARD: (state, { payload }) =>
    trackEvent(EVENTS.TIER_BENEFIT_BAG_CARD, EVENTS.TIER_BENEFIT_BAG_CARD, {
      storefront: getStorefront(state),
      tierProd: 'Extra Bag',
      tierCard: payload.tierCard,
      channel: payload.channel,
    }),
  TIER_BENEFIT_SEAT: (state, { payload }) =>
    trackEvent(EVENTS.TIER_BENEFIT_SEAT, EVENTS.TIER_BENEFIT_SEAT, {
      storefront: getStorefront(state),
      tierProd: payload.tierProd,
      tierLvl: payload.tierLvl,
      channel: payload.channel,
    }),
} satisfies EventMap;

export default actionsMap;
