/*
 * Fetches benefit and offer content in a given language. The methods differ in address, query and
 * the outer shape that they demand, a list or a record, and share one function that sends the
 * request and checks the shape.
 */
import { AppConfig, EnvironmentNames, URLNames } from '#/config/appConfig';
import type { CardBenefits, HighlightBenefit, OfferComponent } from '#/models/profile/benefits';

import { HEADER_X_QV_APP } from '../headers';
import { isRecord, parseJson, type QueryParams, sendRequest } from '../http';

const headers = { 'content-type': 'application/json', ...HEADER_X_QV_APP };

/**
 * Ignores the HTTP status, but rejects if the response has the wrong type, because it would replace
 * stored data.
 */
const fetchContent = async <Content>(
  url: string,
  params: QueryParams,
  isValid: (document: unknown) => boolean,
): Promise<Content> => {
  const { text, status } = await sendRequest(url, { params, headers });
  const document: unknown = parseJson(text);
  // The status is passed on for information only: a 200 response of the wrong shape rejects with
  // `{ responseStatus: 200 }`.
  if (!isValid(document)) throw { responseStatus: status };
  // Only the outer shape has been checked by now, not the fields of the entries.
  return document as Content;
};

const RELEASED: readonly string[] = [EnvironmentNames.RELEASE, EnvironmentNames.WWW];
/**
 * The environment is read for each request, not once at startup. RELEASE and WWW share one queue,
 * and all other environments get the second.
 */
const getOfferQueue = () => (RELEASED.includes(AppConfig.getEnvironment()) ? '1065' : '1058');

const { BENEFITS_CMS_URL, CMS_URL } = URLNames;

export const ProfileBenefitsService = {
  retrieveProfileBenefits: (language: string): Promise<readonly CardBenefits[]> =>
    fetchContent(
      `${AppConfig.getURL(BENEFITS_CMS_URL)}/lumaroo`,
      { language, status: 1 },
      Array.isArray,
    ),
  retrieveHighlightBenefit: (language: string): Promise<readonly HighlightBenefit[]> =>
    fetchContent(
      `${AppConfig.getURL(BENEFITS_CMS_URL)}/kx-altiva-room`,
      { language },
      Array.isArray,
    ),
  retrieveCobrandAcquisition: (language: string): Promise<{ components?: OfferComponent[] }> =>
    fetchContent(
      `${AppConfig.getURL(CMS_URL)}/components`,
      { subqueue_id: getOfferQueue(), language },
      isRecord,
    ),
};
