/*
 * Reports app-wide actions, such as alerts, screens, the tour and navigation. Each handler passes
 * trackEvent two names and the parameters, which it builds from the payload, fixed texts and often
 * the storefront in the state. Where there is no separate engagement name, the event name is
 * passed twice.
 */
import type { EventMap } from '../eventMap';
import { getStorefront } from '../stateParameters';
import { trackEvent } from '../trackEvent';
import { Tracking } from '../Tracking';

const { ENGAGEMENT, EVENTS } = Tracking;

/**
 * The impression and the click share this object, so both describe the same promotion and differ
 * only in the key around it, promoView or promoClick.
 */
const TSA_PROMOTION = { promotions: [{ id: '123', name: 'TSA', creative: 'NA', position: 'APP' }] };

/**
 * Using satisfies checks every handler against EventMap but keeps the exact keys in the exported
 * type, which an annotation would widen to all optional actions.
 */
const actionsMap = {
  MODAL_IMPRESSION: (state, { payload }) =>
    trackEvent(ENGAGEMENT.MODAL_IMPRESSION, EVENTS.ALERT_IMPRESION, {
      storefront: getStorefront(state),
      alertTitle: payload,
    }),
  MODAL_TOUCH_BUTTON: (state, { payload }) =>
    trackEvent(ENGAGEMENT.MODAL_TOUCH_BUTTON, EVENTS.ALERT_CLICK, {
      storefront: getStorefront(state),
      alertTitle: payload,
    }),

  APPLE_WALLET: (state) =>
    trackEvent(EVENTS.APPLE_WALLET, EVENTS.APPLE_WALLET, { storefront: getStorefront(state) }),
  // The payload is spread last, so a storefront inside it would replace the one from the state.
  APP_START_USER_DATA: (state, { payload }) =>
    trackEvent(ENGAGEMENT.USER_APP_START, EVENTS.USER_APP_START, {
      storefront: getStorefront(state),
      ...payload,
    }),
  SCREEN_VIEWS: (state, { payload }) =>
    trackEvent(EVENTS.OPEN_SCREEN, EVENTS.OPEN_SCREEN, {
      storefront: getStorefront(state),
      ...payload,
    }),
  IMPRESSION_BANNER_REINSTALAR: (_state, { payload }) =>
    trackEvent(EVENTS.IMPRESSION_BANNER_REINSTALAR, EVENTS.IMPRESSION_BANNER_REINSTALAR, payload),

  // Starting the tour sends two events, while skipping it sends one. The storefront is read once
  // and shared by both.
  START_TOUR: (state) => {
    const storefront = getStorefront(state);
    trackEvent(ENGAGEMENT.START_TOUR, EVENTS.APP_TOUR, {
      storefront,
      tourEvent: 'Start Tour',
      skipScreen: 'tutorial',
    });
    trackEvent(EVENTS.GLOBAL_ITEM_EVENT, EVENTS.GLOBAL_ITEM_EVENT, {
      storefront,
      globalEvent: 'Tutorial',
    });
  },
  SKIP_TOUR: (state) =>
    trackEvent(ENGAGEMENT.SKIP_TOUR, EVENTS.APP_TOUR, {
      storefront: getStorefront(state),
      tourEvent: 'Skip Tour',
      skipScreen: 'tutorial',
    }),

  TOUCH_FOOTER_NAV: (_state, { payload }) =>
    trackEvent(ENGAGEMENT.TOUCH_FOOTER_NAV, EVENTS.GLOBAL_ITEM_EVENT, {
      globalEvent: 'Clicked Footer',
      globalItemEvent: payload,
    }),
  TOUCH_MENU_OPTION: (state, { payload }) =>
    trackEvent(ENGAGEMENT.TOUCH_MENU_OPTION, EVENTS.GLOBAL_ITEM_EVENT, {
      storefront: getStorefront(state),
      globalEvent: payload.section,
      globalItemEvent: payload.item,
    }),

  TSA_IMPRESSION: () =>
    trackEvent(EVENTS.PROMOTION_IMPRESION, EVENTS.PROMOTION_IMPRESION, {
      ecommerce: { promoView: TSA_PROMOTION },
    }),
  TSA_LEARN_MORE_CLICK: () =>
    trackEvent(EVENTS.PROMOTION_CLICK, EVENTS.PROMOTION_CLICK, {
      ecommerce: { promoClick: TSA_PROMOTION },
    }),
} satisfies EventMap;

export default actionsMap;
