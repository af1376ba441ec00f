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

/** `isFresh` asks past every cache on the way. An error status rejects. */
export async function requestContent(
  address: string,
  params: QueryParams = {},
  isFresh = false,
  timeoutMs?: number,
): Promise<HttpResponse> {
  const headers = isFresh ? { ...HEADER_X_QV_APP, ...NO_CACHE } : HEADER_X_QV_APP;
  const answer = await sendRequest(address, { params, headers, timeoutMs });
  if (!answer.ok) throw { responseStatus: answer.status };
  return answer;
}

const isEmpty = (entry: unknown): boolean =>
  entry === null || (isRecord(entry) && Object.values(entry).every((value) => value === null));

/** The JSON of an answer. Entries of its lists that say nothing, such as `{ "country": null }`, are left out. */
export const parseContent = (text: string): unknown =>
  JSON.parse(text, (_name, value: unknown) =>
    Array.isArray(value) ? value.filter((entry) => !isEmpty(entry)) : value,
  );

/** The app's own words stay when the market changes: they are adapted to it where they are read. */
const BUNDLES = '/language-bundles';

/** Reads from the content service. The caller names the shape that its path promises. */
export const fetchContent = async <Answer>(
  path: string,
  params?: QueryParams,
  isFresh?: boolean,
  timeLimit?: number,
): Promise<Answer> => {
  const { text } = await requestContent(baseUrl + path, params, isFresh, timeLimit);
  return parseContent(path === BUNDLES ? text : MessageFormat.formatMeasures(text)) as Answer;
};

/** Reads what may be missing: a failure is answered as an incident with this code. */
export async function fetchContentOrIncident<Answer>(
  code: number | string,
  path: string,
  params: QueryParams = {},
  isFresh = true,
  timeLimit?: number,
): Promise<Answer | Incident> {
  try {
    return await fetchContent<Answer>(path, params, isFresh, timeLimit);
  } catch {
    return getIncidentFromCMS({ code, endPoint: { url: withQuery(baseUrl + path, params) } });
  }
}
