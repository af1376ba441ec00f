import { CmsService } from '#/services/CmsService';
import type { ContentPageQuery } from '#/services/content/contentPages';
import { isCmsIncident } from '#/services/incidents';
import { ActionTypes, createAsyncActionType, type StoreAccess } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { createContentRequest, retryable } from './asyncHelpers';

export const retrieveControlPanelSettings = () => ({
  type: ActionTypes.RETRIEVE_CMS_CONTROL_PANEL_SETTINGS,
  getPromise: createContentRequest(
    ActionTypes.RETRIEVE_CMS_CONTROL_PANEL_SETTINGS,
    CmsService.getControlPanelSettings,
  ),
});

export const retrieveCountries = (language: string) => ({
  type: ActionTypes.RETRIEVE_CMS_COUNTRIES,
  language,
  getPromise: createContentRequest(ActionTypes.RETRIEVE_CMS_COUNTRIES, () =>
    CmsService.getCountries(language),
  ),
});

interface MarketOptions {
  storefront: string;
  language: string;
}

interface TextOptions extends MarketOptions {
  timeLimit?: number;
}

export const _retrieveLanguageBundle = (
  languageBundleCode: string,
  { language, storefront, timeLimit }: TextOptions,
) => ({
  type: createAsyncActionType(`RETRIEVE_LANGUAGE_BUNDLE_${languageBundleCode}`),
  languageBundleCode,
  language,
  storefront,
  getPromise: () => CmsService.getLanguageBundle(languageBundleCode, language, timeLimit),
});

/** Fetches all bundles or none, because the stored texts are better than a half-translated app. */
export const retrieveLanguageBundles = retryable(
  (bundleCodes: readonly string[], options: TextOptions) => ({
    type: ActionTypes.RETRIEVE_MULTIPLE_LANGUAGE_BUNDLES,
    language: options.language,
    storefront: options.storefront,
    asyncActions: bundleCodes.map((code) => _retrieveLanguageBundle(code, options)),
  }),
);

export const retrieveStorefrontConfig = (country?: string) => ({
  type: ActionTypes.RETRIEVE_STOREFRONT_CONFIG,
  country,
  getPromise: createContentRequest(ActionTypes.RETRIEVE_STOREFRONT_CONFIG, () =>
    CmsService.getStorefrontConfig(country),
  ),
});

export const retrieveBannersOnboarding = ({ storefront, language }: MarketOptions) => ({
  type: ActionTypes.RETRIEVE_BANNERS_ONBOARDING,
  storefront,
  language,
  getPromise: createContentRequest(ActionTypes.RETRIEVE_BANNERS_ONBOARDING, () =>
    CmsService.getBannersOnboarding({ storefront, language }),
  ),
});

/**
 * Fetches the text for an error code. Screens also call `getPromise` without a store: then a
 * failure is not tracked. It always rejects with the incident.
 */
export const retrieveErrorMessage = (errorCode: string | number, language: string) => ({
  type: ActionTypes.RETRIEVE_CMS_ERROR_MESSAGE,
  errorCode,
  language,
  getPromise: async (_state?: unknown, store?: StoreAccess) => {
    const response = await CmsService.getErrorMessage(errorCode, language);
    if (!isCmsIncident(response)) return response;
    store?.dispatch(TrackingActions.trackEventCMSError({ incident: response }));
    throw response;
  },
});

export const retrieveComponents = (page: ContentPageQuery) => ({
  type: ActionTypes.RETRIEVE_CMS_CONTENT_COMPONENTS,
  ...page,
  getPromise: () => CmsService.getComponents(page),
});

export const retrieveSingleDestinationInfo = (language: string, airportCode: string) => ({
  type: ActionTypes.RETRIEVE_CMS_SINGLE_DESTINATION_INFO,
  airportCode,
  getPromise: createContentRequest(ActionTypes.RETRIEVE_CMS_SINGLE_DESTINATION_INFO, () =>
    CmsService.getDestinationInfo(language, airportCode),
  ),
});

export const retrieveMultipleDestinationInfo = (
  language: string,
  airportCodes: readonly string[],
) => ({
  type: ActionTypes.RETRIEVE_CMS_MULTIPLE_DESTINATION_INFO,
  asyncActions: [...new Set(airportCodes)].map((code) =>
    retrieveSingleDestinationInfo(language, code),
  ),
});

export const retrieveMigrationDocs = retryable((language: string, country: string) => ({
  type: ActionTypes.RETRIEVE_MIGRATION_DOCS,
  language,
  country,
  getPromise: () => CmsService.getMigrationDocs(language, country),
}));

const RETRIEVE_ATTESTATION_INFO = createAsyncActionType('RETRIEVE_ATTESTATION_INFO');

export const retrieveAttestationInfo = (language: string) => ({
  type: RETRIEVE_ATTESTATION_INFO,
  language,
  getPromise: createContentRequest(RETRIEVE_ATTESTATION_INFO, () =>
    CmsService.getAttestationInfo(language),
  ),
});

export const retrieveAncillaryDescriptions = (
  operation: string,
  language: string,
  page?: string,
) => ({
  type: ActionTypes.RETRIEVE_ANCILLARIES_CMS,
  language,
  operation,
  page,
  getPromise: createContentRequest(ActionTypes.RETRIEVE_ANCILLARIES_CMS, () =>
    CmsService.getAncillaries(language, operation),
  ),
});

export const _retrieveBookingAncillariesFromCMS = (language: string) => ({
  type: ActionTypes.RETRIEVE_BOOKING_ANCILLARIES_CMS,
  language,
  getPromise: createContentRequest(ActionTypes.RETRIEVE_BOOKING_ANCILLARIES_CMS, () =>
    CmsService.getBookingAncillaries(language),
  ),
});

export const _retrieveAirportNames = (language: string) => ({
  type: ActionTypes.RETRIEVE_CMS_AIRPORTS,
  language,
  getPromise: createContentRequest(ActionTypes.RETRIEVE_CMS_AIRPORTS, () =>
    CmsService.getAirports(language),
  ),
});

export const retrieveClosestAirport = (
  storefront: string,
  country?: string,
  state?: string,
  city?: string,
) => ({
  type: ActionTypes.RETRIEVE_CLOSEST_AIRPORT,
  storefront,
  getPromise: createContentRequest(ActionTypes.RETRIEVE_CLOSEST_AIRPORT, () =>
    CmsService.getClosestAirport(storefront, country, state, city),
  ),
});

export const retrieveAncillariesDiscounts = (language: string) => ({
  type: ActionTypes.RETRIEVE_ANCILLARIES_CMS_DISCOUNT,
  language,
  getPromise: createContentRequest(ActionTypes.RETRIEVE_ANCILLARIES_CMS_DISCOUNT, () =>
    CmsService.getAncillariesDiscounts(language),
  ),
});
