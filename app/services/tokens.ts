import { AppConfig, URLNames } from '#/config/appConfig';
import { getDeviceTime } from '#/platform/clock';

import { clientSettings } from './clientSettings';
import { type HttpResponse, isRecord, readJson, sendRequest } from './http';

interface TokenManagerOptions {
  /** Sends the grant request. */
  service: () => Promise<HttpResponse>;
  /** Whether `getToken(true)` fetches a new token while the held one is still valid. */
  canForce?: boolean;
}

/** Code of a request whose token the server does not take, though its lifetime has not ended. */
export const TOKEN_INVALID = 'TOKEN_INVALID';

/** A token is renewed this many seconds before its lifetime ends. */
const EXPIRATION_OFFSET_SECONDS = 3;

/**
 * Keeps the bearer token of one client identity. Whoever asks while a token is being fetched waits
 * for that same request.
 */
export class TokenManager {
  private token = '';
  private refreshAt = 0;
  private pending: Promise<string> | undefined;

  constructor(private readonly options: TokenManagerOptions) {
    if (!options.service)
      throw new Error('The service to retrieve the oauth token must be provided');
  }

  /** The value of an authorization header. Rejects with {authError: true} when none can be had. */
  getToken(force = false): Promise<string> {
    const isValid = this.token !== '' && getDeviceTime() < this.refreshAt;
    if (isValid && !(force && this.options.canForce)) return Promise.resolve(this.token);

    this.pending ??= this.fetchToken().finally(() => {
      this.pending = undefined;
    });
    return this.pending;
  }

  /** Drops the held token and fetches a new one. */
  flush(): Promise<string> {
    this.token = '';
    return this.getToken();
  }

  /** Replaces a token that the server no longer takes, once for all who were refused with it. */
  renew(refused: string): Promise<string> {
    return refused === this.token ? this.flush() : this.getToken();
  }

  private async fetchToken(): Promise<string> {
    this.token = '';
    try {
      const answer = await this.options.service();
      const document = readJson(answer);
      const { grantAccess, expiresIn } = isRecord(document) ? document : {};
      if (!grantAccess) throw new Error('The answer holds no token');
      const lifetime = Number(expiresIn) || EXPIRATION_OFFSET_SECONDS;
      this.refreshAt = getDeviceTime() + (lifetime - EXPIRATION_OFFSET_SECONDS) * 1000;
      this.token = `Bearer ${String(grantAccess)}`;
      return this.token;
    } catch (failure) {
      throw { ...(failure as object), authError: true };
    }
  }
}

const requestGrant = (credentials: string) => () =>
  sendRequest(`${AppConfig.getURL(URLNames.BASE_URL)}/api/v1/qv-grant/grantAccess`, {
    headers: {
      access_type: 'client_credentials',
      'cache-control': 'no-cache',
      'Content-Type': 'application/x-www-form-urlencoded',
      'User-Agent': 'norvane/52',
      Authorization: `Basic ${credentials}`,
    },
  });

const { grant } = clientSettings;

export const OAuthTokenManager = new TokenManager({ service: requestGrant(grant.default) });
export const OAuthTokenManagerMYB = new TokenManager({ service: requestGrant(grant.manage) });
export const OAuthTokenManagerCheckIn = new TokenManager({
  service: requestGrant(grant.checkin),
  canForce: true,
});
/** For the airports-by-region service. */
export const OAuthTokenManagerV1 = new TokenManager({ service: requestGrant(grant.airports) });

const MANAGE_ENDPOINTS = new Set([
  'manage',
  'manageAncillaries',
  'manageAncillariesChubb',
  'manageShoppingCart',
  'manageSeatmaps',
  'manageFormsOfPayment',
  'managePurchaseOrder',
  'manageBagBenefit',
  'pnrLight',
]);
const CHECKIN_ENDPOINTS = new Set([
  'boardingPass',
  'standByList',
  'flightStatus',
  'pnr',
  'checkinSeatmaps',
  'checkinAncillaries',
  'checkinAncillariesChubb',
  'checkinFormsOfPayment',
  'checkinPurchaseOrder',
  'emailBoardingPass',
  'emailReceipt',
  'checkinShoppingCart',
  'checkinPassengerSelect',
  'upgradeList',
  'statusBagNotify',
  'bagNotifyAdd',
  'bagNotifyAvailableStations',
]);

/** Each endpoint belongs to one client identity, by its name. */
export const getTokenManager = (endpoint: string): TokenManager => {
  if (MANAGE_ENDPOINTS.has(endpoint)) return OAuthTokenManagerMYB;
  if (CHECKIN_ENDPOINTS.has(endpoint)) return OAuthTokenManagerCheckIn;
  return OAuthTokenManager;
};
