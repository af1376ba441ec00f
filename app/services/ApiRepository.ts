import { AppConfig, URLNames } from '#/config/appConfig';
import { toDate } from '#/config/dates/dateLibrary';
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
  /** A token of the caller's own, in place of the endpoint's. */
  appToken?: string;
  /** Goes behind the endpoint's path as it stands. */
  others?: string;
}

interface SendRequest {
  endpoint: RepositoryEndpoint;
  /** The body. */
  params?: unknown;
  headers?: CallerHeaders;
  others?: string;
}

/** The answer of an endpoint that `RepositoryEndpoints` does not name. */
const UNKNOWN_ENDPOINT = { code: 404 };

const baseUrl = AppConfig.getURL(URLNames.BASE_URL);

/** Sends with the identity's token, and once more when the server no longer takes that token. */
async function sendAuthorized(
  address: string,
  { headers, ...request }: HttpRequest,
  tokens: TokenManager,
  givenToken?: string,
): Promise<HttpResponse> {
  const sendWith = (Authorization: string) =>
    sendRequest(address, {
      ...request,
      headers: mergeHeaders(HEADER_X_QV_APP, headers, { Authorization }),
    });

  const token = givenToken || (await tokens.getToken());
  const answer = await sendWith(token);
  const document = answer.ok ? undefined : readJson(answer);
  if (givenToken || !isRecord(document) || document.code !== TOKEN_INVALID) return answer;
  return sendWith(await tokens.renew(token));
}

/** The data of an answer, of an error answer too: callers tell them apart by what they hold. */
const parseBody = (answer: HttpResponse): unknown => readJson(answer) ?? answer.text;

/** Failures come back as values. */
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
  const address = baseUrl + path + others;
  try {
    const answer = await promiseCallDebounce({ address, headers, params }, () =>
      sendAuthorized(address, { headers, params }, getTokenManager(endpoint), appToken),
    );
    return parseBody(answer);
  } catch (failure) {
    return isTokenFailure(failure) ? failure : undefined;
  }
}

const isPnrLight = (data: unknown): data is PnrLight =>
  isRecord(data) && Boolean(data.reservationCode);

/** Tells success and failure apart for its callers. Rejects only when no token can be had. */
async function getPnrLightRecord({
  endpoint,
  headers,
  params,
  appToken,
  others = '',
}: GetRequest): Promise<PnrLightResponse> {
  const address = baseUrl + RepositoryEndpoints[endpoint] + others;
  try {
    const tokens = getTokenManager(endpoint);
    const answer = await sendAuthorized(address, { headers, params }, tokens, appToken);
    const data = parseBody(answer);
    if (answer.ok && isPnrLight(data)) return { data, hasError: false };
    console.warn('error repository', answer.status, data);
    return { error: { status: answer.status, data }, hasError: true };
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

/** Sends with a member's token, and rejects with what the server says against it. */
const sendForMember = (
  address: string,
  request: HttpRequest,
  tokens: TokenManager,
  userToken: string,
): Promise<unknown> =>
  sendAsMember(userToken, async (token) => {
    const headers = { ...request.headers, 'user-token': token };
    const answer = await sendAuthorized(address, { ...request, headers }, tokens);
    const document = readJson(answer);
    if (!answer.ok || isErrorDocument(document)) {
      throw { code: answer.status, responseStatus: answer.status, ...(document as object) };
    }
    return document;
  });

/** Saves a cart by its id. */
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
  const address = `${baseUrl}/api/v2/app${path}/${encodeURIComponent(cartId)}`;
  const request = { method: 'PUT', headers, body, params: { store, pos, language } } as const;
  return returnFailure(sendAuthorized(address, request, OAuthTokenManager, token));
};

/** Saves a cart with a frequent-flyer number that was typed in. */
const putFFN: typeof putCart = async (body, endpoint, ...rest) =>
  endpoint === 'manualFFNMYB' || endpoint === 'manualFFNCHECKIN'
    ? putCart(body, endpoint, ...rest)
    : UNKNOWN_ENDPOINT;

interface ConsentUpdate {
  consents: { code: string; status: string }[];
  ffNumber: string | number;
}

/** Only the member may change his consents, so his token goes with them. */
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

/** A member's number, and the reservation that it is for. */
export interface FFNAssociation {
  pnr: string;
  frequentFlyerNumber: string;
  frequentFlyerProgram: string;
  lastName: string;
}

/** Adds the number to the reservation. Rejects with what the server says against it. */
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

/** The airport region of a route. Any failure, also an error answer, comes back as a value with `code`. */
async function getSubRegionIS(iata: string): Promise<unknown> {
  const address = `${baseUrl}/api/v1/airportsregion/byIata/${iata.split(',').map(encodeURIComponent).join(',')}`;
  const headers = {
    client: 'ecommerce',
    pos: 'Mobile',
    flow: 'Booking',
    'x-clientkey': clientSettings.clientKeys.airportsRegion,
  };
  try {
    const answer = await sendAuthorized(address, { headers }, OAuthTokenManagerV1);
    const data = parseBody(answer);
    return answer.ok ? data : { code: answer.status, ...(data as object) };
  } catch (failure) {
    return failure;
  }
}

/** Requests on fixed paths. They answer data or failures as values and do not reject. */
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
