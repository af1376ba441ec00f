/*
 * Holds the seat maps of the latest request. A new request empties the collection at once, so
 * earlier seat maps do not stay visible while it loads, and a failure or reset empties it too.
 */
import { SeatmapCollectionUIModel } from '#/models/cart/seatmaps';

import { ActionTypes } from '../asyncActionTypes';
import { type ActionWith, createReducer } from '../createReducer';
import { SEATMAP_ACTION_TYPES } from './actionTypes';

interface SeatmapApiState {
  loading: boolean;
  seatmapCollection: SeatmapCollectionUIModel;
}

/**
 * An empty model instead of null lets readers call `getSeatmapsByLeg` before any response.
 */
const initialState: SeatmapApiState = {
  loading: false,
  seatmapCollection: new SeatmapCollectionUIModel({}),
};

const { START, SUCCESS, FAIL } = ActionTypes.RETRIEVE_SEATMAPS;
const reset = () => initialState;

export default createReducer<SeatmapApiState>()(initialState, {
  [START]: () => ({ ...initialState, loading: true }),
  [SUCCESS]: (_state, { result }: ActionWith<{ result: SeatmapCollectionUIModel }>) => ({
    loading: false,
    seatmapCollection: result,
  }),
  [FAIL]: reset,
  [SEATMAP_ACTION_TYPES.RESET_SEATMAP]: reset,
  [SEATMAP_ACTION_TYPES.FULLY_RESET_SEATMAP]: reset,
});
