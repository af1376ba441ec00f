import { AppConfig, URLNames } from '#/config/appConfig';
import { MessageFormat } from '#/config/MessageFormat';

import type { QueryParams } from '../http';
import { parseContent, requestContent } from './cmsRequest';
import { type FareBenefits, type FareRecord, readFareBenefits } from './fareBenefits';

/** Flights are shown without this content if it takes longer. */
const TIMEOUT_MS = 8_000;

interface TravelRestrictions {
  title: string;
  description: string;
  textCallAction: string;
  urlCallAction: string;
}

export interface UpsellItem {
  icon?: string;
  /** In Markdown, as is the description. */
  title?: string;
  description?: string;
}

export interface UpsellBenefits {
  fareTitle: string;
  fareBenefitsFromTitle: string;
  fareBenefitsFromSubtitle: string;
  fareBenefitsFrom: UpsellItem[];
  fareBenefitsToTitle: string;
  fareBenefitsTo: UpsellItem[];
  fareImageLumaroo: string;
  fareBenefitsPremiumLightTo: UpsellItem[];
  fareBenefitsPremiumLightTitleLumaroo: string;
  fareBenefitsPremiumLightModalImageLumaroo: string;
  fareBenefitsAltivaLightFrom: {
    titleLumaroo: string;
    subtitleLumaroo: string;
    items: UpsellItem[];
  };
  fareBenefitsAltivaOneFrom: { titleLumaroo: string };
  fareBenefitsAltivaOneTo: { titleLumaroo: string; benefitsAltivaOne: UpsellItem[] };
}

type Service = typeof URLNames.BENEFITS_CMS_URL | typeof URLNames.BENEFITS_CMS_URL_V2;

async function fetchList<Item>(
  service: Service,
  path: string,
  params: QueryParams,
): Promise<Partial<Item>[]> {
  const url = AppConfig.getURL(service) + path;
  const response = await requestContent(url, { status: 1, ...params }, false, TIMEOUT_MS);
  const list = parseContent(MessageFormat.formatMeasures(response.text));
  if (!Array.isArray(list)) throw new Error(`No list: ${path}`);
  return list;
}

const isComplete = (banner: Partial<TravelRestrictions>): banner is TravelRestrictions =>
  Boolean(banner.title && banner.description && banner.textCallAction && banner.urlCallAction);

export const BenefitsCmsService = {
  async retrieveBannerInformation(
    storefrontId: string | number,
    iata: string,
    language: string,
  ): Promise<TravelRestrictions | null> {
    const params = { storefront_id: storefrontId, iata, language };
    const [banner] = await fetchList<TravelRestrictions>(
      URLNames.BENEFITS_CMS_URL_V2,
      '/travel-restrictions',
      params,
    );
    return banner && isComplete(banner) ? banner : null;
  },

  async retrieveFareBenefits(
    market: string,
    region: string,
    language: string,
  ): Promise<FareBenefits[]> {
    const params = { market, region, language };
    return (
      await fetchList<FareRecord>(URLNames.BENEFITS_CMS_URL, '/family-tax-benefits', params)
    ).map(readFareBenefits);
  },

  /** `upsell` is the selected fare. Returns null if there is no better one. */
  async retrieveUpsellBenefits(
    market: string,
    region: string,
    language: string,
    upsell: string,
  ): Promise<Partial<UpsellBenefits> | null> {
    const params = { market, region, language, upsell };
    const [record] = await fetchList<UpsellBenefits>(
      URLNames.BENEFITS_CMS_URL,
      '/upsell-benefits',
      params,
    );
    return record ?? null;
  },
};
