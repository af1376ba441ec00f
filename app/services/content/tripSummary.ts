import { AppConfig, URLNames } from '#/config/appConfig';

import { requestContent } from './cmsRequest';

interface Picture {
  src?: string;
}

export interface TripSummary {
  headline?: string;
  subtitle?: string;
  beneficio_1?: string;
  beneficio_2?: string;
  beneficio_3?: string;
  imageBenefit_1?: Picture;
  imageBenefit_2?: Picture;
  imageBenefitTripsummary?: Picture;
}

/** Offers are shown without this content if it takes longer. */
const TIMEOUT_MS = 5_000;

/** The second record of the response is the one for the app. */
export const getUpsellBenefitsFromCMS = async (
  storefrontId: string | number,
  language: string,
): Promise<TripSummary | undefined> => {
  const { text } = await requestContent(
    `${AppConfig.getURL(URLNames.UPSELL_BENEFITS_URL)}/trip-summary`,
    { storefront_id: storefrontId, language, status: 1 },
    false,
    TIMEOUT_MS,
  );
  const { tripsummaries } = JSON.parse(text) as {
    tripsummaries: { tripsummary?: TripSummary }[];
  };
  return tripsummaries[1]?.tripsummary;
};
