import { ApiVersionEnum } from '../apiEnums';
import { clientSettings } from '../clientSettings';
import { HEADER_X_QV_APP, mergeHeaders, x_clientkey } from '../headers';
import { type HttpResponse, isRecord, readJson, requestFile, sendRequest } from '../http';
import { RavlinManager } from '../ravlin/RavlinManager';
import { OAuthTokenManager, OAuthTokenManagerMYB } from '../tokens';

const NO_ADVERTISING_ID = /^[0-]*$/;

interface AdvertisingId {
  id: string;
  isLimited: boolean;
}

async function getAdvertisingDetails(): Promise<AdvertisingId | undefined> {
  try {
    const { getAdvertisingId, requestTrackingPermissionsAsync } =
      await import('expo-tracking-transparency');
    const { granted } = await requestTrackingPermissionsAsync();
    const id = getAdvertisingId();
    return id === null ? undefined : { id, isLimited: !granted || NO_ADVERTISING_ID.test(id) };
  } catch (error) {
    if (__DEV__) console.warn('The advertising identifier cannot be read', error);
    return undefined;
  }
}

/** Reports this installation to the advertising service, once. The response does not matter. */
export async function triggerFloodlight(onTriggered: () => void): Promise<void> {
  const { adConversionUrl } = clientSettings;
  // iPhones ask the user for permission to read the id, so do not read it if there is no service.
  const advertising = adConversionUrl ? await getAdvertisingDetails() : undefined;
  onTriggered();
  if (!advertising) return;
  const limited = advertising.isLimited ? 1 : 0;
  const random = Math.random() * 1e13;
  sendRequest(
    `${adConversionUrl}dc_lat=${limited};dc_rdid=${advertising.id};tag_for_child_directed_treatment=0;ord=${random}?`,
  ).catch(() => undefined);
}

export interface CarQuery {
  lang: string;
  driverAge: number | string;
  driverCountryCode: string;
  pickUpDateTime: string;
  pickUpLocationCode: string;
  dropOffDateTime: string;
  dropOffLocationCode: string;
}

/**
 * Returns rental cars for the days of a trip. Never rejects: after a failure, the result has no
 * offers.
 */
export async function getCarOptions(query: CarQuery): Promise<Record<string, unknown>> {
  const { lang, driverAge, driverCountryCode, pickUpDateTime, pickUpLocationCode } = query;
  const { dropOffDateTime, dropOffLocationCode } = query;
  const url = `${RavlinManager.getApiUrl()}/v1/qv-titanium-api/vehicles/available`;
  const params = {
    lang,
    driverAge,
    driverCountryCode,
    pickUpDateTime,
    pickUpLocationCode,
    dropOffDateTime,
    dropOffLocationCode,
  };
  try {
    const response = readJson(await sendRequest(url, { params, headers: HEADER_X_QV_APP }));
    return isRecord(response) ? response : {};
  } catch {
    return {};
  }
}

const requestItineraryImage = async (
  method: 'GET' | 'POST',
  params: Record<string, unknown>,
): Promise<HttpResponse> => {
  const authorization = await OAuthTokenManager.getToken();
  return sendRequest(`${RavlinManager.getBaseUrl(ApiVersionEnum.V2)}/itinerary/share`, {
    method,
    params,
    headers: mergeHeaders(RavlinManager.getGlobalHeaders(), { authorization }),
  });
};

export const postItineraryImageToShare = (language: string, store: string, cartId: string) =>
  requestItineraryImage('POST', { cartId, showQuote: true, store, language });

export const getItineraryImageToShare = (
  language: string,
  store: string,
  pnr?: string | null,
  shareId?: string,
) =>
  requestItineraryImage('GET', {
    ...(pnr
      ? { pnr, pos: 'BOOKING-MOBILE', showQuote: true, showPnr: true }
      : { shareId, showQuote: true }),
    store,
    language,
  });

export async function getDataZIV(body: unknown, flow: string): Promise<{ data: string }> {
  const Authorization = await OAuthTokenManagerMYB.getToken();
  const data = await requestFile(`${RavlinManager.getBaseUrl()}/boarding/getBoardingPassZIV`, {
    method: 'POST',
    headers: { ...x_clientkey, POS: 'MOBILE', client: 'ecommerce', FLOW: flow, Authorization },
    body,
  });
  return { data };
}
