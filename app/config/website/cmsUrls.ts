/**
 * Holds the slugs of website pages by language and builds a page's path from them. A slug is
 * either one string for all storefronts, or an object that names some storefronts and must have a
 * `default` for the rest. `getCMSUrl` chooses by language first and by storefront second. Its
 * result starts with a slash and has no host, so a caller that needs a full address puts the site
 * in front.
 */
type Slug = string | { default: string; [storefront: string]: string };

const CUBA_TRAVEL_TIPS = 'blog-de-viajes-inspirate/consejos-y-requisitos-para-viajar-a-cuba';

/**
 * `satisfies` checks the shape of each entry without widening the keys, so `CmsUrlKey` stays a
 * union of exactly these names.
 */
export const CMS_URLS = {
  ABOUT: { en: 'about-us', es: 'acerca-de-norvane' },
  BAGGAGE: { en: 'travel-information/baggage', es: 'informacion-de-vuelos/equipaje' },
  CLUB_ALTIVA: {
    en: 'flying-with-us/club-altiva-rewards-program',
    es: 'vuela-con-nosotros/club-altiva',
  },
  CONTACT_US: { en: 'contact-us', es: 'contacto' },
  CORPORATE: { en: 'about-us/norvane-corporate', es: 'acerca-de-norvane/corporativo-norvane' },
  CUBA_TRAVEL_TIPS: { en: CUBA_TRAVEL_TIPS, es: CUBA_TRAVEL_TIPS },
  ECONOMY_PLUS: {
    en: 'flying-with-us/on-board-experience/economy-plus',
    es: 'vuela-con-nosotros/experiencia-a-bordo/extras-qv-plus',
  },
  FLEET: { en: 'flying-with-us/norvane-fleet', es: 'vuela-con-nosotros/flota-norvane' },
  FLY_WITH_US: { en: 'flying-with-us', es: 'vuela-con-nosotros' },
  INVESTORS: { en: 'investors', es: 'inversionistas' },
  LATEST_NEWS: { en: 'latest-news', es: 'noticias' },
  LEGAL: { en: 'legal-information', es: 'informacion-legal' },
  MAINTENANCE: {
    en: 'flying-with-us/delta-air-lines-alliance',
    es: 'vuela-con-nosotros/alianza-delta-air-lines',
  },
  PASSENGER_INFO: {
    en: 'travel-information/passengers',
    es: 'informacion-de-vuelos/pasajeros',
  },
  ALTIVA_UPGRADE: {
    en: 'flying-with-us/clase-altiva-upgrade',
    es: 'vuela-con-nosotros/subasta-clase-altiva',
  },
  PRESS: { en: 'about-us/press-room', es: 'acerca-de-norvane/sala-de-prensa' },
  PROMOTIONS: { en: 'promotions', es: 'promociones' },
  SKY_TEAM: { en: 'flying-with-us/skyteam-alliance', es: 'vuela-con-nosotros/alianza-skyteam' },
  TICKET_OFFICES: {
    en: 'contact-us',
    es: { mx: 'oficinas-de-boletos', default: 'contacto' },
  },
  TRAVEL_INFORMATION: { en: 'travel-information', es: 'informacion-de-vuelos' },
  TRIPS_EXTRAS: {
    en: 'flying-with-us/trip-extras',
    es: 'vuela-con-nosotros/extras-para-tu-viaje',
  },
  UPGRADE: {
    en: 'flying-with-us/clase-altiva-upgrade',
    es: 'vuela-con-nosotros/subasta-clase-altiva',
  },
  VACATIONS: { es: 'promociones/paquetes-holvista' },
} as const satisfies Record<string, Record<string, Slug>>;
export type CmsUrlKey = keyof typeof CMS_URLS;

export function getCMSUrl(storefront: string, language: string, key: CmsUrlKey): string {
  // Looks at own keys only, so a name that objects inherit, such as `toString`, throws as well.
  if (!Object.hasOwn(CMS_URLS, key)) throw new Error(`CMS URL not configured: "${key}"`);
  const page: Record<string, Slug | undefined> = CMS_URLS[key];
  // A language without a slug gets the Spanish one: `VACATIONS` for `en` and `us` gives
  // `/en-us/promociones/paquetes-holvista`, with the prefix still in the language asked for.
  const slug = page[language] ?? page.es ?? '';
  // `TICKET_OFFICES` in Spanish gives `oficinas-de-boletos` for `mx` and `contacto` for other
  // storefronts.
  const path = typeof slug === 'string' ? slug : (slug[storefront] ?? slug.default);
  return `/${language}-${storefront}/${path}`;
}
