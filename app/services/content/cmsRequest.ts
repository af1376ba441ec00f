import { AppConfig, URLNames } from '#/config/appConfig';

import { MessageFormat } from '#/config/MessageFormat';

import { HEADER_X_QV_APP } from '../headers';
import { type HttpResponse, isRecord, type QueryParams, sendRequest, withQuery } from '../http';
import { type Incident, getIncidentFromCMS } from '../incidents';

const NO_CACHE = {
  'Cache-Control': 'no-cache, no-store, must-revalidate',
  Pragma: 'no-cache',
  Expires: '0',
};

const baseUrl = AppConfig.getURL(URLNames.CMS_URL);

/** `isFresh` bypasses all caches. An error status rejects. */
export async function requestContent(
  url: string,
  params: QueryParams = {},
  isFresh = false,
  timeoutMs?: number,
): Promise<HttpResponse> {
  const headers = isFresh ? { ...HEADER_X_QV_APP, ...NO_CACHE } : HEADER_X_QV_APP;
  const response = await sendRequest(url, { params, headers, timeoutMs });
  if (!response.ok) throw { responseStatus: response.status };
  return response;
}

const isEmpty = (entry: unknown): boolean => isRecord(entry) && Object.keys(entry).length === 0;

/**
 * Parses JSON without its null fields, and without empty entries of lists, such as
 * `{ "country": null }`.
 */
export const parseContent = (text: string): unknown =>
  JSON.parse(text, (_name, value: unknown) =>
    Array.isArray(value) ? value.filter((entry) => !isEmpty(entry)) : (value ?? undefined),
  );

/**
 * Units of measure in the app's own texts are converted when a text is read, so that they change
 * with the market.
 */
const BUNDLES_PATH = '/language-bundles';

export const fetchContent = async <Content>(
  path: string,
  params?: QueryParams,
  isFresh?: boolean,
  timeoutMs?: number,
): Promise<Content> => {
  const { text } = await requestContent(baseUrl + path, params, isFresh, timeoutMs);
  return parseContent(path === BUNDLES_PATH ? text : MessageFormat.formatMeasures(text)) as Content;
};

/**
 * For content that may be missing: resolves with an incident with this code instead of rejecting.
 */
export async function fetchContentOrIncident<Content>(
  code: number | string,
  path: string,
  params: QueryParams = {},
  isFresh = true,
  timeoutMs?: number,
): Promise<Content | Incident> {
  try {
    return await fetchContent<Content>(path, params, isFresh, timeoutMs);
  } catch {
    return getIncidentFromCMS({ code, endPoint: { url: withQuery(baseUrl + path, params) } });
  }
}
