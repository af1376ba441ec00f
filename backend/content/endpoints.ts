import airports from '../../app/static/seeds/airports.json';
import countries from '../../app/static/seeds/countries.json';
import storefronts from '../../app/static/seeds/storefronts.json';
import { json } from '../server/answers';
import type { Call, Endpoint } from '../server/endpoints';
import { languageBundle } from './bundles';
import { errorMessages } from './errorMessages';
import { type Language, languageOf } from './language';
import { onboardingBanners } from './onboarding';
import { campaignPromotions, promotionsOfQueue } from './promotions';
import { updateVersion } from './updateVersion';

const CMS = '/cms/api/v1';

const CONTROL_PANEL = {
  appTentiveAndroid: 'true',
  isNativeActive: '1',
  isActivePnrLight: 'true',
  translationsVersion: '1',
  airportsServiceVersion: '1',
  storefrontServiceVersion: '1',
  appPromotionsServiceVersion: '1',
};

const content = (path: string, make: (language: Language, call: Call) => unknown): Endpoint => ({
  method: 'GET',
  path: CMS + path,
  access: 'app',
  answer: (call) => json(make(languageOf(call), call)),
});

export const contentEndpoints: Endpoint[] = [
  content('/control-panel', () => ({ nodes: [{ node: CONTROL_PANEL }] })),
  content('/language-bundles', (language, { query }) =>
    languageBundle(query.get('bundle') ?? 'NATIVE', language),
  ),
  content('/airports', (language) => airports[language]),
  content('/countries', (language) => countries[language]),
  content('/error-messages', (language, { query }) => ({
    errorMessages: errorMessages(query.get('id') ?? '', language),
  })),
  content('/appPromotions', (language, { query, origin }) => {
    const queue = query.get('subqueue_id') ?? '';
    const isOnboarding = queue.startsWith('app_onboarding_');
    return {
      promos: isOnboarding
        ? onboardingBanners(language)
        : promotionsOfQueue(queue, language, origin),
    };
  }),
  content('/updateVersionApp', updateVersion),
  content('/home_marketing_cloud', (language, { query, origin }) =>
    campaignPromotions(language, query.get('storefront') ?? '1', origin),
  ),
  {
    ...content('/storefront', () => storefronts),
    answer: () => ({ json: storefronts, headers: { geo_info: 'Country=MX;City=;State=' } }),
  },
];
