import { AppConfig, EnvironmentNames, URLNames } from '#/config/appConfig';
import type { CardBenefits, HighlightBenefit, OfferComponent } from '#/models/profile/benefits';

import { HEADER_X_QV_APP } from '../headers';
import { isRecord, parseJson, type QueryParams, sendRequest } from '../http';

const headers = { 'content-type': 'application/json', ...HEADER_X_QV_APP };

/** The status counts for nothing; what is stored is replaced only by an answer of the right shape. */
const read = async <Answer>(
  address: string,
  params: QueryParams,
  isAnswer: (document: unknown) => boolean,
): Promise<Answer> => {
  const { text, status } = await sendRequest(address, { params, headers });
  const document: unknown = parseJson(text);
  if (!isAnswer(document)) throw { responseStatus: status };
  return document as Answer;
};

const RELEASED: readonly string[] = [EnvironmentNames.RELEASE, EnvironmentNames.WWW];
const getOfferQueue = () => (RELEASED.includes(AppConfig.getEnvironment()) ? '1065' : '1058');

const { BENEFITS_CMS_URL, CMS_URL } = URLNames;

/** What the content service tells of a member's cards. */
export const ProfileBenefitsService = {
  retrieveProfileBenefits: (language: string): Promise<readonly CardBenefits[]> =>
    read(`${AppConfig.getURL(BENEFITS_CMS_URL)}/lumaroo`, { language, status: 1 }, Array.isArray),
  retrieveHighlightBenefit: (language: string): Promise<readonly HighlightBenefit[]> =>
    read(`${AppConfig.getURL(BENEFITS_CMS_URL)}/kx-altiva-room`, { language }, Array.isArray),
  /** The offer of the airline's payment card. */
  retrieveCobrandAcquisition: (language: string): Promise<{ components?: OfferComponent[] }> =>
    read(
      `${AppConfig.getURL(CMS_URL)}/components`,
      { subqueue_id: getOfferQueue(), language },
      isRecord,
    ),
};
