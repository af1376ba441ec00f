/*
 * Combines the four seat map slices and then updates the navigation from the cart, which the
 * slices cannot do alone. After a change of travelers or navigation, it works out who has a seat
 * on the displayed segment. From that and the action it decides whether to move on to another
 * traveler.
 */
import { combineReducers } from 'redux';

import { findNextTravelerIndex } from '#/models/rules/findNextTravelerIndex';

import type { PlainAction } from '../createReducer';
import { SEATMAP_ACTION_TYPES as Types } from './actionTypes';
import api from './api';
import cart, { getSeatSelection } from './cart';
import display from './display';
import navigation, { goToTraveler } from './navigation';

export const slices = { api, cart, display, navigation };

const combinedReducer = combineReducers(slices);
type SeatmapState = ReturnType<typeof combinedReducer>;

/**
 * An array already holds the segment codes. Otherwise the collection is asked for the matching
 * seat maps and the index picks one, so the result is undefined until that seat map is loaded.
 */
export const getDisplayedSegmentCode = ({
  api: { seatmapCollection },
  navigation,
}: SeatmapState) => {
  const { segmentsToDisplay: flights, currentSegmentIndex: index } = navigation;
  if (Array.isArray(flights)) return flights[index];
  return seatmapCollection.getSeatmapsByLeg(flights ?? [])[index]?.segment.segmentCode;
};

const getSelectedTravelers = (state: SeatmapState): boolean[] => {
  const flight = getDisplayedSegmentCode(state) ?? '';
  const travelers = state.cart.nonInfantTravelerModelList.toArray();
  return travelers.map((traveler) => Boolean(getSeatSelection(traveler, flight)?.getSeatCode()));
};

/**
 * `UPDATE_SEGMENT_INDEX` is not among them, because that action may name the traveler itself and
 * its choice must stand.
 */
const SEGMENT_CHANGE_TYPES: readonly string[] = [
  Types.STEP_FORWARD,
  Types.STEP_BACK,
  Types.REINIT_AFTER_FARE_UPGRADE,
];

/**
 * Undefined means that the traveler chosen by the navigation slice stays. Removing a seat, for
 * example, does not move the selection.
 */
const findNextTraveler = (
  { type, currentTravelerIndex: savedIndex }: PlainAction,
  hadSeat: readonly boolean[],
  hasSeat: readonly boolean[],
): number | undefined => {
  if (SEGMENT_CHANGE_TYPES.includes(type)) return findNextTravelerIndex(hasSeat);
  if (type !== Types.SAVE_SEAT || typeof savedIndex !== 'number') return undefined;
  // A traveler who has only changed seats stays selected.
  return hadSeat[savedIndex] ? savedIndex : findNextTravelerIndex(hasSeat, savedIndex);
};

export default (state: SeatmapState | undefined, action: PlainAction): SeatmapState => {
  const next = combinedReducer(state, action);
  const { nonInfantTravelerModelList: travelers } = next.cart;
  // Both are compared by reference, so actions that touch neither skip the work and keep the state
  // object.
  const isSameView =
    state?.cart.nonInfantTravelerModelList === travelers && state.navigation === next.navigation;
  if (isSameView) return next;
  const selectedTravelers = getSelectedTravelers(next);
  // The navigation slice has only carried `selectedTravelers` along, so it still tells who had a
  // seat before this action. It must be read here, before the new value replaces it.
  const nextIndex = findNextTraveler(action, next.navigation.selectedTravelers, selectedTravelers);
  const navigation =
    nextIndex === undefined ? next.navigation : goToTraveler(next.navigation, nextIndex);
  return { ...next, navigation: { ...navigation, selectedTravelers } };
};
