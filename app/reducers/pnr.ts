import { PNRCollectionUIModel } from '#/models/trips/PNRCollectionUIModel';
import { PNRUIModel } from '#/models/trips/PNRUIModel';
import { mergeReservation } from '#/models/trips/mergeReservation';
import type { ReservationList } from '#/models/trips/ReservationList';
import { PNRActionTypes } from '#/services/actionTypes';

import { ActionTypes } from './asyncActionTypes';
import { CheckInActionTypes } from './checkInActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import { type FoundReservations, type LookupParams, readFound } from './foundReservations';

export { ManagePNRUIModelToPNRUIModel } from './foundReservations';

/** Asks the flight detail of a reservation to load itself again. */
export interface RefreshPNR {
  refreshPNR: boolean | null;
  pnrCode: string | null;
}

export interface PnrState {
  loadingPNR: boolean;
  loadingPNRSilently: boolean;
  /** Codes of the silent look-ups that are running. */
  pnrsLoadingSilently: string[];
  /** The reservations of the last look-up that succeeded. */
  pnrCollection: ReservationList<PNRUIModel>;
  successRetrievePNR: boolean;
  /** What the look-up screen shows of the last failure, until it is hidden. */
  showPNRLookUpError: unknown;
  /** The reservation that the current check-in or manage flow works on. */
  pnr: PNRUIModel;
  /** The outcome of registering a reservation for notifications. */
  successAddPNR: boolean;
  errorAddPNR: unknown;
  /** Look-ups of My Trips that are running. */
  totalPNRSFromMyTripsLoading: number;
  refreshPNR: RefreshPNR | null;
}

const initialState: PnrState = {
  loadingPNR: false,
  loadingPNRSilently: false,
  pnrsLoadingSilently: [],
  pnrCollection: new PNRCollectionUIModel({ items: [] }),
  successRetrievePNR: false,
  showPNRLookUpError: null,
  pnr: new PNRUIModel(),
  successAddPNR: false,
  errorAddPNR: null,
  totalPNRSFromMyTripsLoading: 0,
  refreshPNR: null,
};

type Lookup = ActionWith<{ params?: LookupParams; silently?: boolean; fromMyTrips?: boolean }>;

/** A look-up may end after the slice was reset, when nobody counts it any longer. */
const countMyTrips = (state: PnrState, { fromMyTrips, params }: Lookup, step: 1 | -1): number =>
  Math.max(0, state.totalPNRSFromMyTripsLoading + (fromMyTrips || params?.fromMyTrips ? step : 0));

const withoutFirst = (codes: string[], code?: string): string[] => {
  const index = codes.indexOf(code ?? '');
  return index < 0 ? codes : codes.filter((_, position) => position !== index);
};

function startLookup(state: PnrState, action: Lookup): PnrState {
  const code = action.params?.ticketNumber;
  const running = state.pnrsLoadingSilently;
  return {
    ...state,
    loadingPNR: true,
    successRetrievePNR: false,
    showPNRLookUpError: null,
    totalPNRSFromMyTripsLoading: countMyTrips(state, action, 1),
    ...(action.silently && {
      loadingPNRSilently: true,
      pnrsLoadingSilently: !code || running.includes(code) ? running : [...running, code],
    }),
  };
}

/** What every end of a look-up does. A failure that a screen shows by itself has its flags in `params`. */
const endLookup = (state: PnrState, action: Lookup): PnrState => ({
  ...state,
  loadingPNR: false,
  totalPNRSFromMyTripsLoading: countMyTrips(state, action, -1),
  ...((action.silently || action.params?.silently) && {
    loadingPNRSilently: false,
    pnrsLoadingSilently: withoutFirst(state.pnrsLoadingSilently, action.params?.ticketNumber),
  }),
});

function takeFound(state: PnrState, action: FoundReservations): PnrState {
  const { reservations, warnings, source } = readFound(action);
  const items = reservations.map((pnr) => {
    const former = state.pnrCollection.getByPNRCode(pnr.pnrCode);
    return former ? mergeReservation(former, pnr, source) : pnr;
  });
  return {
    ...endLookup(state, action),
    loadingPNRSilently: false,
    successRetrievePNR: true,
    pnrCollection: new PNRCollectionUIModel({ items, warnings }),
  };
}

const failLookup = (state: PnrState, action: Lookup): PnrState => ({
  ...endLookup(state, action),
  successRetrievePNR: false,
});

const failSilentLookup = (state: PnrState, action: Lookup): PnrState => ({
  ...failLookup(state, action),
  ...(!action.params?.silently && { showPNRLookUpError: action.params?.error }),
});

const lookup = ActionTypes.RETRIEVE_PNR;
const registration = ActionTypes.ADD_TRIP_CENTRAL_PNR;
const forgetRegistration = (state: PnrState): PnrState => ({
  ...state,
  successAddPNR: false,
  errorAddPNR: null,
});

export default createReducer<PnrState>()(initialState, {
  [lookup.START]: startLookup,
  [lookup.SUCCESS]: takeFound,
  [lookup.FAIL]: failLookup,
  [PNRActionTypes.RETRIEVE_PNR_SILENT_FAIL]: failSilentLookup,
  [ActionTypes.RETRIEVE_PNR_FAIL_SILENT]: (state) => ({
    ...state,
    loadingPNR: false,
    loadingPNRSilently: false,
  }),
  [PNRActionTypes.HIDE_PNR_LOOKUP_ERROR]: (state) => ({
    ...state,
    showPNRLookUpError: null,
    successRetrievePNR: false,
    loadingPNR: false,
  }),

  [PNRActionTypes.SET_PNR]: (state, { pnr }: ActionWith<{ pnr: PNRUIModel }>) => ({
    ...state,
    pnr,
  }),
  [PNRActionTypes.RESET_PNR]: (state) => ({ ...state, pnr: new PNRUIModel() }),
  [CheckInActionTypes.REFRESH_PNR]: (
    state,
    { refreshPNR }: ActionWith<{ refreshPNR: RefreshPNR }>,
  ) => ({ ...state, refreshPNR }),
  [CheckInActionTypes.RESET_CHECK_IN]: () => initialState,
  [ActionTypes.SIGN_OUT_USER_PROFILE.SUCCESS]: () => initialState,

  [registration.START]: forgetRegistration,
  [registration.SUCCESS]: (state) => ({ ...state, successAddPNR: true }),
  [PNRActionTypes.ADD_TRIP_CENTRAL_PNR_FAIL]: (
    state,
    { payload }: ActionWith<{ payload: unknown }>,
  ) => ({ ...state, successAddPNR: false, errorAddPNR: payload }),
  [PNRActionTypes.RESET_TRIP_CENTRAL_PNR]: forgetRegistration,
});
