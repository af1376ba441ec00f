import { OPERATION_TYPES } from '#/models/cart/operationTypes';

import { loadBuiltInTexts } from './content/builtInTexts';
import {
  type CampaignContent,
  type PromotionAttributes,
  type PromotionCard,
  matchCampaign,
} from './content/campaignPromotions';
import { type ClosestAirport, narrowClosestAirports } from './content/closestAirport';
import { fetchContent, fetchContentOrIncident } from './content/cmsRequest';
import { fetchContentPage } from './content/contentPages';
import {
  type DestinationInfo,
  type LanguageBundleResponse,
  type UpdateVersionsApp,
  sanatizeUpdateVersionsApp,
  sanitizeCountryList,
  sanitizeDestinationInfo,
  sanitizeTranslations,
} from './content/sanitizers';
import { fetchStorefronts } from './content/storefronts';
import { promiseCallDebounce } from './promiseCallDebounce';

type Texts = Record<string, string | undefined>;

interface AirportTexts {
  airports: { airport: Texts & { code: string } }[];
}

interface AncillaryDescriptions {
  ancillaries?: { ancillary: Texts & { type: string } }[];
}

interface ErrorMessages {
  errorMessages?: { errorMessage: { copy: string; identifier?: string } }[];
}

interface ControlPanel {
  nodes?: { node: Texts }[];
}

/** The layout of a promotion is in `Type` or `type`. */
type Promotion = Record<string, unknown> & { type?: string; Type?: string };

export interface PromotionQueue {
  promos?: { promo: Promotion }[];
}

export interface StorefrontState {
  storefront: string;
  storefrontConfig: Record<string, Record<string, { storefrontId?: unknown }>>;
}

const BYPASS_CACHE = true;

const getStorefrontId = ({ storefront, storefrontConfig }: StorefrontState, language: string) => {
  const data = storefrontConfig[storefront]?.[language];
  if (!data) throw new Error(`No settings of storefront "${storefront}" in "${language}"`);
  return data.storefrontId;
};

const getAirports = (language: string) =>
  fetchContentOrIncident<AirportTexts>(27220901, '/airports', { language, status: 1 }, false);

const getAncillaries = (language: string, operation: string) =>
  fetchContentOrIncident<AncillaryDescriptions>(
    operation === OPERATION_TYPES.MANAGE ? 23220901 : 22220901,
    '/ancillaries',
    { language, status: 1 },
    false,
  );

const getBookingAncillaries = (language: string) =>
  fetchContentOrIncident<AncillaryDescriptions>(21220901, '/appAncillaries', {
    subqueue_id: 737,
    language,
    status: 1,
  });

const getAncillariesDiscounts = (language: string) =>
  fetchContent<AncillaryDescriptions>('/apppromosancillaries', {
    subqueue_id: 556,
    language,
    status: 1,
  });

const getClosestAirport = async (storefront: string, country = '', state = '', city = '') =>
  narrowClosestAirports(await fetchContent<ClosestAirport[]>('/geoinfo', { country, status: 1 }), {
    storefront,
    country,
    state,
    city,
  });

const getCountries = async (language: string) => {
  const { countries } = await fetchContent<{
    countries: Parameters<typeof sanitizeCountryList>[0];
  }>('/countries', { language, status: 1 }, BYPASS_CACHE);
  return sanitizeCountryList(countries);
};

const getDestinationInfo = async (language: string, cityCode: string) => {
  if (!cityCode) console.error('A destination has been requested without an airportCode');
  const [first] = await fetchContent<Partial<DestinationInfo>[]>('/destination-info', {
    language,
    cityCode,
    status: 1,
  });
  return sanitizeDestinationInfo(first ?? {});
};

/** If the content service takes longer, the app shows its built-in error message. */
const ERROR_MESSAGE_TIMEOUT_MS = 2000;

const getErrorMessage = (errorCode: string | number, language: string) => {
  if (!errorCode || !language) {
    console.error('An error message has been requested without a code or language.');
  }
  const params = { id: errorCode, language, status: 1 };
  return promiseCallDebounce({ url: '/error-messages', ...params }, () =>
    fetchContentOrIncident<ErrorMessages>(
      '27220902',
      '/error-messages',
      params,
      true,
      ERROR_MESSAGE_TIMEOUT_MS,
    ),
  );
};

/**
 * Returns a bundle of texts. Built-in texts fill the gaps, so that no text of the previous language
 * stays.
 */
const getLanguageBundle = async (
  bundleCode: string,
  language: string,
  timeLimit?: number,
): Promise<LanguageBundleResponse> => {
  if (!bundleCode || !language) {
    console.error('A language bundle has been requested without a bundle code or language.');
  }
  const params = { bundle: bundleCode, language, status: 1 };
  const response = await fetchContent<LanguageBundleResponse>(
    '/language-bundles',
    params,
    BYPASS_CACHE,
    timeLimit,
  );
  const translations = sanitizeTranslations(response);
  const receivedCodes = new Set(translations.map(({ translation }) => translation.code));
  const builtIn = await loadBuiltInTexts(language, bundleCode);
  const missing = builtIn.translations.filter(
    ({ translation }) => !receivedCodes.has(translation.code),
  );
  return { translations: [...translations, ...missing] };
};

export interface CobrandBanner {
  Imagen?: { src?: string };
  TitleCard?: string;
  Description?: string;
  TextButton?: string;
  Url?: string;
  Flujo?: string;
}

/** `flow` is "bkn" (booking), "cki" (check-in) or "myb" (manage booking). */
const getCobrandSpot = async (
  language: string,
  flow: string,
  storefront?: string,
): Promise<CobrandBanner[]> => {
  try {
    const params = { storefront, language, flujo: flow };
    return await fetchContent('/banner-cobrand-affiliation', params, BYPASS_CACHE);
  } catch {
    return [];
  }
};

const getAppPromotions = async (
  queueId: number | string,
  language: string,
): Promise<{ items: PromotionQueue | []; error_: boolean }> => {
  try {
    const params = { subqueue_id: queueId, language, status: 1 };
    const response = await fetchContent<PromotionQueue>('/appPromotions', params, BYPASS_CACHE);
    return { items: Array.isArray(response.promos) ? response : [], error_: false };
  } catch {
    return { items: [], error_: true };
  }
};

const getControlPanelSettings = () =>
  fetchContentOrIncident<ControlPanel>('27220903', '/control-panel');

const getFaq = (language: string) =>
  fetchContent<{ components?: { title?: string; text?: string }[] }>(
    '/components',
    { language, subqueue_id: 852 },
    BYPASS_CACHE,
  );

/** Entry requirements of a country. Booleans are the texts "true" and "false". */
export interface MigrationDoc {
  countryName?: string;
  countryOff?: string;
  /** If "true", general texts replace those of the country. */
  useDefault?: string;
  countryFlag?: { src?: string; alt?: string };
  countryContent?: string;
  countrylistRequirements?: string;
  useBoardingprocess?: string;
  countryprocessTitle?: string;
  countryprocessImg?: string;
  countryprocessInfo?: string;
}

const getMigrationDocs = (language: string, country: string) =>
  fetchContent<MigrationDoc[]>('/checkin-migration-docs', { language, country });

const getAttestationInfo = (language: string) =>
  fetchContent<{ attestationOff?: string }[]>('/checkin-attestation', { language });

const ONBOARDING_QUEUES: Record<string, string | undefined> = {
  us: 'app_onboarding_usa',
  eu: 'app_onboarding_eu',
};

const getBannersOnboarding = async ({
  storefront,
  language,
}: {
  storefront: string;
  language: string;
}) => {
  const { promos } = await fetchContent<PromotionQueue>('/appPromotions', {
    subqueue_id: ONBOARDING_QUEUES[storefront] ?? 'app_onboarding_mex',
    language,
    status: 1,
  });
  return { promos };
};

interface UpdateVersionsResponse {
  result: Partial<UpdateVersionsApp>;
  error: boolean;
}

const getUpdateVersionsAppModalInfo = async (
  language: string,
  storefrontState: StorefrontState,
): Promise<UpdateVersionsResponse | null> => {
  try {
    const storefront = getStorefrontId(storefrontState, language);
    const params = { storefront, language, status: 1 };
    const response = await fetchContent<Partial<UpdateVersionsApp> | null>(
      '/updateVersionApp',
      params,
      BYPASS_CACHE,
    );
    return response && { result: sanatizeUpdateVersionsApp(response), error: false };
  } catch {
    return { result: {}, error: true };
  }
};

interface CampaignResponse {
  items: PromotionCard[];
  CMSPromosMatchedIS?: (string | undefined)[];
  error: boolean;
}

const getInteractStudioPromotions = async (
  language: string,
  storefrontState: StorefrontState,
  destinations: string,
  control: boolean,
  promotionAttributes: PromotionAttributes,
): Promise<CampaignResponse> => {
  try {
    const params = {
      iata: destinations,
      language,
      storefront: getStorefrontId(storefrontState, language),
      status: 1,
    };
    const response = await fetchContent<CampaignContent>(
      '/home_marketing_cloud',
      params,
      BYPASS_CACHE,
    );
    return { ...matchCampaign(response, control, promotionAttributes), error: false };
  } catch {
    return { items: [], error: true };
  }
};

export const CmsService = {
  getAirports,
  getAncillaries,
  getBookingAncillaries,
  getAncillariesDiscounts,
  getClosestAirport,
  getComponents: fetchContentPage,
  getCountries,
  getDestinationInfo,
  getErrorMessage,
  getLanguageBundle,
  getCobrandSpot,
  getAppPromotions,
  getStorefrontConfig: fetchStorefronts,
  getControlPanelSettings,
  getFaq,
  getMigrationDocs,
  getAttestationInfo,
  getBannersOnboarding,
  getUpdateVersionsAppModalInfo,
  getInteractStudioPromotions,
};
