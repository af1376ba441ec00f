import type { SeatUIModel } from '#/models/cart/seatmaps';
import type { Reservation } from '#/models/trips/Reservation';
import type { ActionWith } from '#/reducers/createReducer';
import type { Incident } from '#/services/incidents';
import type { RootState } from '#/store/asyncActions';
import type { TrackingPayloads, TrackingType } from '#/store/tracking/TrackingPayloads';

import type { AnsweredOrder } from './paidProducts';

interface Failed {
  incident?: Incident;
}

interface TouchedSeat {
  seatModel: SeatUIModel;
  /** The seat map of a new booking is not reported. */
  avoidTracking?: boolean;
}

/** Actions of the store itself that are reported as well, with what is read of them. */
interface ObservedActions {
  GLOBAL_ERROR: Failed;
  ON_ERROR: Failed;
  SAVE_SHOPPING_CART_FAIL: Failed;
  RETRIEVE_PROMOTIONS_FAIL: Failed;
  SIGN_IN_USER_PROFILE_FAIL: Failed;
  WARNINGS_CAUGHT: {
    warnings?: { collection?: readonly { code?: string | number; message?: string }[] };
  };
  UNKNOWN_API_ERROR: { status?: unknown; actionType?: unknown };
  SET_STOREFRONT_AND_LANGUAGE: { storefront: string };
  SET_STOREFRONT_AND_LANGUAGE_AND_DATA_SUCCESS: { result: { storefront: string } };
  SET_STORED_FORM_PASSENGER_DETAIL: { payload: { frequentFlyerProgram?: unknown } };
  REMOVE_TRIP: { payload: Reservation };
  UPDATE_TRAVELER_INDEX: object;
  INITIALIZE_MOBILE_SEAT_SELECTION: TouchedSeat;
  SAVE_SEAT: TouchedSeat;
  SUBMIT_PAYMENT_SUCCESS: AnsweredOrder;

  // Nothing in the app dispatches these yet.
  ADD_MY_INFO: { payload: string };
  CARD_DETAILS: { payload: { setFavorite?: boolean; cardName: string } };
  LOYALTY_BENEFITS: { payload: string };
  OUTBOUND_LINKS: object;
  WAITING_LIST_VIEW_LIST_CHECKIN: object;
}

type Reported = ObservedActions & {
  [Type in TrackingType]: { payload: TrackingPayloads[Type] };
};

/**
 * What is told of an action, by its type. An entry gets the state before the action. It may fail: the
 * action goes on all the same.
 */
export type EventMap = {
  readonly [Type in keyof Reported]?: (
    state: RootState,
    action: ActionWith<Reported[Type]>,
  ) => void;
};
