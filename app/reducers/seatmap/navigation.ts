/*
 * Tracks which segment and which traveler the seat map is showing. Starting the seat map stores
 * the totals, and every later move goes through `goToSegment` and `goToTraveler`, which keep the
 * index, the number and the first and final flags consistent. Moves to another segment usually
 * return to the first traveler. The enclosing seat map reducer may then choose another traveler
 * and fills in `selectedTravelers`.
 */
import { type ActionWith, createReducer } from '../createReducer';
import { SEATMAP_ACTION_TYPES as Types } from './actionTypes';

interface SeatmapNavigationState {
  currentSegmentIndex: number;
  /**
   * One more than the index. Change it only together with the index.
   */
  currentSegmentNum: number;
  currentTravelerIndex: number;
  currentTravelerNum: number;
  hasMultipleSegments: boolean;
  isFinalSegment: boolean;
  isFirstSegment: boolean;
  isFinalTraveler: boolean;
  segmentsToDisplay: string[] | string | null;
  /**
   * Null until the seat map is started, so no segment counts as final before then.
   */
  _totalSegments: number | null;
  _totalTravelers: number | null;
  /**
   * By traveler index, whether each has a seat on the displayed segment. The handlers here only
   * carry it along or reset it.
   */
  selectedTravelers: boolean[];
}

const initialState: SeatmapNavigationState = {
  currentSegmentIndex: 0,
  currentSegmentNum: 1,
  currentTravelerIndex: 0,
  currentTravelerNum: 1,
  hasMultipleSegments: false,
  isFinalSegment: false,
  isFirstSegment: true,
  isFinalTraveler: false,
  segmentsToDisplay: null,
  _totalSegments: null,
  _totalTravelers: null,
  selectedTravelers: [],
};

/**
 * With three segments, index 2 gives number 3 and makes the segment final but not first. The index
 * is not limited to the range, so callers must pass a valid one.
 */
const goToSegment = (state: SeatmapNavigationState, index: number): SeatmapNavigationState => ({
  ...state,
  currentSegmentIndex: index,
  currentSegmentNum: index + 1,
  isFinalSegment: index + 1 === state._totalSegments,
  isFirstSegment: index === 0,
});

export const goToTraveler = (
  state: SeatmapNavigationState,
  index: number,
): SeatmapNavigationState => ({
  ...state,
  currentTravelerIndex: index,
  currentTravelerNum: index + 1,
  isFinalTraveler: index + 1 === state._totalTravelers,
});

type Start = Pick<SeatmapNavigationState, 'segmentsToDisplay'> & {
  totalSegments: number;
  totalTravelers: number;
};

export default createReducer<SeatmapNavigationState>()(initialState, {
  // Starts from index 0, so a segment or traveler is final at once only if the total is 1.
  [Types.INIT_SEATMAP]: (
    _state,
    { segmentsToDisplay, totalSegments, totalTravelers }: ActionWith<Start>,
  ) => ({
    ...initialState,
    hasMultipleSegments: totalSegments > 1,
    isFinalSegment: totalSegments === 1,
    isFinalTraveler: totalTravelers === 1,
    segmentsToDisplay,
    _totalSegments: totalSegments,
    _totalTravelers: totalTravelers,
  }),
  [Types.FULLY_RESET_SEATMAP]: () => initialState,

  // The index of a traveler on the previous segment is not carried over; selection restarts at
  // index 0.
  [Types.STEP_FORWARD]: (state) =>
    goToTraveler(goToSegment(state, state.currentSegmentIndex + 1), 0),
  [Types.STEP_BACK]: (state) => goToTraveler(goToSegment(state, state.currentSegmentIndex - 1), 0),
  // Keeps the current traveler if none is given. The test is for a missing value, so index 0 is
  // respected.
  [Types.UPDATE_SEGMENT_INDEX]: (
    state,
    { segmentIndex, travelerIndex }: ActionWith<{ segmentIndex: number; travelerIndex?: number }>,
  ) => goToTraveler(goToSegment(state, segmentIndex), travelerIndex ?? state.currentTravelerIndex),
  [Types.REINIT_AFTER_FARE_UPGRADE]: (
    state,
    { newSegmentIndex }: ActionWith<{ newSegmentIndex: number }>,
  ) => goToTraveler(goToSegment(state, newSegmentIndex), 0),
  [Types.UPDATE_TRAVELER_INDEX]: (
    state,
    { travelerIndex }: ActionWith<{ travelerIndex: number }>,
  ) => goToTraveler(state, travelerIndex),
});
