/*
 * Holds the incident or the warnings to report, with the texts loaded for them. Failed requests
 * put their incident in place directly, while a global error must outrank the one already there.
 * An incident and warnings exclude each other: a handler that stores one clears the other. The
 * overlay flag, the custom button and the saved action outlive a new incident of that kind. They
 * go back to their start values on a reset, or when a cart is loaded or saved during a cart expiry
 * warning.
 */
import {
  actionableCodes,
  type Incident,
  IncidentCodes,
  incidentPrecedence,
} from '#/services/incidents';

import { ActionTypes, getAllAsyncFailCodes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import { ErrorActionTypes } from './errorActionTypes';

interface Warnings {
  collection: { code?: string | number; message?: string; extraInfo?: unknown }[];
}

interface RepeatableAction {
  recreateSelf?(): unknown;
}

export interface CustomErrorMessage {
  incident?: Incident | null;
  type?: string;
  warnings?: Warnings | null;
  actionHandleContinue?: () => void;
  customTitleButton?: string;
}

interface ErrorHandlingState {
  errorMessage: string;
  isErrorBarOpen: boolean;
  loadingErrorMessage: boolean;
  failedAction: RepeatableAction | null;
  incident: Incident | null;
  warnings: Warnings | null;
  customMessage: boolean;
  customActionHandleContinue: (() => void) | null;
  customTitleButton: string | null;
  /**
   * Absent until the first successful retrieval, and absent again after a reset.
   */
  warningMessages?: unknown[];
}

const initialState: ErrorHandlingState = {
  errorMessage: '',
  isErrorBarOpen: false,
  loadingErrorMessage: false,
  failedAction: null,
  incident: null,
  warnings: null,
  customMessage: false,
  customActionHandleContinue: null,
  customTitleButton: null,
};

type ErrorMessageResponse = { errorMessages?: { errorMessage?: { copy?: string } }[] };

/**
 * Typed as `unknown[]` so that `includes` accepts an incident code that may be undefined.
 */
const CART_EXPIRY_WARNINGS: unknown[] = [
  IncidentCodes.CART_EXPIRATION_WARNING,
  IncidentCodes.CHECKIN_CART_EXPIRATION_WARNING,
];

const reset = (): ErrorHandlingState => initialState;

/**
 * Returning the start state drops the saved action and custom button too, not just the warning.
 * With another incident, the same state object comes back and nothing counts as a change.
 */
const closeCartExpiryWarning = (state: ErrorHandlingState): ErrorHandlingState =>
  CART_EXPIRY_WARNINGS.includes(state.incident?.code) ? initialState : state;

/**
 * A failure that its screen shows itself, or one without an incident, leaves the state alone.
 * Otherwise the new incident replaces the current one without a comparison of ranks.
 */
const setIncident = (
  state: ErrorHandlingState,
  action: ActionWith<{ incident?: Incident; failureShownBy?: 'overlay' | 'screen' }>,
): ErrorHandlingState =>
  action.failureShownBy === 'screen' || !action.incident
    ? state
    : { ...state, incident: action.incident, warnings: null };

/**
 * Returns which of two incidents to show. REDIRECT has no rank: it never replaces another incident,
 * and is never replaced.
 */
function getMoreImportant(current: Incident | null, next?: Incident | null): Incident | null {
  // With one side missing there is nothing to compare: a global error without an incident keeps
  // the current one.
  if (!current || !next) return next ?? current;
  // The defaults make an unranked current incident unbeatable and an unranked new one too weak to
  // win. Equal ranks keep the current one: with 2 against 2, `2 > 2` is false.
  const currentRank = incidentPrecedence[current.actionable] ?? Infinity;
  const nextRank = incidentPrecedence[next.actionable] ?? -Infinity;
  if (current.actionable !== actionableCodes.REDIRECT && nextRank > currentRank) return next;
  console.warn(
    `Incident (${next.code}, ${next.actionable}) was ignored due to a more or equally important incident being shown already.`,
  );
  return current;
}

/**
 * The generated entries come first, so a handler below wins if it has the same type.
 */
export default createReducer<ErrorHandlingState>()(initialState, {
  ...Object.fromEntries(getAllAsyncFailCodes().map((type) => [type, setIncident])),

  [ErrorActionTypes.SAVE_ACTION]: (
    state,
    action: ActionWith<{ actionObject: RepeatableAction }>,
  ) => ({ ...state, failedAction: action.actionObject }),

  [ErrorActionTypes.GLOBAL_ERROR]: (state, action: ActionWith<{ incident?: Incident }>) => ({
    ...state,
    incident: getMoreImportant(state.incident, action.incident),
    warnings: null,
  }),

  [ErrorActionTypes.CUSTOM_ERROR_MESSAGE]: (
    state,
    { payload }: ActionWith<{ payload: CustomErrorMessage }>,
  ) => ({
    ...state,
    incident: payload.incident ?? null,
    customActionHandleContinue: payload.actionHandleContinue ?? null,
    customTitleButton: payload.customTitleButton ?? null,
    customMessage: true,
    warnings: null,
  }),

  [ErrorActionTypes.WARNINGS_CAUGHT]: (state, action: ActionWith<{ warnings: Warnings }>) => ({
    ...state,
    incident: null,
    warnings: action.warnings,
  }),

  [ErrorActionTypes.RESET_ERRORS]: reset,

  [ErrorActionTypes.SET_OVERLAY_IS_OPEN]: (state) => ({ ...state, isErrorBarOpen: true }),

  [ActionTypes.RETRIEVE_CMS_ERROR_MESSAGE.START]: (state) => ({
    ...state,
    errorMessage: '',
    loadingErrorMessage: true,
  }),
  // Takes the copy of the first entry; a gap anywhere on the path gives an empty text.
  [ActionTypes.RETRIEVE_CMS_ERROR_MESSAGE.SUCCESS]: (
    state,
    action: ActionWith<{ result?: ErrorMessageResponse }>,
  ) => ({
    ...state,
    errorMessage: action.result?.errorMessages?.[0]?.errorMessage?.copy ?? '',
    loadingErrorMessage: false,
  }),
  [ActionTypes.RETRIEVE_CMS_ERROR_MESSAGE.FAIL]: (state) => ({
    ...state,
    errorMessage: '',
    loadingErrorMessage: false,
  }),

  // Unlike the CMS request, this one keeps its earlier messages while it loads and when it fails.
  [ActionTypes.RETRIEVE_WARNING_MESSAGES.START]: (state) => ({
    ...state,
    loadingErrorMessage: true,
  }),
  [ActionTypes.RETRIEVE_WARNING_MESSAGES.SUCCESS]: (
    state,
    action: ActionWith<{ results: { result: unknown }[] }>,
  ) => ({
    ...state,
    loadingErrorMessage: false,
    warningMessages: action.results.map(({ result }) => result),
  }),
  [ActionTypes.RETRIEVE_WARNING_MESSAGES.FAIL]: (state) => ({
    ...state,
    loadingErrorMessage: false,
  }),

  [ActionTypes.RETRIEVE_SHOPPING_CART.SUCCESS]: closeCartExpiryWarning,
  [ActionTypes.SAVE_SHOPPING_CART.SUCCESS]: closeCartExpiryWarning,
});
