import { keyMirror } from '#/models/base/keyMirror';

import { createAsyncActionType } from './asyncActionTypes';

export const BookingFlowActionTypes = keyMirror(
  'SAVE_FLIGHT_SEARCH',
  'SEARCH_APPLY_FILTERS',
  'SWITCH_LEG',
  'CHANGE_FLIGHT_ORIGIN',
  'CHANGE_FLIGHT_DESTINATION',
  'SET_NEW_DEPARTING_DATE',
  'SET_NEW_RETURNING_DATE',
  'INIT_SELECTED_PASSENGERS',
  'UPDATE_SELECTED_PASSENGERS',
  'UPDATE_CACHED_CARDS',
  'CLEAN_CACHED_CARDS',
  'UPDATE_BOOKING_INDEX',
  'UPDATE_FLOW_CONTROLLER',
  'CLEAN_FLOW_CONTROLLER',
  'SET_MSI_DETAILS',
  'SET_CASH_FEE_CHARGE',
  'SET_IS_SAVED_CARD',
  'KEEP_FARE_BEFORE_SEAT',
  'ADD_UPSELL',
  'REMOVE_UPSELL',
  'ADD_FLEXIBILITY',
  'REMOVE_FLEXIBILITY',
  'PROFILE_ACTION_FAIL',
  'SET_ENABLE_INSURANCE_ANCILLARY_SELECT',
  'SET_ACCEPTED_TUA_CHARGE',
  'RESET_BOOKING',
  'LEAVE_CART',
);

export const PaymentConfirmationActionTypes = keyMirror('RESET_CONFIRMATION');

/** The `errorHandling` slice does not store the failures of these requests, so screens must show them. */
export const BookingRequestTypes = {
  RETRIEVE_BOOKING_PAYMENT_METHODS: createAsyncActionType('RETRIEVE_BOOKING_PAYMENT_METHODS'),
  RETRIEVE_FARE_RULES: createAsyncActionType('RETRIEVE_FARE_RULES'),
  RETRIEVE_BOOKING_ANCILLARIES_API: createAsyncActionType('RETRIEVE_BOOKING_ANCILLARIES_API'),
} as const;

/** Sets a cart without a request. The next save sends it to the server. */
export const SET_BOOKING_CART = 'SET_BOOKING_CART';

export const CLEAR_BOOKING_ERROR = 'CLEAR_BOOKING_ERROR';
