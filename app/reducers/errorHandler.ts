/*
 * Keeps one reported error together with a flag that says whether it is to be shown. Setting an
 * error and showing it are separate actions, so an error can be stored first and shown later, and
 * hiding it leaves its text in place.
 */
import { type ActionWith, createReducer } from './createReducer';
import { ErrorActionTypes } from './errorActionTypes';

export interface ReportedError {
  errorMessage: string;
  errorCode?: string;
}

interface ErrorHandlerState {
  currentError: ReportedError;
  isShowingError: boolean;
}

export const ErrorHandlerActionTypes = {
  SHOW_CURRENT_ERROR: 'SHOW_CURRENT_ERROR',
  HIDE_CURRENT_ERROR: 'HIDE_CURRENT_ERROR',
  SET_CURRENT_ERROR: 'SET_CURRENT_ERROR',
  RESET_ERRORS: ErrorActionTypes.RESET_ERRORS,
} as const;

const initialState: ErrorHandlerState = {
  currentError: { errorMessage: '', errorCode: '' },
  isShowingError: false,
};

export const errorHandlerReducer = createReducer<ErrorHandlerState>()(initialState, {
  [ErrorHandlerActionTypes.SHOW_CURRENT_ERROR]: (state) => ({ ...state, isShowingError: true }),
  [ErrorHandlerActionTypes.HIDE_CURRENT_ERROR]: (state) => ({ ...state, isShowingError: false }),
  // An action without a payload leaves the earlier error as it is.
  [ErrorHandlerActionTypes.SET_CURRENT_ERROR]: (
    state,
    { payload }: ActionWith<{ payload: ReportedError }>,
  ) => (payload ? { ...state, currentError: payload } : state),
  // The errorHandling slice resets on this same type.
  [ErrorHandlerActionTypes.RESET_ERRORS]: () => initialState,
});

export default errorHandlerReducer;
