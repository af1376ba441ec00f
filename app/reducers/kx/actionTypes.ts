import { keyMirror } from '#/models/base/keyMirror';

import { createAsyncActionType } from '../asyncActionTypes';

/** Versions of the content that the app has loaded from the content service. */
export const CmsVersionActionTypes = keyMirror(
  'SET_LAST_UPDATED_TRANSLATIONS_VERSION',
  'SET_LAST_UPDATED_AIRPORTS_SERVICE_VERSION',
  'SET_LAST_UPDATED_STOREFRONT_SERVICE_VERSION',
  'SET_LAST_UPDATED_PROMOTIONS_VERSION',
);

export const AppActionTypes = keyMirror(
  'SET_STARTS_FOR_FIRST_TIME',
  'SET_FLOODLIGHT_WAS_TRIGGERED',
  'USER_SET_SEEN_TUTORIAL',
  'START_TUTORIAL_VIDEO',
  'SET_AS_GUEST',
  'SET_AS_SHOW_FORCE_MODAL',
  'SET_AS_VERSION_APP',
  'SHOW_MODAL',
  'IS_REQUIRED',
  'NEW_VERSION_APP',
  'SET_PRIVACY_POLICY_VERSION',
  'OPEN_PRIVACY_POLICY',
  'DEEPLINK',
  'SET_RNN_NAVIGATOR',
  'CLEAR_RNN_NAVIGATOR',
  'REMOVE_RNN_NAVIGATOR',
  'PAGELIST_SETPAGE',
  'NOTIFICATIONS_UPDATE',
  'SAVE_PASSENGER_DETAILS',
  'SET_LEG',
);

export const StoredFormActionTypes = keyMirror(
  'SET_STORED_FORM_FLIGHT_STATUS_FORM',
  'SET_STORED_FORM_PAYMENT',
  'SET_STORED_FORM_PASSENGER_DETAIL',
);

export const NATIVE_SET_LANGUAGE = createAsyncActionType('NATIVE_SET_LANGUAGE');
