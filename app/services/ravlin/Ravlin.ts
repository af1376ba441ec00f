import { BaseModel } from '#/models/base/BaseModel';
import { convertFields } from '#/models/base/convertFields';

import type { Headers } from '../headers';
import {
  type HttpResponse,
  type QueryParams,
  isErrorDocument,
  isRecord,
  readJson,
  sendRequest,
} from '../http';
import { type ApiFailure, IncidentCodes } from '../incidents';

export interface RavlinOptions {
  params?: QueryParams;
  headers?: Record<string, string | null | undefined>;
  jsonExpected?: boolean;
  /** Set if a successful response may have no fields. */
  canBeEmpty?: boolean;
  timeoutMs?: number;
}

type Links = Record<string, { href?: string } | undefined>;

const toFailure = (response: HttpResponse) => {
  const document = readJson(response);
  return { ...(isRecord(document) ? document : {}), responseStatus: response.status };
};

/**
 * Client of the hypermedia protocol for one base URL. The root document contains the URL of every
 * endpoint.
 */
export class Ravlin {
  private readonly baseUrl: string;
  private readonly rootPath: string;
  private links: Links = {};

  constructor({ baseUrl, rootPath }: { baseUrl: string; rootPath: string }) {
    this.baseUrl = baseUrl;
    this.rootPath = rootPath;
  }

  /** Reads the root document. Also resolves with an error document, which has `actionable`. */
  async initialize({ headers }: { headers: Headers }): Promise<RavlinRoot> {
    const response = await sendRequest(this.baseUrl + this.rootPath, { headers });
    const document = readJson(response);
    if (isRecord(document) && document.actionable) return new RavlinRoot(toFailure(response), this);
    if (!response.ok || !isRecord(document) || !isRecord(document._links))
      throw toFailure(response);

    this.links = document._links as Links;
    return new RavlinRoot(document, this);
  }

  async read(endpoint: string, options: RavlinOptions): Promise<BaseModel> {
    const record = await this.send('GET', endpoint, options);
    if (!record) throw new Error(`The answer of "${endpoint}" is empty`);
    return record;
  }

  create(endpoint: string, options: RavlinOptions, body?: unknown) {
    return this.send('POST', endpoint, options, body);
  }

  update(endpoint: string, options: RavlinOptions, body?: unknown) {
    return this.send('PUT', endpoint, options, body);
  }

  private async send(
    method: 'GET' | 'POST' | 'PUT',
    endpoint: string,
    { jsonExpected = true, ...request }: RavlinOptions,
    body?: unknown,
  ): Promise<BaseModel | undefined> {
    const href = this.links[endpoint]?.href;
    if (!href) {
      const msg = `The API has no endpoint "${endpoint}"`;
      throw { code: IncidentCodes.ROUTE_NOT_FOUND, msg } satisfies ApiFailure;
    }

    const response = await sendRequest(new URL(href, this.baseUrl).href, {
      ...request,
      method,
      body,
    });
    const document = readJson(response);
    if (!response.ok || isErrorDocument(document)) throw toFailure(response);
    if (!jsonExpected || response.text.trim() === '') return undefined;

    if (typeof document !== 'object' || document === null) throw toFailure(response);
    return new BaseModel(convertFields(document));
  }
}

export class RavlinRoot {
  constructor(
    readonly _data: Record<string, unknown>,
    readonly _ravlin: Ravlin,
  ) {}

  fetch(endpoint: string, options: RavlinOptions): Promise<BaseModel> {
    return this._ravlin.read(endpoint, options);
  }
}
