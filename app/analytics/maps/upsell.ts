import type { TrackingPayloads } from '#/store/tracking/TrackingPayloads';

import type { EventMap } from '../eventMap';
import { trackEvent } from '../trackEvent';
import { Tracking } from '../Tracking';

const { EVENTS } = Tracking;

type Offer = TrackingPayloads['UPSELL_SELECT'];

const describeOffer = (offer: Offer) => ({
  route: offer.route,
  flightType: offer.flightType,
  region: offer.region,
  revenueUPSELLModal: offer.revenueUPSELLModal ?? offer.revenueUpsellModal,
  currencyCode: offer.currencyCode,
  id: offer.id,
});

const describePromotion = ({ name, creative, position }: Offer) => ({ name, creative, position });

const actionsMap = {
  UPSELL_SHOW: (_state, { payload }) =>
    trackEvent(EVENTS.PROMOTION_IMPRESION, EVENTS.PROMOTION_IMPRESION, {
      ...describeOffer(payload),
      ...describePromotion(payload),
    }),
  UPSELL_SELECT: (_state, { payload }) =>
    trackEvent(EVENTS.PROMOTION_CLICK, EVENTS.PROMOTION_CLICK, {
      ...describeOffer(payload),
      revenueUPSELLOriginal: payload.revenueUPSELLOriginal,
      ...describePromotion(payload),
    }),
  UPSELL_HIDE: (_state, { payload }) =>
    trackEvent(EVENTS.UPSELL_HIDE_EVENT, EVENTS.UPSELL_HIDE_EVENT, {
      ...describeOffer(payload),
      revenueUPSELLModal: payload.revenueUPSELLModal,
      revenueUpsellModal: payload.revenueUpsellModal,
      revenueUpsellOriginal: payload.revenueUpsellOriginal,
      originalClassTypeUPSELL: payload.originalClassTypeUPSELL,
      newClassTypeUPSELL: payload.newClassTypeUPSELL,
    }),
} satisfies EventMap;

export default actionsMap;
