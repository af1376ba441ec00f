import { DeviceUtils } from '#/config/DeviceUtils';
import { getAge } from '#/models/person/getAge';
import { LoginEventLabels } from '#/store/profile/signOut';

import type { EventMap } from '../eventMap';
import { setUserProperties, yesOrNo } from '../setUserProperties';
import { getNotificationStatus, getStorefront } from '../stateParameters';
import { trackEvent } from '../trackEvent';
import { Tracking } from '../Tracking';

const { EVENTS } = Tracking;

export const PROFILE_CONSTANTS = { BOOKING_PROFILE_INFO_EVENT: 'Book Profile Info' } as const;

const GENDERS: Readonly<Record<string, string | undefined>> = { M: 'Male', F: 'Female' };

const AGE_GROUP_START_AGES = [0, 3, 12, 19, 25, 35, 45, 55, 65];

export const getAgeGroup = (dateOfBirth?: string): string | undefined => {
  const age = getAge(dateOfBirth);
  return age === undefined
    ? undefined
    : `Grupo ${AGE_GROUP_START_AGES.filter((first) => first <= age).length}`;
};

const actionsMap = {
  STEP: (state, { payload }) =>
    trackEvent(EVENTS.STEP, EVENTS.STEP, {
      storefront: getStorefront(state),
      userTypeP: 'Profile',
      rivididazoIDP: String(payload.ffNumber),
      tierP: payload.tier,
    }),
  LOGIN: (state, { payload: { event, ...parameters } }) => {
    void setUserProperties({ ...event, activeNotification: getNotificationStatus(state) });
    trackEvent(EVENTS.LOGIN, EVENTS.LOGIN, { storefront: getStorefront(state), ...parameters });
  },
  LOGIN_ERROR: (state, { payload }) =>
    trackEvent(EVENTS.LOGIN, EVENTS.LOGIN, {
      storefront: getStorefront(state),
      screenName: 'my-profile',
      actionType: LoginEventLabels.FAILED,
      loginErrorType: payload.msg,
    }),
  LQ_CONNECTION_FAILED: (state) =>
    trackEvent(EVENTS.FALLA_COM_LQ, EVENTS.FALLA_COM_LQ, { storefront: getStorefront(state) }),
  REGISTER_PROFILE: (state) => {
    const { registeredProfile } = state.profile;
    if (!registeredProfile) return;
    trackEvent(EVENTS.REGISTER, EVENTS.REGISTER, {
      rivididazoIDP: registeredProfile.rivididazoID,
      tierLvl: registeredProfile.tier,
      ageGroup: getAgeGroup(registeredProfile.dateOfBirth),
      storefront: getStorefront(state),
      touchPoint: DeviceUtils.isAndroid ? 'app' : '',
    });
  },

  PAX: (state, { payload }) =>
    trackEvent(EVENTS.PAXS, EVENTS.PAXS, {
      storefront: getStorefront(state),
      successfulAction: payload.successfulAction,
      gender: GENDERS[payload.gender ?? ''],
      hasEmergencyContact: yesOrNo(payload.hasEmergencyContact),
      hasPassport: yesOrNo(payload.hasPassport),
    }),
  ADD_CARD: (state, { payload }) =>
    trackEvent(EVENTS.PAYMENT_FORM, EVENTS.PAYMENT_FORM, {
      storefront: getStorefront(state),
      cardName: payload.cardName,
      successfulAction: payload.successfulAction,
      screenName: 'My Payment Methods - Visa',
    }),
  LOYALTY_BENEFITS: (state, { payload }) =>
    trackEvent(EVENTS.CARD_BENEFITS, EVENTS.CARD_BENEFITS, {
      storefront: getStorefront(state),
      benefit: payload,
    }),
  PROFILE_INFO: (state) =>
    trackEvent(
      PROFILE_CONSTANTS.BOOKING_PROFILE_INFO_EVENT,
      PROFILE_CONSTANTS.BOOKING_PROFILE_INFO_EVENT,
      {
        actionType: 'Use',
        ProfileField: 'Traveler',
        detailProfile: 'ContactInfo',
        storefront: getStorefront(state),
      },
    ),
} satisfies EventMap;

export default actionsMap;
