import type { RootState } from '#/store/asyncActions';

import type { EventMap } from '../eventMap';
import { getStorefront } from '../stateParameters';
import { trackEvent } from '../trackEvent';
import { Tracking } from '../Tracking';

const { ENGAGEMENT, EVENTS } = Tracking;

/** The state still contains the old storefront, so the event has both. */
const trackStorefrontChange = (state: RootState, storefront: string): void =>
  trackEvent(ENGAGEMENT.SET_STOREFRONT, EVENTS.SETTINGS_ENTER_OPTION, {
    storefront: getStorefront(state),
    settingsEvent: 'Change Language / Country',
    settingsItemEvent: storefront,
  });

const actionsMap = {
  SETTINGS_ENTER_OPTION: (state, { payload }) =>
    trackEvent(ENGAGEMENT.SETTINGS_ENTER_OPTION, EVENTS.SETTINGS_ENTER_OPTION, {
      storefront: getStorefront(state),
      settingsEvent: 'Clicked Option',
      settingsItemEvent: payload,
    }),
  NOTIFICATIONS_OPTION_UPDATE: (state, { payload }) =>
    trackEvent(ENGAGEMENT.NOTIFICATIONS_UPDATE, EVENTS.SETTINGS_ENTER_OPTION, {
      storefront: getStorefront(state),
      settingsEvent: 'Push Notifications',
      settingsItemEvent: payload === true ? 'Enable Notifications' : 'Disable Notifications',
    }),
  EDIT_PASSENGER_INFO: (state) =>
    trackEvent(ENGAGEMENT.SAVE_PASSENGER_INFO, EVENTS.SETTINGS_EVENT, {
      storefront: getStorefront(state),
      settingsEvent: 'Edit Passenger Info',
    }),
  SEE_LOYALTY_BENEFITS: (state) =>
    trackEvent(ENGAGEMENT.SEE_LOYALTY_BENEFITS, EVENTS.SETTINGS_EVENT, {
      storefront: getStorefront(state),
      settingsEvent: 'See Loyalty Benefits',
    }),
  SET_STOREFRONT_AND_LANGUAGE_AND_DATA_SUCCESS: (state, { result }) =>
    trackStorefrontChange(state, result.storefront),
  SET_STOREFRONT_AND_LANGUAGE: (state, { storefront }) => trackStorefrontChange(state, storefront),
  LQ_TIER_EVENT: (state, { payload }) =>
    trackEvent(EVENTS.SETTINGS_LQ_TIER, EVENTS.SETTINGS_LQ_TIER, {
      storefront: getStorefront(state),
      settingsEvent: 'Clicked Get LQ',
      lqTier: payload,
    }),
  LQ_CALL_PHONE_NUMBER: (state, { payload }) =>
    trackEvent(ENGAGEMENT.EVENT_CALL_PHONE_NUMBER, EVENTS.SETTINGS_CTC, {
      storefront: getStorefront(state),
      settingsEvent: 'Click to call',
      numberID: payload.replace('tel://', ''),
    }),
  ADDED_CORPORATE_NUMBER: (state, { payload }) =>
    trackEvent(EVENTS.ADDED_CORPORATE_NUMBER, EVENTS.ADDED_CORPORATE_NUMBER, {
      storefront: getStorefront(state),
      programCorporate: String(payload),
    }),
  SET_STORED_FORM_PASSENGER_DETAIL: (state, { payload }) => {
    if (!payload.frequentFlyerProgram) return;
    trackEvent(EVENTS.FREQUENT_FLYER, EVENTS.FREQUENT_FLYER, {
      storefront: getStorefront(state),
      program: payload.frequentFlyerProgram,
    });
  },
} satisfies EventMap;

export default actionsMap;
