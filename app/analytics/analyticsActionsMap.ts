/*
 * Joins the maps of the single areas into one table from analytics action to its handler.
 */
import type { EventMap } from './eventMap';
import app from './maps/app';
import booking from './maps/booking';
import cards from './maps/cards';
import checkInCart from './maps/checkInCart';
import checkInPurchases from './maps/checkInPurchases';
import checkInSteps from './maps/checkInSteps';
import engagement from './maps/engagement';
import errors from './maps/errors';
import products from './maps/products';
import profile from './maps/profile';
import promotions from './maps/promotions';
import settings from './maps/settings';
import trips from './maps/trips';
import upsell from './maps/upsell';
import waitingLists from './maps/waitingLists';

/**
 * Actions that deliberately have no entry in the table. Leaving one out without naming it here is
 * a type error, because the table requires the rest of EventMap.
 */
type UntrackedAction =
  'BAGGAGE_ALLOWANCE_POLICY' | 'FAQ_IMPRESSION' | 'FAQ_SELECT' | 'TRIP_DETAIL_ACTION';

/**
 * If two maps had the same key, the later one would win.
 */
export const analyticsActionsMap: Required<Omit<EventMap, UntrackedAction>> = {
  ...app,
  ...booking,
  ...cards,
  ...checkInCart,
  ...checkInPurchases,
  ...checkInSteps,
  ...engagement,
  ...errors,
  ...products,
  ...profile,
  ...promotions,
  ...settings,
  ...trips,
  ...upsell,
  ...waitingLists,
};
