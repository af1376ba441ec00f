import { type ActionWith, createReducer } from '../createReducer';
import { AppActionTypes } from './actionTypes';

interface KxAppState {
  language: string;
  isFirstStart: boolean;
  floodlightWasTriggered: boolean;
}

export default createReducer<KxAppState>()(
  { language: '', isFirstStart: true, floodlightWasTriggered: false },
  {
    [AppActionTypes.SET_STARTS_FOR_FIRST_TIME]: (
      state,
      { payload }: ActionWith<{ payload: boolean }>,
    ) => ({ ...state, isFirstStart: payload }),
    [AppActionTypes.SET_FLOODLIGHT_WAS_TRIGGERED]: (
      state,
      { payload }: ActionWith<{ payload: boolean }>,
    ) => ({ ...state, floodlightWasTriggered: payload }),
  },
);
