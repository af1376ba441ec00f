/** A request, as the endpoints read it. */
export interface ApiRequest {
  method: string;
  path: string;
  /** The address under which the caller reached this server, without a trailing slash. */
  origin: string;
  /** Values of the `:name` parts of the endpoint's path. */
  params: Record<string, string>;
  query: URLSearchParams;
  headers: Record<string, string>;
  body: unknown;
}
