import type { TrackingPayloads } from '#/store/tracking/TrackingPayloads';

import type { EventMap } from '../eventMap';
import { getStorefront } from '../stateParameters';
import { trackEvent } from '../trackEvent';
import { Tracking } from '../Tracking';

const { ENGAGEMENT, EVENTS } = Tracking;

const toPromotions = ({ key, title, type }: TrackingPayloads['ADD_PROMOTION_IMPRESSION']) => ({
  promotions: [{ id: key, name: title, creative: type, position: key }],
});

const actionsMap = {
  VIEW_PROMOTION: (state, { payload }) => {
    const storefront = getStorefront(state);
    trackEvent(ENGAGEMENT.VIEW_PROMOTION, EVENTS.PROMOTION_CLICK, {
      storefront,
      ecommerce: { promoClick: toPromotions(payload) },
    });
    trackEvent(EVENTS.PROMO_CLICK, EVENTS.PROMO_CLICK, {
      storefront,
      position: payload.key,
      bannerName: payload.title,
      clickAction: payload.clickAction ?? '',
    });
  },
  ADD_PROMOTION_IMPRESSION: (state, { payload }) => {
    const storefront = getStorefront(state);
    trackEvent(ENGAGEMENT.ADD_PROMOTION_IMPRESSION, EVENTS.PROMOTION_IMPRESION, {
      storefront,
      ecommerce: { promoView: toPromotions(payload) },
    });
    trackEvent(EVENTS.PROMO_IMPRESSION, EVENTS.PROMO_IMPRESSION, {
      storefront,
      bannerName: payload.title,
      position: payload.key,
    });
  },
  ADD_PROMOTION_IMPRESSION_CR: (state, { payload }) => {
    const { route, ffCorporateProgram, pnr: PNR, emd, position } = payload;
    const { companyName, corporateMessage, spid } = payload.corporateRecognition ?? {};
    const storefront = getStorefront(state);
    const name = 'Corporate Recognition';
    trackEvent(EVENTS.PROMOTION_IMPRESION, EVENTS.PROMOTION_IMPRESION, {
      event: EVENTS.PROMOTION_IMPRESION,
      route,
      ffCorporateProgram,
      PNR,
      emd,
      ecommerce: {
        promoView: {
          promotions: [{ name, id: companyName || '', creative: corporateMessage, position }],
        },
      },
      storefront,
    });
    trackEvent(EVENTS.PROMOTION_IMPRESSION_CR, EVENTS.PROMOTION_IMPRESSION_CR, {
      event: EVENTS.PROMOTION_IMPRESSION_CR,
      bannerName: name,
      bannerID: companyName,
      bannerCreative: corporateMessage,
      position,
      route,
      ffCorporateProgram,
      PNR,
      emd,
      corporatemsg: companyName ? 'Yes' : 'No',
      spid,
      storefront,
    });
  },
  SELECT_PROMOTION: (_state, { payload }) =>
    trackEvent(EVENTS.SELECT_PROMOTION, EVENTS.SELECT_PROMOTION, {
      promotion_Id: payload.id,
      promotion_Name: payload.name,
      promotion_creativeName: payload.creativeName,
      promotion_creativeSlot: payload.slot,
    }),
  T_Y_C: () =>
    trackEvent(EVENTS.T_Y_C, EVENTS.T_Y_C, {
      tyc: 'Terminos y Condiciones',
      screen_Name: 'Home',
    }),
} satisfies EventMap;

export default actionsMap;
