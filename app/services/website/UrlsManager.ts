import { AppConfig } from '#/config/appConfig';
import TranslateManager from '#/config/TranslateManager';
import { siteUrls } from '#/config/website/siteUrls';

import { withQuery } from '../http';

type Section = Record<string, Record<string, string | undefined> | undefined>;

const createStorefrontResolver =
  (section: Section) =>
  (language: string, storefront: string): string | undefined =>
    section[language]?.[storefront];

const selectByEnvironment = <Value>(table: Record<string, Value | undefined>): Value | undefined =>
  table[AppConfig.getEnvironment()] ?? table.default;

const EXTERNAL_URL_PATTERN = /^(https?|ftp)/;

export class UrlsManager {
  private static instance: UrlsManager | undefined;

  static getInstance(): UrlsManager {
    return UrlsManager.instance ?? new UrlsManager();
  }

  constructor() {
    if (UrlsManager.instance) throw new Error('UrlsManager is a singleton');
    UrlsManager.instance = this;
  }

  getBaseUrl = (): string => siteUrls.home.default ?? '';

  resolveHomeUrl = (storefront = 'default') => siteUrls.home[storefront];
  resolveImageUrl = (path: string): string => this.getBaseUrl() + path;
  resolveHomePathUrl = (path: string, storefront = 'default'): string =>
    EXTERNAL_URL_PATTERN.test(path) ? path : `${siteUrls.homeNoParams[storefront] ?? ''}${path}`;

  resolveCarsUrl = (key: string) => siteUrls.cars[key];
  resolveFindMyBaggageUrl = (key: string) => siteUrls.find_my_baggage[key];
  resolveMenuBaggageUrl = (language: string) => siteUrls.menuBaggage[language];
  resolveCabinUpgradeTermsAndConditionUrl = (language: string) =>
    siteUrls.cabin_upgrade_terms_and_conditions[language];

  resolveHolvistaUrl = (language: string, storefront = 'mx') =>
    siteUrls.holvista[language]?.[storefront];
  resolveRiviDidazoUrl = createStorefrontResolver(siteUrls.club_altiva);
  resolveTripExtrasUrl = createStorefrontResolver(siteUrls.trip_extras);
  resolvePassengersUrl = createStorefrontResolver(siteUrls.passengers);
  resolveTravelDocumentsUrl = createStorefrontResolver(siteUrls.travel_documents);
  resolveHealthAndSanitizationUrl = createStorefrontResolver(siteUrls.health_and_sanitization);
  resolveFareFamiliesUrl = createStorefrontResolver(siteUrls.fare_families);
  resolveBaggageUrl = createStorefrontResolver(siteUrls.baggage);
  resolveSelfServiceUrl = createStorefrontResolver(siteUrls.self_service);
  resolvePetsUrl = createStorefrontResolver(siteUrls.pets);
  resolveCountriesMigrationDocsUrl = createStorefrontResolver(siteUrls.countries_migration_docs);
  resolveFlexibilityUrl = (language: string, storefront: string) =>
    selectByEnvironment(siteUrls.flexibility)?.[language]?.[storefront];
  resolveUsaRequirementsAndFlightRestrictionsUrl = (storefront = 'mx', language = 'es') =>
    siteUrls.usa_requirements_and_flight_restrictions[language]?.[storefront];

  resolveTovimoUrl = (storefront = 'mx') =>
    siteUrls.tovimo[TranslateManager.getInstance().getLanguage()]?.[storefront];
  /** URLs of the chat assistant. The first one that the device can open is used. */
  resolveTovimoLinks = (storefront: string): string[] =>
    [this.resolveTovimoUrl(storefront)].filter((url) => url !== undefined);

  resolveManageUrl = (lastName: string, pnr: string): string => {
    const { manageTrip } = siteUrls;
    const base = manageTrip[TranslateManager.getInstance().getLanguage()] ?? manageTrip.es;
    return withQuery(`${base}trips`, {
      'last-name': lastName,
      pnr,
      utm_source: 'app',
      utm_medium: 'manageTrip',
    });
  };

  resolveManageUrlMyTrips = (
    lastName: string,
    pnr: string,
    language: string,
  ): string | undefined => {
    const current = TranslateManager.getInstance().getLanguage() || language;
    const url = selectByEnvironment(siteUrls.manageTripChanges)?.[current];
    return url && withQuery(url, { 'last-name': lastName, pnr });
  };

  /** The web page for booking a round trip for one adult. It is the same in all markets. */
  resolvePromotionBookUrl = (_ignored: unknown, origin: string, destination: string): string => {
    const itinerary = `${origin}_${destination}.${destination}_${origin}`;
    return withQuery(`${siteUrls.home.us}/book/calendar`, {
      itinerary,
      travelers: 'A1_C0_I0_PH0_PC0',
    });
  };

  /**
   * With a booking, the caller replaces the first "*" by the last name and the second one by the
   * reservation code.
   */
  resolveBaggageTrackerMicrositeUrl = (
    language: string,
    isProduction: boolean,
    withBooking: boolean,
  ): string | undefined => {
    const url = siteUrls.track_your_baggage[isProduction ? 'prod' : 'dev'][language];
    return url && withBooking ? `${url}?name=*&pnr=*%27` : url;
  };
}
