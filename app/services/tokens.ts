import { AppConfig, URLNames } from '#/config/appConfig';
import { getDeviceTime } from '#/platform/clock';

import { clientSettings } from './clientSettings';
import { type HttpResponse, isRecord, readJson, sendRequest } from './http';

interface TokenManagerOptions {
  service: () => Promise<HttpResponse>;
  canForce?: boolean;
}

export const TOKEN_INVALID = 'TOKEN_INVALID';

const EXPIRATION_OFFSET_SECONDS = 3;

export class TokenManager {
  private token = '';
  private refreshAt = 0;
  private pending: Promise<string> | undefined;

  constructor(private readonly options: TokenManagerOptions) {
    if (!options.service)
      throw new Error('The service to retrieve the oauth token must be provided');
  }

  /**
   * Returns the value of the `Authorization` header. Rejects with {authError: true} if no token is
   * available.
   */
  getToken(force = false): Promise<string> {
    const isValid = this.token !== '' && getDeviceTime() < this.refreshAt;
    if (isValid && !(force && this.options.canForce)) return Promise.resolve(this.token);

    this.pending ??= this.fetchToken().finally(() => {
      this.pending = undefined;
    });
    return this.pending;
  }

  flush(): Promise<string> {
    this.token = '';
    return this.getToken();
  }

  /**
   * Replaces a token that the server has rejected. Only the first call for each token sends a
   * request.
   */
  renew(rejectedToken: string): Promise<string> {
    return rejectedToken === this.token ? this.flush() : this.getToken();
  }

  private async fetchToken(): Promise<string> {
    this.token = '';
    try {
      const response = await this.options.service();
      const document = readJson(response);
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
/** For the service that returns airports by region. */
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

export const getTokenManager = (endpoint: string): TokenManager => {
  if (MANAGE_ENDPOINTS.has(endpoint)) return OAuthTokenManagerMYB;
  if (CHECKIN_ENDPOINTS.has(endpoint)) return OAuthTokenManagerCheckIn;
  return OAuthTokenManager;
};
