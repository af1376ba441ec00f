import type { Reducer } from 'redux';

import { ActionTypes } from '#/reducers/asyncActionTypes';
import { rootReducer, type RootState } from '#/reducers/rootReducer';

import { personKeys } from './persistedSlices';

/** The app's reducer. Whoever signs out leaves nothing of theirs: it begins anew, and so does what is kept of it. */
export const keptReducer: Reducer<RootState> = (state, action) => {
  if (action.type !== ActionTypes.SIGN_OUT_USER_PROFILE.SUCCESS) return rootReducer(state, action);
  const left: Partial<RootState> = { ...state };
  for (const key of personKeys) delete left[key];
  return rootReducer(left, action);
};
