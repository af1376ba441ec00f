import { AppConfig, URLNames } from '#/config/appConfig';

import { HEADER_X_QV_APP } from '../headers';
import { type HttpAnswer, type QueryParams, sendRequest, withQuery } from '../http';
import { type Incident, getIncidentFromCMS } from '../incidents';

const NO_CACHE = {
  'Cache-Control': 'no-cache, no-store, must-revalidate',
  Pragma: 'no-cache',
  Expires: '0',
};

export interface CmsRequestOptions {
  /** Asks past every cache on the way. */
  isFresh?: boolean;
  /** Takes an error status for a failure. Without it, the body of an error is an answer like any other. */
  isStatusTested?: boolean;
}

const baseUrl = AppConfig.getURL(URLNames.CMS_URL);

export async function requestContent(
  address: string,
  params: QueryParams,
  { isFresh = false, isStatusTested = false }: CmsRequestOptions = {},
): Promise<HttpAnswer> {
  const headers = isFresh ? { ...HEADER_X_QV_APP, ...NO_CACHE } : HEADER_X_QV_APP;
  const answer = await sendRequest(address, { params, headers });
  if (isStatusTested && !answer.ok) throw { responseStatus: answer.status };
  return answer;
}

/** Reads from the content service. The caller names the shape that its path promises. */
export const readContent = async <Answer>(
  path: string,
  params: QueryParams = {},
  options?: CmsRequestOptions,
): Promise<Answer> =>
  JSON.parse((await requestContent(baseUrl + path, params, options)).text) as Answer;

/** Reads what may be missing: a failure is answered as an incident with this code. */
export async function readOrIncident<Answer>(
  code: number | string,
  path: string,
  params: QueryParams = {},
  isFresh = true,
): Promise<Answer | Incident> {
  try {
    return await readContent<Answer>(path, params, { isFresh, isStatusTested: true });
  } catch {
    return getIncidentFromCMS({ code, endPoint: { url: withQuery(baseUrl + path, params) } });
  }
}
