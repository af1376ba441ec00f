import { combineReducers } from 'redux';

import { findNextTravelerIndex } from '#/models/rules/findNextTravelerIndex';

import type { PlainAction } from '../createReducer';
import { SEATMAP_ACTION_TYPES as Types } from './actionTypes';
import api from './api';
import cart, { getSeatSelection } from './cart';
import display from './display';
import navigation, { goToTraveler } from './navigation';

/** All that the pieces of a seat-selection screen share, in booking, check-in and manage booking. */
export const slices = { api, cart, display, navigation };

const combinedReducer = combineReducers(slices);
type SeatmapState = ReturnType<typeof combinedReducer>;

/** The code of the flight that the seat map shows. */
export const getDisplayedSegmentCode = ({
  api: { seatmapCollection },
  navigation: at,
}: SeatmapState) => {
  const { segmentsToDisplay: flights, currentSegmentIndex: index } = at;
  if (Array.isArray(flights)) return flights[index];
  return seatmapCollection.getSeatmapsByLeg(flights ?? [])[index]?.segment.segmentCode;
};

/** For each traveller, whether a seat is chosen on that flight. */
const findSeated = (state: SeatmapState): boolean[] => {
  const flight = getDisplayedSegmentCode(state) ?? '';
  const travelers = state.cart.nonInfantTravelerModelList.toArray();
  return travelers.map((traveler) => Boolean(getSeatSelection(traveler, flight)?.getSeatCode()));
};

const SEGMENT_CHANGE_TYPES: readonly string[] = [
  Types.STEP_FORWARD,
  Types.STEP_BACK,
  Types.REINIT_AFTER_FARE_UPGRADE,
];

/** Whose turn it is after the action. This is the only place that moves it on by itself. */
const findNext = (
  { type, currentTravelerIndex: saved }: PlainAction,
  wasSeated: readonly boolean[],
  isSeated: readonly boolean[],
): number | undefined => {
  if (SEGMENT_CHANGE_TYPES.includes(type)) return findNextTravelerIndex(isSeated);
  if (type !== Types.SAVE_SEAT || typeof saved !== 'number') return undefined;
  // Who has only changed their seat may look on.
  return wasSeated[saved] ? saved : findNextTravelerIndex(isSeated, saved);
};

export default (state: SeatmapState | undefined, action: PlainAction): SeatmapState => {
  const next = combinedReducer(state, action);
  const { nonInfantTravelerModelList: travelers } = next.cart;
  const isSameView =
    state?.cart.nonInfantTravelerModelList === travelers && state.navigation === next.navigation;
  if (isSameView) return next;
  const selectedTravelers = findSeated(next);
  const turn = findNext(action, next.navigation.selectedTravelers, selectedTravelers);
  const at = turn === undefined ? next.navigation : goToTraveler(next.navigation, turn);
  return { ...next, navigation: { ...at, selectedTravelers } };
};
