import { DeviceUtils } from '#/config/DeviceUtils';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import { hadAllLegsLanded } from '#/models/trips/legProgress';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { ReservationList } from '#/models/trips/ReservationList';
import { device } from '#/platform/device';
import type { ReservationsFoundAction } from '#/reducers/foundReservations';
import { getIncidentFromAPI, isNotFound } from '#/services/incidents';
import { lookupTypes } from '#/services/lookupTypes';
import {
  getDeviceDataForNotification,
  getEngagementPlatformsIds,
} from '#/services/pushRegistration';
import { withFailureHandler } from '#/store/api/asyncHelpers';
import { removeEngagementPnr } from '#/store/api/engagementActions';
import { addTripCentralPNR, removeTripCentralByPNR } from '#/store/api/flightActions';
import { retrievePNRSilent, retrivePNRLight } from '#/store/api/lookupActions';
import {
  addMyTripsFlight,
  removeMyTripsFlight,
  retrieveUserProfileMyTrips,
} from '#/store/api/memberActions';
import type { LookupParams } from '#/store/api/reservationActions';
import { getPNRUIModelByPNRCode, isTripStored } from '#/store/api/reservationSelectors';
import { expireHold, removeTrip } from '#/store/api/tripCollectionActions';
import {
  ActionTypes,
  type AppThunk,
  type AsyncAction,
  Failure,
  isFailure,
} from '#/store/asyncActions';
import { changeProfile } from '#/store/changeProfile';
import { deletePNRLight } from '#/store/pnrLightActions';
import { isTripPaid } from '#/store/purchases/purchaseStatus';
import {
  checkIsSignedIn,
  getLanguage,
  getMember,
  getSessionMemberNumber,
  getStorefront,
  getUserToken,
} from '#/store/sessionSelectors';
import { suppressErrorOverlay } from '#/store/suppressErrorOverlay';
import { TrackingActions } from '#/store/tracking/TrackingActions';

// What people do with trips. Failures are answered, and shown by whoever has asked.

/** By a reservation code or ticket number, or by the number in a frequent-flyer programme. */
export type TripSearch =
  | { lastName: string; code: string }
  | { lastName: string; frequentFlyerNumber: string; frequentFlyerProgram: string };

const RESERVATION_CODE_LENGTH = 6;

const lookUpTripSummary =
  (lastName: string, code: string, owner?: string): AppThunk<Promise<string[] | Failure>> =>
  async (dispatch) => {
    const answer = await dispatch({
      ...withFailureHandler(retrivePNRLight(lastName, code), { onFailure: () => undefined }),
      owner,
    });
    if (isFailure(answer)) return answer;
    if (!answer.hasError) return [answer.data.reservationCode];
    const data = (answer.error?.data ?? {}) as { errorCode?: string };
    const failure = { code: data.errorCode, responseStatus: answer.error?.status };
    return new Failure(getIncidentFromAPI(failure, ActionTypes.RETRIVE_PNR_LIGHT.START));
  };

const lookUpFullTrip =
  (
    search: TripSearch,
    kind: Pick<ReservationsFoundAction, 'isRefresh' | 'owner' | 'addedAs'>,
  ): AppThunk<Promise<string[] | Failure>> =>
  async (dispatch, getState) => {
    const { lastName } = search;
    const isByCode = 'code' in search;
    const params: LookupParams = isByCode ? { lastName, ticketNumber: search.code } : search;
    const answer = await dispatch({
      ...retrievePNRSilent(
        getStorefront(getState()),
        isByCode ? lookupTypes.TICKET : lookupTypes.FREQUENT_FLYER,
        params,
        OPERATION_TYPES.CHECKIN,
      ),
      ...kind,
    });
    if (isFailure(answer)) return answer;
    const found = answer instanceof ReservationList ? answer.getAllPNR() : [];
    return found.map(({ pnrCode }) => pnrCode);
  };

/**
 * Looks trips up and saves them, for the member who is signed in if nobody else is named. Answers the saved ones: none
 * when nothing fits.
 */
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
    // A light answer doesn't tell whether the trip is paid. Without the rest it is there all the same.
    if (isLight) await Promise.all(codes.map((pnrCode) => dispatch(refreshTrip({ pnrCode }))));
    return codes
      .map((code) => getPNRUIModelByPNRCode(getState(), code))
      .filter((trip) => trip !== null);
  };

/** Reads a saved trip anew, behind whatever is on the screen. */
export const refreshTrip =
  ({ pnrCode }: { pnrCode: string }): AppThunk<Promise<PNRUIModel | Failure | null>> =>
  async (dispatch, getState) => {
    const trip = getPNRUIModelByPNRCode(getState(), pnrCode);
    if (!trip?.lastName) return trip;
    const answer = await dispatch(
      lookUpFullTrip({ lastName: trip.lastName, code: pnrCode }, { isRefresh: true }),
    );
    if (!isFailure(answer)) return getPNRUIModelByPNRCode(getState(), pnrCode);
    if (isNotFound(answer.incident) && !isTripPaid(getState(), pnrCode)) {
      dispatch(expireHold(pnrCode));
    }
    return answer;
  };

/** Reads the list of the member's trips. For a guest there is nothing to do. */
export const refreshMemberTrips =
  (): AppThunk<Promise<Failure | void>> => async (dispatch, getState) => {
    const state = getState();
    if (!checkIsSignedIn(state)) return undefined;
    const { marketingCloudDeviceToken } = await getEngagementPlatformsIds();
    const answer = await dispatch(
      retrieveUserProfileMyTrips(
        getUserToken(state),
        getStorefront(state),
        false,
        false,
        marketingCloudDeviceToken,
      ),
    );
    return isFailure(answer) ? answer : undefined;
  };

/** Leaves the showing of a failure to whoever has asked for the change. */
const withoutOverlay = <Result, Action extends AsyncAction<Result>>(
  action: Action & AsyncAction<Result>,
) =>
  withFailureHandler<Result, Action>(action, {
    onFailure: ({ error, store }) => store.dispatch({ type: action.type.FAIL, error }),
  });

/** Puts a saved trip on the member's list, which every device of the member has. */
export const addTripToProfile =
  ({ pnrCode }: { pnrCode: string }): AppThunk<Promise<Failure | void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const member = getMember(state);
    const trip = getPNRUIModelByPNRCode(state, pnrCode);
    if (!member?.ffNumber || !trip) return undefined;
    const { marketingCloudDeviceToken } = await getEngagementPlatformsIds();
    const answer = await dispatch(
      changeProfile({
        request: ({ storefront, userToken }) =>
          withoutOverlay(
            addMyTripsFlight(
              marketingCloudDeviceToken,
              userToken,
              trip.lastName ?? '',
              String(member.ffNumber),
              pnrCode,
              DeviceUtils.getDeviceLocale().split('-')[0]!,
              storefront,
              device.osName,
            ),
          ),
      }),
    );
    if (isFailure(answer)) return answer;
    // They have removed it meanwhile, when it was on no list yet.
    return isTripStored(getState(), pnrCode)
      ? undefined
      : dispatch(removeTripFromProfile({ pnrCode }));
  };

/**
 * Takes a trip off the member's list. The airline alone knows whether it is on one. What it could not take is sent again
 * by itself: nobody has to hear of a failure.
 */
export const removeTripFromProfile =
  ({ pnrCode }: { pnrCode: string }): AppThunk<Promise<Failure | void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const member = getMember(state);
    if (!member) return undefined;
    const { marketingCloudDeviceToken } = await getEngagementPlatformsIds();
    const answer = await suppressErrorOverlay(dispatch)(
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
    return isFailure(answer) ? answer : undefined;
  };

interface TripSubscription {
  pnrCode: string;
  /** Members who ask for the news themselves get it by e-mail too. */
  alsoByEmail?: boolean;
  /** They do not want them any more. */
  isCanceled?: boolean;
}

/** Has this device notified about every flight of a trip, or no longer. No news can reach one without a push token. */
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
    const answer = await dispatch(
      addTripCentralPNR(
        storefront,
        pnrCode,
        isCanceled ? { ...deviceData, status: 'NOT_ACTIVE' } : deviceData,
        member?.passengerData.email,
        member ? String(member.ffNumber) : undefined,
        member ? getUserToken(state) : undefined,
      ),
    );
    if (isFailure(answer)) return answer;
    // The trip has left meanwhile, alone or with its member: that ended only the news that were known of.
    const hasLeft = isTripStored(state, pnrCode) && !isTripStored(getState(), pnrCode);
    return hasLeft ? dispatch(unsubscribeFromTrip({ pnrCode })) : undefined;
  };

/** Ends the notifications of this device about a trip. */
export const unsubscribeFromTrip =
  ({ pnrCode }: { pnrCode: string }): AppThunk<Promise<Failure | void>> =>
  async (dispatch, getState) => {
    const { marketingCloudDeviceToken } = await getEngagementPlatformsIds();
    if (!marketingCloudDeviceToken) return undefined;
    const answer = await dispatch(
      removeTripCentralByPNR(getStorefront(getState()), marketingCloudDeviceToken, pnrCode),
    );
    if (isFailure(answer)) return answer;
    return answer.hasError
      ? new Failure(
          getIncidentFromAPI({ msg: answer.hasError }, ActionTypes.REMOVE_TRIP_CENTRAL_PNR.START),
        )
      : undefined;
  };

/**
 * Removes a saved trip from this device alone, with its reminders and boarding passes. Of a guest's trip that is over
 * the services around the app are not told.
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
 * Removes a trip from this device, from its notifications and, while nobody waits, from the member's list. As long as
 * its notifications cannot be ended the trip stays, and the failure is the answer.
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
