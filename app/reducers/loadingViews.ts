import { type ActionWith, createReducer } from './createReducer';

/** A named busy flag, by which one screen makes another show that it is loading. */
export interface LoadingView {
  view: string;
  isLoading: boolean;
  /** Milliseconds since the epoch. */
  createdAt?: number;
  updatedAt: number;
}

export type LoadingViewsState = Readonly<Record<string, LoadingView>>;

export const LoadingViewsActionTypes = {
  ADD: 'ADD_LOADING_VIEW',
  UPDATE: 'UPDATE_LOADING_VIEW',
  CLEAR: 'CLEAR_LOADING_VIEW',
} as const;

type WithView = ActionWith<{ payload?: LoadingView }>;

export const loadingViewsReducer = createReducer<LoadingViewsState>()(
  {},
  {
    [LoadingViewsActionTypes.ADD]: (state, { payload }: WithView) =>
      payload ? { ...state, [payload.view]: payload } : state,
    [LoadingViewsActionTypes.UPDATE]: (state, { payload }: WithView) =>
      payload ? { ...state, [payload.view]: { ...state[payload.view], ...payload } } : state,
    [LoadingViewsActionTypes.CLEAR]: () => ({}),
  },
);

export default loadingViewsReducer;
