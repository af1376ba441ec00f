import { isSecretField } from '#/models/forms/secretFields';
import { hideField } from '#/reducers/hideField';
import {
  AppActionTypes,
  CmsVersionActionTypes,
  StoredFormActionTypes,
} from '#/reducers/kx/actionTypes';
import type { NavigationHandle } from '#/reducers/kx/kx';
import type { FlightStatusSearch } from '#/reducers/kx/storedForm';

const withPayload =
  <Payload>() =>
  <Type extends string>(type: Type) =>
  (payload: Payload) =>
    ({ type, payload }) as const;

type Version = string | null | undefined;

export const setLastUpdatedTranslationsVersion = withPayload<Version>()(
  CmsVersionActionTypes.SET_LAST_UPDATED_TRANSLATIONS_VERSION,
);
export const setLastUpdatedAirportsServiceVersion = withPayload<Version>()(
  CmsVersionActionTypes.SET_LAST_UPDATED_AIRPORTS_SERVICE_VERSION,
);
export const setLastUpdatedStorefrontServiceVersion = withPayload<Version>()(
  CmsVersionActionTypes.SET_LAST_UPDATED_STOREFRONT_SERVICE_VERSION,
);
export const setLastUpdatedPromotionsVersion = withPayload<Version>()(
  CmsVersionActionTypes.SET_LAST_UPDATED_PROMOTIONS_VERSION,
);

export const setStartsForFirstTime = () =>
  ({ type: AppActionTypes.SET_STARTS_FOR_FIRST_TIME, payload: false }) as const;

export const setFloodlightWasTriggered = () =>
  ({ type: AppActionTypes.SET_FLOODLIGHT_WAS_TRIGGERED, payload: true }) as const;

export const startTutorialVideo = () => ({ type: AppActionTypes.START_TUTORIAL_VIDEO }) as const;
export const setSeenTutorial = withPayload<boolean>()(AppActionTypes.USER_SET_SEEN_TUTORIAL);

export const setAsGuest = withPayload<boolean>()(AppActionTypes.SET_AS_GUEST);

export const setNavigator = withPayload<NavigationHandle>()(AppActionTypes.SET_RNN_NAVIGATOR);
export const clearNavigator = withPayload<{ index: number }>()(AppActionTypes.CLEAR_RNN_NAVIGATOR);
export const removeNavigator = () => ({ type: AppActionTypes.REMOVE_RNN_NAVIGATOR }) as const;

export const setAsShowForceModal = withPayload<boolean>()(AppActionTypes.SET_AS_SHOW_FORCE_MODAL);
export const setAsVersionApp = withPayload<string>()(AppActionTypes.SET_AS_VERSION_APP);
export const showModal = withPayload<boolean>()(AppActionTypes.SHOW_MODAL);
export const isRequired = withPayload<boolean>()(AppActionTypes.IS_REQUIRED);
export const newVersionApp = withPayload<string>()(AppActionTypes.NEW_VERSION_APP);

export const setPrivacyPolicyVersion = withPayload<string | number>()(
  AppActionTypes.SET_PRIVACY_POLICY_VERSION,
);
export const openPrivacyPolicy = withPayload<boolean>()(AppActionTypes.OPEN_PRIVACY_POLICY);

export const notificationsUpdate = withPayload<{ key1: boolean }>()(
  AppActionTypes.NOTIFICATIONS_UPDATE,
);

/**
 * Creates an action whose payload is left out of logs: only reducers and the analytics entry of its
 * type read it.
 */
const withHiddenPayload =
  <Type extends string>(type: Type) =>
  (payload: Record<string, unknown>) =>
    hideField({ type, payload } as const, 'payload');

const setPayment = withHiddenPayload(StoredFormActionTypes.SET_STORED_FORM_PAYMENT);
/**
 * Stores the card form without the security code, and only with the last four digits of the card
 * number.
 */
export const setStoredFormPayment = ({ ccNumber, ...values }: { ccNumber: string }) =>
  setPayment({
    ...Object.fromEntries(Object.entries(values).filter(([field]) => !isSecretField(field))),
    lastDigits: ccNumber.slice(-4),
  });
export const setStoredFormPassengerDetail = withHiddenPayload(
  StoredFormActionTypes.SET_STORED_FORM_PASSENGER_DETAIL,
);
export const setStoredFormFlightStatus = withPayload<FlightStatusSearch>()(
  StoredFormActionTypes.SET_STORED_FORM_FLIGHT_STATUS_FORM,
);
