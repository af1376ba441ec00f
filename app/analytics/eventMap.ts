/*
 * Ties each action type to the shape of its action, so that analytics handlers get typed
 * arguments. Store actions are listed by hand with their own fields, while tracking types are
 * derived from TrackingPayloads and hold their data under payload. Both lists are joined and then
 * turned into optional handlers.
 */
import type { SeatUIModel } from '#/models/cart/seatmaps';
import type { Reservation } from '#/models/trips/Reservation';
import type { ActionWith } from '#/reducers/createReducer';
import type { Incident } from '#/services/incidents';
import type { RootState } from '#/store/asyncActions';
import type { TrackingPayloads, TrackingType } from '#/store/tracking/TrackingPayloads';

import type { OrderWithResponse } from './paidProducts';

/**
 * The incident is optional, so a handler must also work for a failure that comes without one.
 */
interface FailedAction {
  incident?: Incident;
}

interface SeatAction {
  seatModel: SeatUIModel;
  /**
   * When true, opening the seat selection sends no impression event.
   */
  avoidTracking?: boolean;
}

interface TrackedStoreActions {
  GLOBAL_ERROR: FailedAction;
  ON_ERROR: FailedAction;
  SAVE_SHOPPING_CART_FAIL: FailedAction;
  RETRIEVE_PROMOTIONS_FAIL: FailedAction;
  SIGN_IN_USER_PROFILE_FAIL: FailedAction;
  WARNINGS_CAUGHT: {
    warnings?: { collection?: readonly { code?: string | number; message?: string }[] };
  };
  UNKNOWN_API_ERROR: { status?: unknown; actionType?: unknown };
  SET_STOREFRONT_AND_LANGUAGE: { storefront: string };
  SET_STOREFRONT_AND_LANGUAGE_AND_DATA_SUCCESS: { result: { storefront: string } };
  SET_STORED_FORM_PASSENGER_DETAIL: { payload: { frequentFlyerProgram?: unknown } };
  REMOVE_TRIP: { payload: Reservation };
  UPDATE_TRAVELER_INDEX: object;
  INITIALIZE_MOBILE_SEAT_SELECTION: SeatAction;
  SAVE_SEAT: SeatAction;
  SUBMIT_PAYMENT_SUCCESS: OrderWithResponse;

  // Nothing in the app dispatches these yet.
  ADD_MY_INFO: { payload: string };
  CARD_DETAILS: { payload: { setFavorite?: boolean; cardName: string } };
  LOYALTY_BENEFITS: { payload: string };
  OUTBOUND_LINKS: object;
  WAITING_LIST_VIEW_LIST_CHECKIN: object;
}

/**
 * This is an intersection, not an override: a type present in both lists would have to satisfy
 * both shapes at once.
 */
type TrackedActions = TrackedStoreActions & {
  [Type in TrackingType]: { payload: TrackingPayloads[Type] };
};

/**
 * Reports actions by their type. Each function gets the state from before the action. If it throws,
 * the action continues.
 */
export type EventMap = {
  /**
   * Handlers are optional so that each map can cover only its own actions.
   */
  readonly [Type in keyof TrackedActions]?: (
    state: RootState,
    action: ActionWith<TrackedActions[Type]>,
  ) => void;
};
