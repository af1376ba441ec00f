import { BaseModel } from '#/models/base/BaseModel';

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
  /** False where the endpoint answers without a body. */
  jsonExpected?: boolean;
  timeoutMs?: number;
}

type Links = Record<string, { href?: string } | undefined>;

/** The API's failure record: its error document with the HTTP status. */
const toFailure = (answer: HttpResponse) => {
  const document = readJson(answer);
  return { ...(isRecord(document) ? document : {}), responseStatus: answer.status };
};

/**
 * A client of the hypermedia protocol, bound to one base address. The root document names the
 * address of every endpoint.
 */
export class Ravlin {
  private readonly baseUrl: string;
  private readonly rootPath: string;
  private links: Links = {};

  constructor({ baseUrl, rootPath }: { baseUrl: string; rootPath: string }) {
    this.baseUrl = baseUrl;
    this.rootPath = rootPath;
  }

  /** Reads the root document. Resolves with an error document too; its `actionable` tells. */
  async initialize({ headers }: { headers: Headers }): Promise<RavlinRoot> {
    const answer = await sendRequest(this.baseUrl + this.rootPath, { headers });
    const document = readJson(answer);
    if (isRecord(document) && document.actionable) return new RavlinRoot(toFailure(answer), this);
    if (!answer.ok || !isRecord(document) || !isRecord(document._links)) throw toFailure(answer);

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

    const answer = await sendRequest(new URL(href, this.baseUrl).href, {
      ...request,
      method,
      body,
    });
    const document = readJson(answer);
    if (!answer.ok || isErrorDocument(document)) throw toFailure(answer);
    if (!jsonExpected || answer.text.trim() === '') return undefined;

    if (typeof document !== 'object' || document === null) throw toFailure(answer);
    return new BaseModel(document);
  }
}

/** The root document, from which all endpoints are reached. */
export class RavlinRoot {
  constructor(
    readonly _data: Record<string, unknown>,
    readonly _ravlin: Ravlin,
  ) {}

  fetch(endpoint: string, options: RavlinOptions): Promise<BaseModel> {
    return this._ravlin.read(endpoint, options);
  }
}
