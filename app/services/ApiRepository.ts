import { AppConfig, URLNames } from '#/config/appConfig';
import { toDate } from '#/config/dates/dateLibrary';
import { convertFields } from '#/models/base/convertFields';
import { toMemberNumber } from '#/models/profile/toMemberNumber';
import type { PnrLight, PnrLightResponse } from '#/models/trips/pnrLight';

import { clientSettings } from './clientSettings';
import { HEADER_X_QV_APP, mergeHeaders } from './headers';
import {
  type HttpResponse,
  type HttpRequest,
  type QueryParams,
  isErrorDocument,
  isRecord,
  readJson,
  sendRequest,
} from './http';
import { sendAsMember } from './memberSession';
import { postInteractionStudioEvents, putInteractionStudioEvents } from './personalization';
import { invalidatePendingRequests, promiseCallDebounce } from './promiseCallDebounce';
import {
  OAuthTokenManager,
  OAuthTokenManagerMYB,
  OAuthTokenManagerV1,
  TOKEN_INVALID,
  type TokenManager,
  getTokenManager,
} from './tokens';

export const RepositoryEndpoints = {
  UserProfileSendVerificationEmail: '/api/v2/app/profile/user-profile-valid-email',
  pnr: '/api/v2/app/checkin/pnr?store=mx&pos=CHECKIN-MOBILE&altivaUpgrade=true&language=',
  pnrLight: '/api/v1/app/mytrips/getPnrLight',
  manage: '/api/v2/app/manage/pnr?store=mx&pos=MYB-MOBILE&language=',
  statusBagNotify: '/api/v1/app/bagnotifyadd/statusBagNotify',
  bagNotifyAdd: '/api/v1/app/bagnotifyadd/add',
  bagNotifyAvailableStations: '/api/v1/app/bagnotifyadd/availableStations',
  manageAncillariesChubb: '/api/v2/app/manage/ancillaries/chubb',
  checkinAncillariesChubb: '/api/v2/app/checkin/ancillaries/chubb',
  manualFFNMYB: '/manage/carts',
  manualFFNCHECKIN: '/checkin/carts',
  emailBoardingPass: '/api/v2/app/checkin/email-boarding-pass',
  airportsRegion: '/api/v1/airportsregion/byIata/MEXCUN',
} as const;
type RepositoryEndpoint = keyof typeof RepositoryEndpoints;

type CallerHeaders = Record<string, string | null | undefined>;

interface GetRequest {
  endpoint: RepositoryEndpoint;
  headers?: CallerHeaders;
  params?: QueryParams;
  appToken?: string;
  /** Appended to the endpoint's path without encoding. */
  others?: string;
}

interface SendRequest {
  endpoint: RepositoryEndpoint;
  params?: unknown;
  headers?: CallerHeaders;
  others?: string;
}

const UNKNOWN_ENDPOINT = { code: 404 };

const baseUrl = AppConfig.getURL(URLNames.BASE_URL);

/**
 * Sends with the token of a client identity. If the server rejects that token, renews it and sends
 * once more. A token of the caller is never renewed.
 */
async function sendAuthorized(
  url: string,
  { headers, ...request }: HttpRequest,
  tokens: TokenManager,
  callerToken?: string,
): Promise<HttpResponse> {
  const sendWith = (Authorization: string) =>
    sendRequest(url, {
      ...request,
      headers: mergeHeaders(HEADER_X_QV_APP, headers, { Authorization }),
    });

  const token = callerToken || (await tokens.getToken());
  const response = await sendWith(token);
  const document = response.ok ? undefined : readJson(response);
  if (callerToken || !isRecord(document) || document.code !== TOKEN_INVALID) return response;
  return sendWith(await tokens.renew(token));
}

/**
 * Returns the data of any response, error responses included: callers tell them apart by their
 * fields.
 */
const parseBody = (response: HttpResponse): unknown =>
  convertFields(readJson(response) ?? response.text);

const returnFailure = async (request: Promise<HttpResponse>): Promise<unknown> => {
  try {
    return parseBody(await request);
  } catch (failure) {
    return failure;
  }
};

const isTokenFailure = (failure: unknown) =>
  typeof failure === 'object' && failure !== null && 'authError' in failure;

async function get({
  endpoint,
  headers,
  params,
  appToken,
  others = '',
}: GetRequest): Promise<unknown> {
  const path = RepositoryEndpoints[endpoint];
  if (!path) return UNKNOWN_ENDPOINT;
  const url = baseUrl + path + others;
  try {
    const response = await promiseCallDebounce({ address: url, headers, params }, () =>
      sendAuthorized(url, { headers, params }, getTokenManager(endpoint), appToken),
    );
    return parseBody(response);
  } catch (failure) {
    return isTokenFailure(failure) ? failure : undefined;
  }
}

const isPnrLight = (data: unknown): data is PnrLight =>
  isRecord(data) && Boolean(data.reservationCode);

/** Failures have `hasError`. Rejects only if no token is available. */
async function getPnrLightRecord({
  endpoint,
  headers,
  params,
  appToken,
  others = '',
}: GetRequest): Promise<PnrLightResponse> {
  const url = baseUrl + RepositoryEndpoints[endpoint] + others;
  try {
    const tokens = getTokenManager(endpoint);
    const response = await sendAuthorized(url, { headers, params }, tokens, appToken);
    const data = parseBody(response);
    if (response.ok && isPnrLight(data)) return { data, hasError: false };
    console.warn('error repository', response.status, data);
    return { error: { status: response.status, data }, hasError: true };
  } catch (failure) {
    if (isTokenFailure(failure)) throw { ...(failure as object), hasError: true };
    return { hasError: true };
  }
}

const send =
  (method: 'POST' | 'PUT') =>
  async ({ endpoint, params, headers, others = '' }: SendRequest): Promise<unknown> => {
    const path = RepositoryEndpoints[endpoint];
    if (!path) return UNKNOWN_ENDPOINT;
    const request = { method, headers, body: params };
    return returnFailure(
      sendAuthorized(baseUrl + path + others, request, getTokenManager(endpoint)),
    );
  };

const sendForMember = (
  url: string,
  request: HttpRequest,
  tokens: TokenManager,
  userToken: string,
): Promise<unknown> =>
  sendAsMember(userToken, async (token) => {
    const headers = { ...request.headers, 'user-token': token };
    const response = await sendAuthorized(url, { ...request, headers }, tokens);
    const document = readJson(response);
    if (!response.ok || isErrorDocument(document)) {
      throw { code: response.status, responseStatus: response.status, ...(document as object) };
    }
    return document;
  });

const putCart = (
  body: unknown,
  endpoint: string,
  token: string | undefined,
  headers: CallerHeaders | undefined,
  store: string,
  language: string,
  pos: string,
  cartId: string,
): Promise<unknown> => {
  const path = endpoint === 'manualFFNMYB' ? '/manage/carts' : '/checkin/carts';
  const url = `${baseUrl}/api/v2/app${path}/${encodeURIComponent(cartId)}`;
  const request = { method: 'PUT', headers, body, params: { store, pos, language } } as const;
  return returnFailure(sendAuthorized(url, request, OAuthTokenManager, token));
};

const putFFN: typeof putCart = async (body, endpoint, ...rest) =>
  endpoint === 'manualFFNMYB' || endpoint === 'manualFFNCHECKIN'
    ? putCart(body, endpoint, ...rest)
    : UNKNOWN_ENDPOINT;

interface ConsentUpdate {
  consents: { code: string; status: string }[];
  ffNumber: string | number;
}

/** Needs the member's token, because only the member may change these consents. */
const acceptTermsAndConsitions = (
  { ffNumber, ...body }: ConsentUpdate,
  userToken: string,
): Promise<unknown> =>
  sendForMember(
    `${baseUrl}/api/v1/app/riviDidazo/update-consent`,
    { method: 'PUT', body: { ...body, ffNumber: toMemberNumber(ffNumber) } },
    OAuthTokenManager,
    userToken,
  ).catch((failure: unknown) => failure);

export interface FFNAssociation {
  pnr: string;
  frequentFlyerNumber: string;
  frequentFlyerProgram: string;
  lastName: string;
}

async function putFFNAssociation(data: FFNAssociation, userToken: string): Promise<unknown> {
  const { randomUUID } = await import('expo-crypto');
  return sendForMember(
    `${baseUrl}/api/v1/app/ffn-association`,
    {
      method: 'PUT',
      headers: {
        pos: 'Mobile',
        flow: 'profile',
        client: 'ecommerce',
        'x-clientkey': clientSettings.clientKeys.lightLookup,
      },
      body: {
        messageType: 'REQUEST_MESSAGE',
        transactionID: randomUUID(),
        componentID: '',
        timestamp: toDate().format('HH:mm:ss'),
        endpoint: '/ffn-association',
        data,
      },
    },
    OAuthTokenManagerMYB,
    userToken,
  ).finally(invalidatePendingRequests);
}

/**
 * Returns the airport region of a route. Resolves with the failure instead of rejecting; that of an
 * error response has a `code`.
 */
async function getSubRegionIS(iata: string): Promise<unknown> {
  const url = `${baseUrl}/api/v1/airportsregion/byIata/${iata.split(',').map(encodeURIComponent).join(',')}`;
  const headers = {
    client: 'ecommerce',
    pos: 'Mobile',
    flow: 'Booking',
    'x-clientkey': clientSettings.clientKeys.airportsRegion,
  };
  try {
    const response = await sendAuthorized(url, { headers }, OAuthTokenManagerV1);
    const data = parseBody(response);
    return response.ok ? data : { code: response.status, ...(data as object) };
  } catch (failure) {
    return failure;
  }
}

/**
 * Requests with fixed paths. Most of them resolve with the failure instead of rejecting. Two may
 * reject: `getPnrLightRecord` if no token is available, and `putFFNAssociation` on any failure.
 */
export const ApiRepository = {
  get,
  getPnrLightRecord,
  post: send('POST'),
  put: send('PUT'),
  putFFN,
  putFFNAssociation,
  putShoppingCart: putCart,
  acceptTermsAndConsitions,
  getSubRegionIS,
  postInteractionStudioEvents,
  putInteractionStudioEvents,
};
