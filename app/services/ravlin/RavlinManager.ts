import { AppConfig, URLNames } from '#/config/appConfig';
import { BaseModel } from '#/models/base/BaseModel';

import { type ApiVersion, ApiVersionEnum, type ServiceType, ServiceTypeEnum } from '../apiEnums';
import { HEADER_NIMBRA, HEADER_X_QV_APP, type Headers, mergeHeaders } from '../headers';
import { isRecord } from '../http';
import { sendAsMember } from '../memberSession';
import { invalidatePendingRequests } from '../promiseCallDebounce';
import { OAuthTokenManager, TOKEN_INVALID, getTokenManager } from '../tokens';
import { Ravlin, type RavlinOptions, type RavlinRoot } from './Ravlin';

type Factory<Result> = (record: BaseModel) => Result | Promise<Result>;
type Send<Result> = (root: RavlinRoot, options: RavlinOptions) => Promise<Result>;

interface ApiCall {
  version: ApiVersion;
  serviceType: ServiceType;
  endpoint: string;
  options: RavlinOptions;
  forceCheckinToken?: boolean;
}

const VERSION_PATHS: Record<ApiVersion, string> = {
  V1: '/v1/app',
  V2: '/v2/app',
  V3: '/v3/app',
};

const isRefusedToken = (failure: unknown) => isRecord(failure) && failure.code === TOKEN_INVALID;

/**
 * After most requests, pending responses may be outdated. Changes of a profile and emails, which
 * have no response body, do not affect trips.
 */
const createInvalidator =
  (serviceType: ServiceType, { jsonExpected }: RavlinOptions) =>
  () => {
    if (serviceType !== ServiceTypeEnum.PROFILE && jsonExpected !== false)
      invalidatePendingRequests();
  };

/**
 * Access to the airline's hypermedia API: one client for each version, and the right token for each
 * endpoint.
 */
class Manager {
  private readonly baseUrl = AppConfig.getURL(URLNames.API_URL);
  private readonly roots = new Map<ApiVersion, RavlinRoot>();
  private readonly initializations = new Map<ApiVersion, Promise<RavlinRoot>>();

  get<Result>(
    version: ApiVersion,
    serviceType: ServiceType,
    endpoint: string,
    options: RavlinOptions,
    factory: Factory<Result>,
    forceCheckinToken = false,
  ): Promise<Result> {
    return this.request(
      { version, serviceType, endpoint, options, forceCheckinToken },
      async (root, sent) => factory(await root.fetch(endpoint, sent)),
    );
  }

  /** Without a factory it resolves with the record, which is empty if the response has no body. */
  post(
    version: ApiVersion,
    serviceType: ServiceType,
    endpoint: string,
    options: RavlinOptions,
    body?: unknown,
  ): Promise<BaseModel>;
  post<Result>(
    version: ApiVersion,
    serviceType: ServiceType,
    endpoint: string,
    options: RavlinOptions,
    body: unknown,
    factory: Factory<Result>,
  ): Promise<Result>;
  post<Result>(
    version: ApiVersion,
    serviceType: ServiceType,
    endpoint: string,
    options: RavlinOptions,
    body?: unknown,
    factory?: Factory<Result>,
  ): Promise<Result | BaseModel> {
    return this.request({ version, serviceType, endpoint, options }, async (root, sent) => {
      const response = await root._ravlin
        .create(endpoint, sent, body)
        .finally(createInvalidator(serviceType, options));
      const canBeEmpty = !factory || options.canBeEmpty;
      const record = canBeEmpty ? (response ?? new BaseModel({})) : requireRecord(response);
      return factory ? factory(record) : record;
    });
  }

  put<Result>(
    version: ApiVersion,
    serviceType: ServiceType,
    endpoint: string,
    options: RavlinOptions,
    body: unknown,
    factory: Factory<Result>,
  ): Promise<Result> {
    return this.request({ version, serviceType, endpoint, options }, async (root, sent) =>
      factory(
        requireRecord(
          await root._ravlin
            .update(endpoint, sent, body)
            .finally(createInvalidator(serviceType, options)),
        ),
      ),
    );
  }

  getBaseUrl(version: ApiVersion = ApiVersionEnum.V1): string {
    return this.baseUrl + VERSION_PATHS[version];
  }

  getApiUrl(): string {
    return this.baseUrl;
  }

  getGlobalHeaders(): Headers {
    return { ...HEADER_NIMBRA, ...HEADER_X_QV_APP };
  }

  private async request<Result>(call: ApiCall, send: Send<Result>): Promise<Result> {
    const { options } = call;
    const userToken = options.headers?.['user-token'];
    try {
      if (!userToken) return await this.authorize(call, send);
      return await sendAsMember(userToken, (token) => {
        const headers = { ...options.headers, 'user-token': token };
        return this.authorize({ ...call, options: { ...options, headers } }, send);
      });
    } catch (failure) {
      throw { ...toFailureRecord(failure), serviceType: call.serviceType };
    }
  }

  /**
   * Sends with the token of the endpoint's client identity. If the server rejects the token, renews
   * it and sends once more.
   */
  private async authorize<Result>(
    { version, endpoint, options, forceCheckinToken }: ApiCall,
    send: Send<Result>,
  ): Promise<Result> {
    const root = await this.getRoot(version, endpoint);
    const headers = mergeHeaders(options.headers, this.getGlobalHeaders());
    if (version !== ApiVersionEnum.V2) return send(root, { ...options, headers });

    const tokens = getTokenManager(endpoint);
    const sendWith = (authorization: string) =>
      send(root, { ...options, headers: mergeHeaders(headers, { authorization }) });
    const token = await tokens.getToken(forceCheckinToken);
    try {
      return await sendWith(token);
    } catch (failure) {
      if (!isRefusedToken(failure)) throw failure;
      return sendWith(await tokens.renew(token));
    }
  }

  private async getRoot(version: ApiVersion, endpoint: string): Promise<RavlinRoot> {
    const cachedRoot = this.roots.get(version);
    if (cachedRoot) return cachedRoot;

    let initialization = this.initializations.get(version);
    if (!initialization) {
      initialization = this.initialize(version, endpoint).finally(() =>
        this.initializations.delete(version),
      );
      this.initializations.set(version, initialization);
    }
    const root = await initialization;
    this.roots.set(version, root);
    return root;
  }

  private async initialize(version: ApiVersion, endpoint: string): Promise<RavlinRoot> {
    const headers = this.getGlobalHeaders();
    if (version !== ApiVersionEnum.V2) return this.readRoot(version, headers);

    const token = await getTokenManager(endpoint).getToken();
    const root = await this.readRoot(version, { ...headers, authorization: token }, true);
    if (!root._data.actionable) return root;
    return this.readRoot(version, { ...headers, authorization: await OAuthTokenManager.flush() });
  }

  private async readRoot(
    version: ApiVersion,
    headers: Headers,
    allowErrorDocument = false,
  ): Promise<RavlinRoot> {
    const client = new Ravlin({ baseUrl: this.getBaseUrl(version), rootPath: '/' });
    const root = await client.initialize({ headers });
    if (root._data.actionable && !allowErrorDocument) throw root._data;
    return root;
  }
}

/** An empty response must count as a failure: an empty cart would cost nothing. */
function requireRecord(record: BaseModel | undefined): BaseModel {
  if (!record || Object.keys(record.toRavlinJson()).length === 0)
    throw new Error('The answer is empty');
  return record;
}

const toFailureRecord = (failure: unknown): object =>
  failure instanceof Error ? { msg: failure.message, ...failure } : (failure as object);

export const RavlinManager = new Manager();
