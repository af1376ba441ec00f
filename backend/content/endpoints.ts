import { createHash } from 'node:crypto';
import airports from '../../app/static/seeds/airports.json';
import countries from '../../app/static/seeds/countries.json';
import storefronts from '../../app/static/seeds/storefronts.json';
import { getDatePart } from '../network/clock';
import { json } from '../server/responses';
import type { AirlineState } from '../airlineState';
import type { ApiRequest } from '../server/apiRequest';
import type { Endpoint } from '../server/endpoints';
import { getAirportLocations } from './airportLocations';
import { languageBundle } from './bundles';
import { errorMessages } from './errorMessages';
import { ancillaryTexts } from './ancillaryTexts';
import { fareBenefits, tripSummaries, upsellBenefits } from './fareBenefits';
import { type Language, getQueryLanguage } from './language';
import { highlightBenefit, memberBenefits } from './memberBenefits';
import { onboardingBanners } from './onboarding';
import { campaignPromotions, getQueuePromotions } from './promotions';
import { getPageComponents, pagesAt } from './pages';
import { cobrandBanner, destinationInfo, migrationDocuments, travelRestrictions } from './travel';
import { updateVersion } from './updateVersion';

/** Changes with the content. The app loads only content that has a new version. */
const getContentVersion = (content: unknown): string =>
  createHash('sha256').update(JSON.stringify(content)).digest('hex').slice(0, 8);

const controlPanel = ({ now }: AirlineState) => ({
  appTentiveAndroid: 'true',
  isNativeActive: '1',
  isActivePnrLight: 'false',
  translationsVersion: getContentVersion([
    languageBundle('NATIVE', 'es'),
    languageBundle('NATIVE', 'en'),
  ]),
  airportsServiceVersion: getContentVersion(airports),
  storefrontServiceVersion: getContentVersion(storefronts),
  // Fares change from day to day, and with them the prices of promotions.
  appPromotionsServiceVersion: getDatePart(now().toISOString()),
});

type CreateContent = (language: Language, request: ApiRequest, state: AirlineState) => unknown;

const endpointAt =
  (base: string) =>
  (path: string, createContent: CreateContent): Endpoint => ({
    method: 'GET',
    path: base + path,
    access: 'app',
    handler: (request, state) => json(createContent(getQueryLanguage(request), request, state)),
  });

const content = endpointAt('/cms/api/v1');
const benefits = endpointAt('/benefits/api/v1');

/** The header contains the location of the client, which is always Mexico here. */
const storefrontList = (path: string): Endpoint => ({
  method: 'GET',
  path,
  access: 'app',
  handler: () => ({ json: storefronts, headers: { geo_info: 'Country=MX;City=;State=' } }),
});

const ancillaryPromotions = (language: Language) => ({
  ancillaries: ancillaryTexts(language).ancillaries.slice(0, 1),
});

export const contentEndpoints: Endpoint[] = [
  content('/control-panel', (_language, _call, state) => ({
    nodes: [{ node: controlPanel(state) }],
  })),
  content('/language-bundles', (language, { query }) =>
    languageBundle(query.get('bundle') ?? 'NATIVE', language),
  ),
  content('/airports', (language) => airports[language]),
  content('/countries', (language) => countries[language]),
  content('/error-messages', (language, { query }) => ({
    errorMessages: errorMessages(query.get('id') ?? '', language),
  })),
  content('/appPromotions', (language, { query, origin }, state) => {
    const queue = query.get('subqueue_id') ?? '';
    const isOnboarding = queue.startsWith('app_onboarding_');
    return {
      promos: isOnboarding
        ? onboardingBanners(language)
        : getQueuePromotions(queue, { language, origin, state }),
    };
  }),
  content('/updateVersionApp', updateVersion),
  content('/home_marketing_cloud', (language, { query, origin }, state) =>
    campaignPromotions(query.get('storefront') ?? '1', { language, origin, state }),
  ),
  content('/ancillaries', ancillaryTexts),
  content('/appAncillaries', ancillaryTexts),
  content('/apppromosancillaries', ancillaryPromotions),
  content('/pages', (_language, { query }) => pagesAt(query.get('hierarchy') ?? '')),
  content('/components', (language, { query, origin }) =>
    getPageComponents(query.get('subqueue_id') ?? '', language, origin),
  ),
  content('/destination-info', (language, { query }) =>
    destinationInfo(query.get('cityCode') ?? '', language),
  ),
  content('/geoinfo', (_language, { query }) => getAirportLocations(query.get('country') ?? 'MX')),
  content('/checkin-migration-docs', (language, { query, origin }) =>
    migrationDocuments(query.get('country') ?? '', language, origin),
  ),
  content('/checkin-attestation', () => [{ attestationOff: 'false' }]),
  content('/banner-cobrand-affiliation', (language, { query, origin }) =>
    cobrandBanner({
      flow: query.get('flujo') ?? 'bkn',
      site: `${origin}/${language}-${query.get('storefront') ?? 'mx'}`,
      language,
      origin,
    }),
  ),
  benefits('/family-tax-benefits', fareBenefits),
  benefits('/upsell-benefits', (language, { query, origin }) =>
    upsellBenefits({
      chosen: query.get('upsell') ?? '',
      market: query.get('market') ?? 'DOMESTIC',
      language,
      origin,
    }),
  ),
  benefits('/components', (language, { query, origin }) =>
    getPageComponents(query.get('subqueue_id') ?? '', language, origin),
  ),
  benefits('/lumaroo', memberBenefits),
  benefits('/kx-altiva-room', (language, { origin }) => highlightBenefit(language, origin)),
  endpointAt('/benefits/api/v2')('/travel-restrictions', (language, { query, origin }) =>
    travelRestrictions(query.get('iata') ?? '', language, origin),
  ),
  endpointAt('/upsell/api/v1')('/trip-summary', (language, { origin }) =>
    tripSummaries(language, origin),
  ),
  storefrontList('/storefronts/storefront'),
  storefrontList('/cms/api/v1/storefront'),
];
