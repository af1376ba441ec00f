import { DeviceUtils } from '#/config/DeviceUtils';

import { ActionTypes } from '../asyncActionTypes';
import { type ActionWith, createReducer } from '../createReducer';
import { CmsVersionActionTypes } from './actionTypes';

export const ActivityPnrTypes = {
  ENABLED: 'EnabledPnrLight',
  DISABLED: 'DisabledPnrLight',
} as const;

interface ControlPanelState {
  isNativeBookingActive: boolean;
  translationsVersion?: string | null;
  lastUpdatedTranslationsVersion?: string | null;
  isActivePnrLight: 'EnabledPnrLight' | 'DisabledPnrLight' | null;
  airportsServiceVersion?: string | null;
  lastAirportsServiceVersion?: string | null;
  storefrontServiceVersion?: string | null;
  lastUpdatedStorefrontServiceVersion?: string | null;
  promotionsServiceVersion?: string | null;
  lastpromotionsServiceVersion?: string | null;
  apptentiveIsActiveAndroid?: boolean;
}

interface ControlPanelNode {
  appTentiveAndroid?: string;
  isNativeActive?: string;
  isActivePnrLight?: string;
  translationsVersion?: string;
  airportsServiceVersion?: string;
  storefrontServiceVersion?: string;
  appPromotionsServiceVersion?: string;
}
export interface ControlPanelResponse {
  nodes?: { node?: ControlPanelNode }[];
}

export const isSurveyActive = (response?: ControlPanelResponse): boolean =>
  DeviceUtils.isIOS || response?.nodes?.[0]?.node?.appTentiveAndroid === 'true';

type ControlPanelAction = ActionWith<{ result?: ControlPanelResponse }>;
type Version = ActionWith<{ payload?: string | null }>;

export default createReducer<ControlPanelState>()(
  {
    isNativeBookingActive: false,
    translationsVersion: null,
    lastUpdatedTranslationsVersion: null,
    isActivePnrLight: null,
    airportsServiceVersion: null,
    lastAirportsServiceVersion: null,
    storefrontServiceVersion: null,
    lastUpdatedStorefrontServiceVersion: null,
    promotionsServiceVersion: null,
    lastpromotionsServiceVersion: null,
  },
  {
    [ActionTypes.RETRIEVE_CMS_CONTROL_PANEL_SETTINGS.SUCCESS]: (
      state,
      { result }: ControlPanelAction,
    ) => {
      const node = result?.nodes?.[0]?.node;
      return {
        ...state,
        apptentiveIsActiveAndroid: isSurveyActive(result),
        isNativeBookingActive: node?.isNativeActive === '1',
        translationsVersion: node?.translationsVersion,
        airportsServiceVersion: node?.airportsServiceVersion,
        // After the first response ever, the airports on the device count as current.
        lastAirportsServiceVersion:
          state.lastAirportsServiceVersion ?? node?.airportsServiceVersion ?? null,
        storefrontServiceVersion: node?.storefrontServiceVersion,
        promotionsServiceVersion: node?.appPromotionsServiceVersion,
        isActivePnrLight:
          node?.isActivePnrLight === 'true' ? ActivityPnrTypes.ENABLED : ActivityPnrTypes.DISABLED,
      };
    },
    [CmsVersionActionTypes.SET_LAST_UPDATED_TRANSLATIONS_VERSION]: (
      state,
      { payload }: Version,
    ) => ({ ...state, lastUpdatedTranslationsVersion: payload }),
    [CmsVersionActionTypes.SET_LAST_UPDATED_AIRPORTS_SERVICE_VERSION]: (
      state,
      { payload }: Version,
    ) => ({ ...state, lastAirportsServiceVersion: payload }),
    [CmsVersionActionTypes.SET_LAST_UPDATED_STOREFRONT_SERVICE_VERSION]: (
      state,
      { payload }: Version,
    ) => ({ ...state, lastUpdatedStorefrontServiceVersion: payload }),
    [CmsVersionActionTypes.SET_LAST_UPDATED_PROMOTIONS_VERSION]: (state, { payload }: Version) => ({
      ...state,
      lastpromotionsServiceVersion: payload,
    }),
  },
);
