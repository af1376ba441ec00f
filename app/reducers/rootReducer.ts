import { combineReducers } from 'redux';

import ancillary from './ancillary';
import asked from './asked';
import boardingPass from './boardingPass';
import boardingPasses from './boardingPasses';
import booking from './booking';
import carRentals from './carRentals';
import cashPayments from './cashPayments';
import confirmation from './confirmation';
import { correctTravelers } from './correctTravelers';
import type { FieldsReadBy, TablesOf } from './createReducer';
import engagement from './engagement';
import { firstSlices } from './firstReducer';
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
  ...firstSlices,
  ancillary,
  asked,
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

const reduceEach = combineReducers(slices);

export type RootState = ReturnType<typeof reduceEach>;

/** Whoever is corrected in the member's profile, here or elsewhere, flies so with a booking that has begun. */
export const rootReducer: typeof reduceEach = (state, action) => {
  const next = reduceEach(state, action);
  const before = state?.profile?.profileData.userProfile;
  const now = next.profile.profileData.userProfile;
  if (!before || !now || now === before || now.ffNumber !== before.ffNumber) return next;
  return { ...next, booking: correctTravelers(next.booking, before, now) };
};

type Tables = TablesOf<typeof slices> | TablesOf<typeof kxSlices> | TablesOf<typeof seatmapSlices>;

/** What the reducers read from an action of this type: whoever dispatches one has to bring it. */
export type FieldsRead<Type extends string> = FieldsReadBy<Tables, Type>;
