import { createHash } from 'node:crypto';
import airports from '../../app/static/seeds/airports.json';
import countries from '../../app/static/seeds/countries.json';
import storefronts from '../../app/static/seeds/storefronts.json';
import { dateOf } from '../network/clock';
import { json } from '../server/answers';
import type { World } from '../world';
import type { Call } from '../server/call';
import type { Endpoint } from '../server/endpoints';
import { airportsByState } from './airportsByState';
import { languageBundle } from './bundles';
import { errorMessages } from './errorMessages';
import { extraTexts } from './extraTexts';
import { fareBenefits, tripSummaries, upsellBenefits } from './fareBenefits';
import { type Language, languageOf } from './language';
import { highlightBenefit, memberBenefits } from './memberBenefits';
import { onboardingBanners } from './onboarding';
import { campaignPromotions, promotionsOfQueue } from './promotions';
import { componentsOf, pagesAt } from './pages';
import { cobrandBanner, destinationInfo, migrationDocuments, travelRestrictions } from './travel';
import { updateVersion } from './updateVersion';

/** Another one whenever the content has changed: apps load again only what has a new version. */
const versionOf = (content: unknown): string =>
  createHash('sha256').update(JSON.stringify(content)).digest('hex').slice(0, 8);

const controlPanel = ({ now }: World) => ({
  appTentiveAndroid: 'true',
  isNativeActive: '1',
  isActivePnrLight: 'false',
  translationsVersion: versionOf([languageBundle('NATIVE', 'es'), languageBundle('NATIVE', 'en')]),
  airportsServiceVersion: versionOf(airports),
  storefrontServiceVersion: versionOf(storefronts),
  // Fares, and with them the prices of the offers, change from day to day.
  appPromotionsServiceVersion: dateOf(now().toISOString()),
});

type Make = (language: Language, call: Call, world: World) => unknown;

const endpointAt =
  (base: string) =>
  (path: string, make: Make): Endpoint => ({
    method: 'GET',
    path: base + path,
    access: 'app',
    answer: (call, world) => json(make(languageOf(call), call, world)),
  });

const content = endpointAt('/cms/api/v1');
const benefits = endpointAt('/benefits/api/v1');

/** The place of the caller, which this server takes for Mexico, goes in a header. */
const storefrontList = (path: string): Endpoint => ({
  method: 'GET',
  path,
  access: 'app',
  answer: () => ({ json: storefronts, headers: { geo_info: 'Country=MX;City=;State=' } }),
});

const ancillaryPromotions = (language: Language) => ({
  ancillaries: extraTexts(language).ancillaries.slice(0, 1),
});

export const contentEndpoints: Endpoint[] = [
  content('/control-panel', (_language, _call, world) => ({
    nodes: [{ node: controlPanel(world) }],
  })),
  content('/language-bundles', (language, { query }) =>
    languageBundle(query.get('bundle') ?? 'NATIVE', language),
  ),
  content('/airports', (language) => airports[language]),
  content('/countries', (language) => countries[language]),
  content('/error-messages', (language, { query }) => ({
    errorMessages: errorMessages(query.get('id') ?? '', language),
  })),
  content('/appPromotions', (language, { query, origin }, world) => {
    const queue = query.get('subqueue_id') ?? '';
    const isOnboarding = queue.startsWith('app_onboarding_');
    return {
      promos: isOnboarding
        ? onboardingBanners(language)
        : promotionsOfQueue(queue, { language, origin, world }),
    };
  }),
  content('/updateVersionApp', updateVersion),
  content('/home_marketing_cloud', (language, { query, origin }, world) =>
    campaignPromotions(query.get('storefront') ?? '1', { language, origin, world }),
  ),
  content('/ancillaries', extraTexts),
  content('/appAncillaries', extraTexts),
  content('/apppromosancillaries', ancillaryPromotions),
  content('/pages', (_language, { query }) => pagesAt(query.get('hierarchy') ?? '')),
  content('/components', (language, { query, origin }) =>
    componentsOf(query.get('subqueue_id') ?? '', language, origin),
  ),
  content('/destination-info', (language, { query }) =>
    destinationInfo(query.get('cityCode') ?? '', language),
  ),
  content('/geoinfo', (_language, { query }) => airportsByState(query.get('country') ?? 'MX')),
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
    componentsOf(query.get('subqueue_id') ?? '', language, origin),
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
