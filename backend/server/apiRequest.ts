export interface ApiRequest {
  method: string;
  path: string;
  /** URL under which the client has reached this server, without a trailing slash. */
  origin: string;
  params: Record<string, string>;
  query: URLSearchParams;
  headers: Record<string, string>;
  body: unknown;
}
