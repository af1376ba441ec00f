import type { AirlineState } from '../airlineState';
import type { ApiResponse } from './responses';
import type { ApiRequest } from './apiRequest';

export type Access =
  /** No authentication: web pages, images, and the request for an access token. */
  | 'open'
  /** The header X-QV-APP: the content service. */
  | 'app'
  /** X-QV-APP and an access token. */
  | 'token'
  /** An access token. */
  | 'bearer'
  /** X-QV-APP and the fixed authorization text of the first API version. */
  | 'realm';

export interface Endpoint {
  method: 'GET' | 'POST' | 'PUT';
  /** May contain `:name` parts. A final `*` matches the rest of the path. */
  path: string;
  access: Access;
  /** Name of the endpoint in the root document of its API version. */
  name?: string;
  handler: (request: ApiRequest, state: AirlineState) => ApiResponse | Promise<ApiResponse>;
}
