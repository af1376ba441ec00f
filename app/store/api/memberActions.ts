import { ApiService } from '#/services/ApiService';
import { PROFILE_ACTIONS } from '#/models/cart/markets';
import {
  formatCardExpDateToApidDate,
  getCardMask,
  getPaymentNumberMask,
} from '#/models/profile/cardHelpers';
import { type UserProfileEditAccountUIModel } from '#/models/profile/UserProfileEditAccountUIModel';
import { type UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';
import { type MyTripsProfileResponseUIModel } from '#/models/profile/profileResponses';
import {
  type UserProfileCreditCardUIModel,
  type UserProfileGiftCardUIModel,
} from '#/models/profile/savedCards';
import { hadAllLegsLanded } from '#/models/trips/legProgress';
import { getIncidentFromAPI } from '#/services/incidents';
import {
  ActionTypes,
  type AppDispatch,
  type AppThunk,
  type Failure,
  isFailure,
  type RootState,
  type StoreAccess,
} from '#/store/asyncActions';
import { ErrorActionTypes } from '#/store/errors/errorActions';
import { getBankCards } from '#/store/profile/paymentCards';
import { profileActionTravelerFail, setIsSavingCard } from '#/store/profile/profileActions';
import { refreshProfile } from '#/store/profile/renewSession';
import { getMember, getSessionMemberNumber } from '#/store/sessionSelectors';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import { endTripNotifications } from '#/store/trips/endNotifications';
import { getAllPNRFromTripCollection, isTripStored } from '#/store/trips/reservationSelectors';
import {
  getTripsOutOfSyncWithTripsCollection,
  retrieveUserProfileTripsCollection,
} from '#/store/trips/tripCollectionActions';

import { isSameMember, retryable, withFailureHandler } from './asyncHelpers';

// These actions never contain cards, travelers or documents: reducers take the new profile from the
// response. Changes of cards cannot be retried, because a retry would have to store the card.

export const addUserProfileTraveler = retryable(
  (storefront: string, traveler: UserProfilePassengerUIModel, token: string) => ({
    type: ActionTypes.ADD_USER_PROFILE_TRAVELER,
    storefront,
    getPromise: () => ApiService.addUserProfileTraveler(storefront, traveler, token),
    isCurrent: isSameMember,
  }),
);

export const addUserProfileTravelerSilent = retryable(
  (...args: Parameters<typeof addUserProfileTraveler>) =>
    withFailureHandler(addUserProfileTraveler(...args), {
      onFailure: ({ store }) =>
        store.dispatch(profileActionTravelerFail(PROFILE_ACTIONS.ADD, true)),
    }),
);

export const updateUserProfileTraveler = retryable(
  (storefront: string, nickname: string, traveler: UserProfilePassengerUIModel, token: string) => ({
    type: ActionTypes.UPDATE_USER_PROFILE_TRAVELER,
    storefront,
    getPromise: () => ApiService.updateUserProfileTraveler(storefront, nickname, traveler, token),
    isCurrent: isSameMember,
  }),
);

interface WithWarnings {
  warnings?: { collection: readonly { code?: unknown }[] };
}

/**
 * A response with warnings means that nothing was changed. With `remainInPage`, it is reported as a
 * failure, with the first warning.
 */
const stayOnPageIfWarned = <Result extends WithWarnings>(response: Result) => {
  const [first] = response.warnings?.collection ?? [];
  if (!first) return response;
  return { ...response, warnings: { collection: [{ code: first.code }] }, remainInPage: true };
};

/** Reports a rejected change like a response with `remainInPage`. */
function signalRejectedChange(dispatch: AppDispatch, code?: string | number) {
  dispatch({ type: ActionTypes.ADD_USER_PROFILE_TRAVELER.FAIL });
  dispatch({ type: ErrorActionTypes.WARNINGS_CAUGHT, warnings: { collection: [{ code }] } });
}

export const updateUserProfileTravelerSilent = retryable(
  (...args: Parameters<typeof updateUserProfileTraveler>) => {
    const update = updateUserProfileTraveler(...args);
    return withFailureHandler(
      {
        ...update,
        getPromise: async () => stayOnPageIfWarned(await update.getPromise()),
      },
      {
        onFailure: ({ incident, store: { dispatch } }) => {
          signalRejectedChange(dispatch, incident.code);
          dispatch(profileActionTravelerFail(PROFILE_ACTIONS.UPDATE, true));
        },
      },
    );
  },
);

export const removeUserProfileTraveler = retryable(
  (storefront: string, traveler: UserProfilePassengerUIModel, token: string) => ({
    type: ActionTypes.REMOVE_USER_PROFILE_TRAVELER,
    storefront,
    getPromise: async () => {
      const response = await ApiService.removeUserProfileTraveler(storefront, traveler, token);
      const [warning] = response.warnings.collection;
      const { travelers } = response.userProfile;
      const isStillSaved = travelers.items.some(({ nickname }) => nickname === traveler.nickname);
      if (warning && isStillSaved) throw warning;
      return response;
    },
    isCurrent: isSameMember,
  }),
);

export const userProfileEditAccount = retryable(
  (storefront: string, account: UserProfileEditAccountUIModel, token: string) => ({
    type: ActionTypes.EDIT_USER_PROFILE_ACCOUNT,
    storefront,
    getPromise: async () => {
      const response = await ApiService.userProfileEditAccount(storefront, account, token);
      if (response.userProfile) return response;
      // The response may lack the changed profile. If it cannot be fetched either, the change was
      // made all the same.
      const latest = await ApiService.retrieveUserProfileMyTrips(token).catch(() => undefined);
      return { ...response, userProfile: latest?.userProfile };
    },
    isCurrent: isSameMember,
  }),
);

export const userProfileEditAccountSilent = retryable(
  (...args: Parameters<typeof userProfileEditAccount>) => {
    const edit = userProfileEditAccount(...args);
    return withFailureHandler(
      {
        ...edit,
        getPromise: async () => stayOnPageIfWarned(await edit.getPromise()),
      },
      {
        isTracked: false,
        onFailure: ({ incident, store }) => signalRejectedChange(store.dispatch, incident.code),
      },
    );
  },
);

interface WalletOperations<Card> {
  find: (state: RootState) => Card | undefined;
  add: () => Promise<ProfileResponse>;
  update: (savedCard: Card) => Promise<ProfileResponse>;
}
type ProfileResponse = { userProfile: ReturnType<typeof getMember> };

/**
 * Saves a card without duplicating it. An earlier attempt may have succeeded although its response
 * was lost, and so may this one: the wallet shows whether the card is there.
 */
const saveCardOnce =
  <Card>({ find, add, update }: WalletOperations<Card>) =>
  async (_state: RootState, { dispatch, getState }: StoreAccess): Promise<ProfileResponse> => {
    const savedCard = find(getState());
    if (savedCard) return update(savedCard);
    try {
      return await add();
    } catch (failure) {
      if (!getIncidentFromAPI(failure).hasNoResponse) throw failure;
      const isRefreshed = await dispatch(refreshProfile());
      if (!isRefreshed || !find(getState())) throw failure;
      return { userProfile: getMember(getState()) };
    }
  };

export const addUserProfileCreditCard = (
  storefront: string,
  creditCard: UserProfileCreditCardUIModel,
  token: string,
) => ({
  type: ActionTypes.ADD_USER_PROFILE_CREDIT_CARD,
  failureShownBy: 'screen' as const,
  storefront,
  getPromise: saveCardOnce({
    // The wallet contains only the last digits of a number, which another card may share. So
    // compare the brand and the expiry date, too.
    find: (state) =>
      getBankCards(state).find(
        (card) =>
          card.cardType === creditCard.cardType &&
          getCardMask(card) === getPaymentNumberMask(creditCard.ccNumber) &&
          card.expiryDate === formatCardExpDateToApidDate(creditCard.expiryDate),
      ),
    add: () => ApiService.addUserProfileCreditCard(storefront, creditCard, token),
    update: ({ id }) =>
      ApiService.updateUserProfileCreditCard(storefront, creditCard.set('id', id), token),
  }),
  isCurrent: isSameMember,
});

export const addUserProfileCreditCardSilent = (
  ...args: Parameters<typeof addUserProfileCreditCard>
) =>
  withFailureHandler(addUserProfileCreditCard(...args), {
    onFailure: ({ store: { dispatch } }) => {
      dispatch(profileActionTravelerFail(PROFILE_ACTIONS.ADD_CARD, true));
      dispatch(setIsSavingCard(false));
    },
  });

export const updateUserProfileCreditCard = (
  storefront: string,
  creditCard: UserProfileCreditCardUIModel,
  token: string,
) => ({
  type: ActionTypes.UPDATE_USER_PROFILE_CREDIT_CARD,
  storefront,
  getPromise: () => ApiService.updateUserProfileCreditCard(storefront, creditCard, token),
  isCurrent: isSameMember,
});

export const removeUserProfileCreditCard = (
  storefront: string,
  creditCard: UserProfileCreditCardUIModel,
  token: string,
) => ({
  type: ActionTypes.REMOVE_USER_PROFILE_CREDIT_CARD,
  storefront,
  getPromise: () => ApiService.removeUserProfileCreditCard(storefront, creditCard, token),
  isCurrent: isSameMember,
});

export const addUserProfileGiftCard = (
  storefront: string,
  giftCard: UserProfileGiftCardUIModel,
  token: string,
) => ({
  type: ActionTypes.ADD_USER_PROFILE_GIFT_CARD,
  storefront,
  getPromise: saveCardOnce({
    find: (state) =>
      getMember(state)?.uatpCreditCards.items.find(
        ({ cardCode }) => cardCode === giftCard.cardCode,
      ),
    add: () => ApiService.addUserProfileGiftCard(storefront, giftCard, token),
    update: ({ id }) =>
      ApiService.updateUserProfileGiftCard(storefront, giftCard.set('id', id), token),
  }),
  isCurrent: isSameMember,
});

export const updateUserProfileGiftCard = (
  storefront: string,
  giftCard: UserProfileGiftCardUIModel,
  token: string,
) => ({
  type: ActionTypes.UPDATE_USER_PROFILE_GIFT_CARD,
  storefront,
  getPromise: () => ApiService.updateUserProfileGiftCard(storefront, giftCard, token),
  isCurrent: isSameMember,
});

export const removeUserProfileGiftCard = (
  storefront: string,
  giftCard: UserProfileGiftCardUIModel,
  token: string,
) => ({
  type: ActionTypes.REMOVE_USER_PROFILE_GIFT_CARD,
  storefront,
  getPromise: () => ApiService.removeUserProfileGiftCard(storefront, giftCard, token),
  isCurrent: isSameMember,
});

/**
 * Fetches the member's trips, and adds those that the device lacks. A trip that was removed here
 * before the response arrived is not added again.
 */
export const retrieveUserProfileMyTrips =
  ({
    token,
    storefront,
    isDuringSignIn = false,
    shouldShowSyncTripsIfNecessary = false,
    deviceToken,
  }: {
    token: string;
    storefront: string;
    isDuringSignIn?: boolean;
    shouldShowSyncTripsIfNecessary?: boolean;
    deviceToken?: string;
  }): AppThunk<Promise<MyTripsProfileResponseUIModel | Failure>> =>
  async (dispatch, getState) => {
    const { profile } = getState();
    const storedTrips = getAllPNRFromTripCollection(getState());
    const getCodes = (trips: typeof storedTrips) => trips.map(({ pnrCode }) => pnrCode);
    const listedPnrCodes = getCodes(storedTrips.filter(({ isOnMemberList }) => isOnMemberList));
    const knownPnrCodes = [...getCodes(storedTrips), ...profile.removedTrips];
    const action = {
      type: ActionTypes.RETRIEVE_USER_PROFILE_MY_TRIPS,
      storefront,
      isDuringSignIn,
      shouldShowSyncTripsIfNecessary,
      listedPnrCodes,
      getPromise: () => ApiService.retrieveUserProfileMyTrips(token, deviceToken),
      isCurrent: isSameMember,
    };
    const result = await dispatch(action);
    if (isFailure(result)) return result;

    // These trips have expired, or the member has removed them on another device.
    dispatch(
      endTripNotifications(storedTrips.filter(({ pnrCode }) => !isTripStored(getState(), pnrCode))),
    );
    const excludedCodes = [...knownPnrCodes, ...getState().profile.removedTrips];
    const myTrips = getTripsOutOfSyncWithTripsCollection(getState().tripsCollection, result).filter(
      (trip) => !excludedCodes.includes(trip.pnrCode) && !hadAllLegsLanded(trip.getAllLegs()),
    );
    if (myTrips.length > 0) {
      dispatch(TrackingActions.trackEventUpdateEngagementSegments());
      dispatch(
        retrieveUserProfileTripsCollection({ myTrips, owner: getSessionMemberNumber(getState()) }),
      );
    }
    return result;
  };

export const addMyTripsFlight = retryable(
  ({
    deviceToken,
    token,
    lastName,
    ffNumber,
    pnr,
    language,
    storefront,
    platform,
  }: {
    deviceToken: string;
    token: string;
    lastName: string;
    ffNumber: string;
    pnr: string;
    language: string;
    storefront: string;
    platform: string;
  }) => ({
    type: ActionTypes.ADD_MY_TRIPS_FLIGHT,
    lastName,
    ffNumber,
    pnr,
    language,
    platform,
    getPromise: () =>
      ApiService.addMyTripsFlight(
        deviceToken,
        token,
        lastName,
        ffNumber,
        pnr,
        language,
        storefront,
        platform,
      ),
    isCurrent: isSameMember,
  }),
);

export const removeMyTripsFlight = retryable(
  (deviceToken: string, token: string, ffNumber: string, pnr: string) => ({
    type: ActionTypes.REMOVE_MY_TRIPS_FLIGHT,
    ffNumber,
    pnr,
    getPromise: () => ApiService.removeMyTripsFLight(deviceToken, token, ffNumber, pnr),
    isCurrent: isSameMember,
  }),
);
