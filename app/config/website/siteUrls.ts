/*
 * Builds full addresses of the website's pages from the base address and the storefronts in the
 * app's configuration. `siteUrls` is filled once, when the module loads, so the configuration must
 * be readable by then. Its entries differ in shape: many are keyed by language and then
 * storefront, others by language alone, by storefront, or under `default`, so a caller must know
 * which one it reads. `url` and `urlCyC` instead build route addresses on each call, with
 * storefront and language as separate segments.
 */
import { AppConfig, URLNames, VariableNames } from '../appConfig';

import { type CmsUrlKey, getCMSUrl } from './cmsUrls';

type ByLanguage = Record<string, string | undefined>;
type ByLanguageAndStorefront = Record<string, Record<string, string | undefined> | undefined>;

const site = AppConfig.getURL(URLNames.BASE_URL);
const storefronts = Object.keys(AppConfig.getVariable(VariableNames.AVAILABLE_STOREFRONTS));

/**
 * Makes an object with one entry per name; an empty list gives an empty object.
 */
const forEach = <Value>(names: readonly string[], create: (name: string) => Value) =>
  Object.fromEntries(names.map((name) => [name, create(name)]));

const createLocalizedUrls = (slugs: { es: string; en: string }): ByLanguageAndStorefront => ({
  es: forEach(storefronts, (storefront) => `${site}/es-${storefront}/${slugs.es}`),
  en: forEach(storefronts, (storefront) => `${site}/en-${storefront}/${slugs.en}`),
});

/**
 * Takes its slugs from the CMS table, so unlike `createLocalizedUrls` it can give storefronts
 * different pages. The path already begins with a slash, so `site` is joined without one.
 */
const contentPage = (key: CmsUrlKey): ByLanguageAndStorefront =>
  forEach(['es', 'en'], (language) =>
    forEach(storefronts, (storefront) => site + getCMSUrl(storefront, language, key)),
  );

const homes = forEach(storefronts, (storefront) => `${site}/es-${storefront}`);
/**
 * Tied to one storefront per language, whichever storefronts are configured.
 */
const baggageTracker: ByLanguage = {
  es: `${site}/es-mx/rastrea-tu-equipaje`,
  en: `${site}/en-us/track-your-baggage`,
};
const flexibility = createLocalizedUrls({
  es: 'informacion-de-vuelos/flexibilidad',
  en: 'travel-information/flexibility',
});
const manageTripChanges: ByLanguage = {
  es: `${site}/es-mx/administra-tu-viaje/cambios`,
  en: `${site}/en-us/manage-your-trip/changes`,
};

/**
 * In `home`, `us` must come after the spread of `homes`: it replaces the Spanish address there
 * with the English one, while the other storefronts keep Spanish. `flexibility` and
 * `manageTripChanges` hold their tables one level deeper, under `default`.
 */
export const siteUrls = {
  home: { default: site, ...homes, us: `${site}/en-us` } as ByLanguage,
  homeNoParams: { default: site, ...forEach(storefronts, () => site) } as ByLanguage,
  cars: { default: `${site}/es-mx/autos` } as ByLanguage,
  holvista: createLocalizedUrls({
    es: 'promociones/paquetes-holvista',
    en: 'promotions/holvista-packages',
  }),
  club_altiva: contentPage('CLUB_ALTIVA'),
  trip_extras: contentPage('TRIPS_EXTRAS'),
  passengers: contentPage('PASSENGER_INFO'),
  travel_documents: createLocalizedUrls({
    es: 'informacion-de-vuelos/documentos-de-viaje',
    en: 'travel-information/travel-documents',
  }),
  health_and_sanitization: createLocalizedUrls({
    es: 'informacion-de-vuelos/salud-e-higiene',
    en: 'travel-information/health-and-sanitization',
  }),
  flexibility: { default: flexibility } as Record<string, ByLanguageAndStorefront | undefined>,
  fare_families: createLocalizedUrls({
    es: 'vuela-con-nosotros/familias-tarifarias',
    en: 'flying-with-us/fare-families',
  }),
  baggage: contentPage('BAGGAGE'),
  pets: createLocalizedUrls({
    es: 'informacion-de-vuelos/mascotas',
    en: 'travel-information/pets',
  }),
  find_my_baggage: { default: `${site}/es-mx/encuentra-tu-equipaje` } as ByLanguage,
  countries_migration_docs: createLocalizedUrls({
    es: 'informacion-de-vuelos/documentos-migratorios',
    en: 'travel-information/migration-documents',
  }),
  manageTrip: {
    es: `${site}/es-mx/administra-tu-viaje/`,
    en: `${site}/en-us/manage-your-trip/`,
  } as ByLanguage,
  manageTripChanges: { default: manageTripChanges } as Record<string, ByLanguage | undefined>,
  self_service: createLocalizedUrls({ es: 'reserva', en: 'book' }),
  tovimo: createLocalizedUrls({ es: 'asistente', en: 'assistant' }),
  usa_requirements_and_flight_restrictions: createLocalizedUrls({
    es: 'informacion-de-vuelos/requisitos-estados-unidos',
    en: 'travel-information/usa-requirements',
  }),
  cabin_upgrade_terms_and_conditions: {
    es: `${site}/es-mx/informacion-legal/ascenso-de-cabina`,
    en: `${site}/en-us/legal-information/cabin-upgrade`,
  } as ByLanguage,
  track_your_baggage: { prod: baggageTracker, dev: baggageTracker },
  menuBaggage: baggageTracker,
};

export const routeCodes = {
  CHANGE_CONFIRM: 'CHANGE_CONFIRM',
  PAYMENT: 'PAYMENT',
  BOOK_FLIGHT: 'BOOK_FLIGHT',
  BOOK_FLIGHT_OPTIONS: 'BOOK_FLIGHT_OPTIONS',
  /** The bank returns the user to this page after it has verified a card payment. */
  '3DS_REROUTE': '3DS_REROUTE',
} as const;
type RouteCode = keyof typeof routeCodes;

/**
 * The type demands a path for each key of `routeCodes`, so a new code without a path does not
 * compile.
 */
const PATHS: Readonly<Record<RouteCode, string>> = {
  CHANGE_CONFIRM: 'change/confirm',
  PAYMENT: 'payment',
  BOOK_FLIGHT: 'book',
  BOOK_FLIGHT_OPTIONS: 'book/options',
  '3DS_REROUTE': 'payment/3ds',
};

type RouteParameters = Readonly<Record<string, string | number | null | undefined>>;

/**
 * The empty first part yields the leading slash: `mx`, `es` and `PAYMENT` give `/mx/es/payment`.
 * An undefined storefront or language drops out with its slash, but an empty string would stay and
 * leave two slashes in a row.
 */
export const url = (
  storefront: string | undefined,
  language: string | undefined,
  routeCode: RouteCode,
): string =>
  ['', storefront, language, PATHS[routeCode]].filter((part) => part !== undefined).join('/');

/**
 * `decodeURIComponent` throws on a malformed escape, such as the bare percent sign in `100%`. Such
 * a value is kept as it is.
 */
const decoded = (value: string): string => {
  try {
    return decodeURIComponent(value);
  } catch {
    return value;
  }
};

export const urlCyC = (
  storefront: string | undefined,
  language: string | undefined,
  routeCode: RouteCode,
  parameters: RouteParameters = {},
): string => {
  // Decoding before encoding keeps a value that arrives encoded from being encoded twice: `a b`
  // and `a%20b` both end as `a%20b`. Null and undefined give an empty value, as in `name=`. Names
  // are not encoded, so they must already be fit for a query.
  const query = Object.entries(parameters)
    .map(([name, value]) => `${name}=${encodeURIComponent(decoded(String(value ?? '')))}`)
    .join('&');
  const page = AppConfig.getURL(URLNames.BASE_URL) + url(storefront, language, routeCode);
  // Without parameters the query is empty, and the address ends without a question mark.
  return query ? `${page}?${query}` : page;
};
