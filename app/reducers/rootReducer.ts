/*
 * Combines the slices into one state, then does a step that needs two of them: a changed profile
 * is carried over to the travelers of the booking. The slices run first, so that step can compare
 * the profile before and after the action. The handler tables of the same slices also give the
 * types of the fields that an action needs.
 */
import { combineReducers } from 'redux';

import ancillary from './ancillary';
import requestTimes from './requestTimes';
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
import orders from './orders';
import pnr from './pnr';
import seatmap, { type slices as seatmapSlices } from './seatmap/seatmap';
import shoppingCart from './shoppingCart';
import tripsCollection from './tripsCollection';

const slices = {
  ...firstScreenSlices,
  ancillary,
  requestTimes,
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
  orders,
  pnr,
  seatmap,
  shoppingCart,
  tripsCollection,
};

const combinedReducer = combineReducers(slices);

export type RootState = ReturnType<typeof combinedReducer>;

export const rootReducer: typeof combinedReducer = (state, action) => {
  const next = combinedReducer(state, action);
  const before = state?.profile?.profileData.userProfile;
  const after = next.profile.profileData.userProfile;
  // Without a profile on both sides there is nothing to compare, and another `ffNumber` means
  // another member. Profiles are compared by reference, so a change must arrive as a new object to
  // be noticed.
  if (!before || !after || after === before || after.ffNumber !== before.ffNumber) return next;
  return { ...next, booking: syncTravelersWithProfile(next.booking, before, after) };
};

/**
 * The seat map reducer is a plain function around its own slices, so their tables are listed here
 * separately.
 */
type Tables =
  | HandlerTables<typeof slices>
  | HandlerTables<typeof kxSlices>
  | HandlerTables<typeof seatmapSlices>;

export type RequiredFields<Type extends string> = FieldsForHandlers<Tables, Type>;
