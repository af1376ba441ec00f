import { DeviceUtils } from '#/config/DeviceUtils';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import { hadAllLegsLanded, hasLastFlightLeft } from '#/models/trips/legProgress';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { ReservationList } from '#/models/trips/ReservationList';
import { device } from '#/platform/device';
import type { LookupParams, ReservationsFoundAction } from '#/reducers/foundReservations';
import { getIncidentFromAPI, isNotFound } from '#/services/incidents';
import { lookupTypes } from '#/services/lookupTypes';
import {
  getDeviceDataForNotification,
  getEngagementPlatformsIds,
} from '#/services/pushRegistration';
import { withFailureHandler } from '#/store/api/asyncHelpers';
import { addTripCentralPNR, removeTripCentralByPNR } from '#/store/api/flightActions';
import { retrievePNRSilent, retrivePNRLight } from '#/store/api/lookupActions';
import {
  addMyTripsFlight,
  removeMyTripsFlight,
  retrieveUserProfileMyTrips,
} from '#/store/api/memberActions';
import {
  ActionTypes,
  type AppThunk,
  type AsyncAction,
  Failure,
  isFailure,
} from '#/store/asyncActions';
import { changeProfile } from '#/store/profile/changeProfile';
import { isTripPaid } from '#/store/purchases/purchaseStatus';
import { restrictDispatch } from '#/store/restrictDispatch';
import {
  checkIsSignedIn,
  getLanguage,
  getMember,
  getSessionMemberNumber,
  getStorefront,
  getUserToken,
} from '#/store/sessionSelectors';
import { removeEngagementPnr } from '#/store/tracking/engagementActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { deletePNRLight } from './pnrLightActions';
import { getPNRUIModelByPNRCode, isTripStored } from './reservationSelectors';
import { markTripAsCurrent, expireHold, rejectLastName, removeTrip } from './tripCollectionActions';

export type TripSearch =
  | { lastName: string; code: string }
  | { lastName: string; frequentFlyerNumber: string; frequentFlyerProgram: string };

const RESERVATION_CODE_LENGTH = 6;

const lookUpTripSummary =
  (lastName: string, code: string, owner?: string): AppThunk<Promise<string[] | Failure>> =>
  async (dispatch) => {
    const response = await dispatch({
      ...withFailureHandler(retrivePNRLight(lastName, code), { onFailure: () => undefined }),
      owner,
    });
    if (isFailure(response)) return response;
    if (!response.hasError) return [response.data.reservationCode];
    const data = (response.error?.data ?? {}) as { errorCode?: string };
    const failure = { code: data.errorCode, responseStatus: response.error?.status };
    return new Failure(getIncidentFromAPI(failure, ActionTypes.RETRIVE_PNR_LIGHT.START));
  };

const lookUpFullTrip =
  (
    search: TripSearch,
    actionFields: Pick<ReservationsFoundAction, 'isRefresh' | 'owner' | 'addedAs'>,
  ): AppThunk<Promise<string[] | Failure>> =>
  async (dispatch, getState) => {
    const { lastName } = search;
    const isByCode = 'code' in search;
    const params: LookupParams = isByCode ? { lastName, ticketNumber: search.code } : search;
    const result = await dispatch({
      ...retrievePNRSilent(
        getStorefront(getState()),
        isByCode ? lookupTypes.TICKET : lookupTypes.FREQUENT_FLYER,
        params,
        OPERATION_TYPES.CHECKIN,
      ),
      ...actionFields,
    });
    if (isFailure(result)) return result;
    const reservations = result instanceof ReservationList ? result.getAllPNR() : [];
    return reservations.map(({ pnrCode }) => pnrCode);
  };

export const findTrips =
  (search: TripSearch, member?: string): AppThunk<Promise<PNRUIModel[] | Failure>> =>
  async (dispatch, getState) => {
    const owner = member ?? getSessionMemberNumber(getState());
    const isLight =
      'code' in search &&
      search.code.length === RESERVATION_CODE_LENGTH &&
      getState().kx.controlPanel.isActivePnrLight === 'EnabledPnrLight';
    const codes = await dispatch(
      isLight
        ? lookUpTripSummary(search.lastName, search.code, owner)
        : lookUpFullTrip(search, { owner, addedAs: search.lastName }),
    );
    if (isFailure(codes)) return codes;
    // The summary does not contain whether the trip is paid. If the whole reservation cannot be
    // fetched, the summary stays.
    if (isLight) await Promise.all(codes.map((pnrCode) => dispatch(refreshTrip({ pnrCode }))));
    return codes
      .map((code) => getPNRUIModelByPNRCode(getState(), code))
      .filter((trip) => trip !== null);
  };

/**
 * Call it if the airline has no trip with this code and last name. It deletes holds that were not
 * paid in time, and trips that are over. Any other trip has another last name there now, or was
 * canceled.
 */
export const handleTripNotFound =
  ({ pnrCode, lastName }: Pick<PNRUIModel, 'pnrCode' | 'lastName'>): AppThunk =>
  (dispatch, getState) => {
    const legs = getPNRUIModelByPNRCode(getState(), pnrCode)?.getAllLegs() ?? [];
    const isPaid = isTripPaid(getState(), pnrCode);
    if (isPaid && lastName && !legs.every(hasLastFlightLeft)) {
      dispatch(rejectLastName(pnrCode, lastName));
      return;
    }
    if (!isPaid) dispatch(expireHold(pnrCode));
    dispatch(markTripAsCurrent(pnrCode));
  };

export const refreshTrip =
  ({ pnrCode }: { pnrCode: string }): AppThunk<Promise<PNRUIModel | Failure | null>> =>
  async (dispatch, getState) => {
    const trip = getPNRUIModelByPNRCode(getState(), pnrCode);
    if (!trip?.lastName) return trip;
    const result = await dispatch(
      lookUpFullTrip({ lastName: trip.lastName, code: pnrCode }, { isRefresh: true }),
    );
    if (!isFailure(result)) return getPNRUIModelByPNRCode(getState(), pnrCode);
    if (isNotFound(result.incident)) dispatch(handleTripNotFound(trip));
    return result;
  };

export const refreshMemberTrips =
  (): AppThunk<Promise<Failure | void>> => async (dispatch, getState) => {
    const state = getState();
    if (!checkIsSignedIn(state)) return undefined;
    const { marketingCloudDeviceToken } = await getEngagementPlatformsIds();
    const result = await dispatch(
      retrieveUserProfileMyTrips({
        token: getUserToken(state),
        storefront: getStorefront(state),
        deviceToken: marketingCloudDeviceToken,
      }),
    );
    return isFailure(result) ? result : undefined;
  };

/** The caller shows the failure, so no error overlay opens. */
const withoutOverlay = <Result, Action extends AsyncAction<Result>>(
  action: Action & AsyncAction<Result>,
) =>
  withFailureHandler<Result, Action>(action, {
    onFailure: ({ error, store }) => store.dispatch({ type: action.type.FAIL, error }),
  });

export const addTripToProfile =
  ({ pnrCode }: { pnrCode: string }): AppThunk<Promise<Failure | void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const member = getMember(state);
    const trip = getPNRUIModelByPNRCode(state, pnrCode);
    if (!member?.ffNumber || !trip) return undefined;
    const { marketingCloudDeviceToken } = await getEngagementPlatformsIds();
    const result = await dispatch(
      changeProfile({
        request: ({ storefront, userToken }) =>
          withoutOverlay(
            addMyTripsFlight({
              deviceToken: marketingCloudDeviceToken,
              token: userToken,
              lastName: trip.lastName ?? '',
              ffNumber: String(member.ffNumber),
              pnr: pnrCode,
              language: DeviceUtils.getDeviceLocale().split('-')[0]!,
              storefront,
              platform: device.osName,
            }),
          ),
      }),
    );
    if (isFailure(result)) return result;
    // The user has removed the trip meanwhile, when it was not on the list yet.
    return isTripStored(getState(), pnrCode)
      ? undefined
      : dispatch(removeTripFromProfile({ pnrCode }));
  };

/**
 * Removes a trip from the member's list. Only the server knows whether the trip is on it. A failure
 * is not shown, because `syncMemberTripList` repeats the request.
 */
export const removeTripFromProfile =
  ({ pnrCode }: { pnrCode: string }): AppThunk<Promise<Failure | void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const member = getMember(state);
    if (!member) return undefined;
    const { marketingCloudDeviceToken } = await getEngagementPlatformsIds();
    const result = await restrictDispatch(dispatch, { showsFailure: false })(
      changeProfile({
        request: ({ userToken }) =>
          removeMyTripsFlight(
            marketingCloudDeviceToken,
            userToken,
            String(member.ffNumber),
            pnrCode,
          ),
      }),
    );
    return isFailure(result) ? result : undefined;
  };

interface TripSubscription {
  pnrCode: string;
  /** Members who turn on the notifications themselves also get them by email. */
  alsoByEmail?: boolean;
  isCanceled?: boolean;
}

export const subscribeToTrip =
  ({
    pnrCode,
    alsoByEmail = false,
    isCanceled = false,
  }: TripSubscription): AppThunk<Promise<Failure | void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const storefront = getStorefront(state);
    const member = alsoByEmail ? getMember(state) : null;
    const deviceData = await getDeviceDataForNotification(storefront, getLanguage(state));
    if (!deviceData.deviceToken) {
      const reason = { msg: 'The device has no push token' };
      return new Failure(getIncidentFromAPI(reason, ActionTypes.ADD_TRIP_CENTRAL_PNR.START));
    }
    const result = await dispatch(
      addTripCentralPNR(
        storefront,
        pnrCode,
        isCanceled ? { ...deviceData, status: 'NOT_ACTIVE' } : deviceData,
        member?.passengerData.email,
        member ? String(member.ffNumber) : undefined,
        member ? getUserToken(state) : undefined,
      ),
    );
    if (isFailure(result)) return result;
    // The trip was removed meanwhile. That ended only the subscriptions that were known then, so
    // end this one, too.
    const hasLeft = isTripStored(state, pnrCode) && !isTripStored(getState(), pnrCode);
    return hasLeft ? dispatch(unsubscribeFromTrip({ pnrCode })) : undefined;
  };

export const unsubscribeFromTrip =
  ({ pnrCode }: { pnrCode: string }): AppThunk<Promise<Failure | void>> =>
  async (dispatch, getState) => {
    const { marketingCloudDeviceToken } = await getEngagementPlatformsIds();
    if (!marketingCloudDeviceToken) return undefined;
    const result = await dispatch(
      removeTripCentralByPNR(getStorefront(getState()), marketingCloudDeviceToken, pnrCode),
    );
    if (isFailure(result)) return result;
    return result.hasError
      ? new Failure(
          getIncidentFromAPI({ msg: result.hasError }, ActionTypes.REMOVE_TRIP_CENTRAL_PNR.START),
        )
      : undefined;
  };

/**
 * Removes a stored trip from this device only, with its reminders and boarding passes. If a guest
 * removes a trip that is over, analytics and marketing are not told.
 */
export const removeTripFromDevice =
  ({ pnrCode }: { pnrCode: string }): AppThunk =>
  (dispatch, getState) => {
    const trip = getPNRUIModelByPNRCode(getState(), pnrCode);
    if (!trip) return;
    dispatch(removeTrip(trip));
    dispatch(deletePNRLight(pnrCode));
    if (!checkIsSignedIn(getState()) && hadAllLegsLanded(trip.getAllLegs())) return;
    dispatch(removeEngagementPnr(trip));
    dispatch(TrackingActions.trackEventUpdateEngagementSegments());
  };

/**
 * Removes a trip from this device, ends its notifications, and removes it from the member's list in
 * the background. If its notifications cannot be ended, the trip stays, and the failure is
 * returned.
 */
export const removeTripEverywhere =
  ({ pnrCode }: { pnrCode: string }): AppThunk<Promise<Failure | void>> =>
  async (dispatch) => {
    const failure = await dispatch(unsubscribeFromTrip({ pnrCode }));
    if (failure) return failure;
    void dispatch(removeTripFromProfile({ pnrCode }));
    dispatch(removeTripFromDevice({ pnrCode }));
    return undefined;
  };
