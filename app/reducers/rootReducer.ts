import { combineReducers } from 'redux';

import ancillary from './ancillary';
import asked from './requestTimes';
import boardingPass from './boardingPass';
import boardingPasses from './boardingPasses';
import booking from './booking';
import carRentals from './carRentals';
import cashPayments from './cashPayments';
import confirmation from './confirmation';
import { syncTravelersWithProfile } from './syncTravelersWithProfile';
import type { FieldsForHandlers, HandlerTables } from './createReducer';
import engagement from './engagement';
import { firstScreenSlices } from './firstScreenReducer';
import flightStatus from './flightStatus';
import formsOfPayment from './formsOfPayment';
import type { slices as kxSlices } from './kx/kx';
import manageCarts from './manageCarts';
import newsToEnd from './newsToEnd';
import orders from './orders';
import pnr from './pnr';
import purchases from './purchases';
import seatmap, { type slices as seatmapSlices } from './seatmap/seatmap';
import shoppingCart from './shoppingCart';
import tripsCollection from './tripsCollection';
import unconfirmed from './unconfirmed';

/**
 * Every slice by its key, run in this order: the answer of a reservation look-up is adjusted by
 * `pnr` before `tripsCollection` stores it.
 */
const slices = {
  ...firstScreenSlices,
  ancillary,
  requestTimes: asked,
  boardingPass,
  boardingPasses,
  booking,
  carRentals,
  cashPayments,
  confirmation,
  engagement,
  flightStatus,
  formsOfPayment,
  manageCarts,
  newsToEnd,
  orders,
  pnr,
  purchases,
  seatmap,
  shoppingCart,
  tripsCollection,
  unconfirmed,
};

const combinedReducer = combineReducers(slices);

export type RootState = ReturnType<typeof combinedReducer>;

/** Whoever is corrected in the member's profile, here or elsewhere, flies so with a booking that has begun. */
export const rootReducer: typeof combinedReducer = (state, action) => {
  const next = combinedReducer(state, action);
  const before = state?.profile?.profileData.userProfile;
  const now = next.profile.profileData.userProfile;
  if (!before || !now || now === before || now.ffNumber !== before.ffNumber) return next;
  return { ...next, booking: syncTravelersWithProfile(next.booking, before, now) };
};

type Tables =
  | HandlerTables<typeof slices>
  | HandlerTables<typeof kxSlices>
  | HandlerTables<typeof seatmapSlices>;

/** What the reducers read from an action of this type: whoever dispatches one has to bring it. */
export type RequiredFields<Type extends string> = FieldsForHandlers<Tables, Type>;
