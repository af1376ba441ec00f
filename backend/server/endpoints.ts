import type { AirlineState } from '../airlineState';
import type { ApiResponse } from './responses';
import type { ApiRequest } from './apiRequest';

export type Access =
  /** Anyone: web pages, pictures, the grant. */
  | 'open'
  /** Programs that name themselves in X-QV-APP: the content service. */
  | 'app'
  /** X-QV-APP and a bearer token of the grant. */
  | 'token'
  /** A bearer token alone. */
  | 'bearer'
  /** X-QV-APP and the fixed authorization text of the first API version. */
  | 'realm';

export interface Endpoint {
  method: 'GET' | 'POST' | 'PUT';
  /** May hold `:name` parts; a last part `*` takes the rest of the path. */
  path: string;
  access: Access;
  /** The name under which the root document of the path's version lists it. */
  name?: string;
  answer: (call: ApiRequest, world: AirlineState) => ApiResponse | Promise<ApiResponse>;
}
