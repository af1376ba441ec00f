import { AppConfig } from '#/config/appConfig';
import TranslateManager from '#/config/TranslateManager';
import { siteAddresses } from '#/config/website/siteAddresses';

import { withQuery } from '../http';

type Section = Record<string, Record<string, string | undefined> | undefined>;

const ofStorefront =
  (section: Section) =>
  (language: string, storefront: string): string | undefined =>
    section[language]?.[storefront];

const ofEnvironment = <Value>(table: Record<string, Value | undefined>): Value | undefined =>
  table[AppConfig.getEnvironment()] ?? table.default;

const LEADS_OUT = /^(https?|ftp)/;

/** Gives the addresses of the web site's pages. One instance serves the whole app. */
export class UrlsManager {
  private static instance: UrlsManager | undefined;

  static getInstance(): UrlsManager {
    return UrlsManager.instance ?? new UrlsManager();
  }

  constructor() {
    if (UrlsManager.instance) throw new Error('UrlsManager is a singleton');
    UrlsManager.instance = this;
  }

  getBaseUrl = (): string => siteAddresses.home.default ?? '';

  resolveHomeUrl = (storefront = 'default') => siteAddresses.home[storefront];
  resolveImageUrl = (path: string): string => this.getBaseUrl() + path;
  resolveHomePathUrl = (path: string, storefront = 'default'): string =>
    LEADS_OUT.test(path) ? path : `${siteAddresses.homeNoParams[storefront] ?? ''}${path}`;

  resolveCarsUrl = (key: string) => siteAddresses.cars[key];
  resolveFindMyBaggageUrl = (key: string) => siteAddresses.find_my_baggage[key];
  resolveMenuBaggageUrl = (language: string) => siteAddresses.menuBaggage[language];
  resolveCabinUpgradeTermsAndConditionUrl = (language: string) =>
    siteAddresses.cabin_upgrade_terms_and_conditions[language];

  resolveHolvistaUrl = (language: string, storefront = 'mx') =>
    siteAddresses.holvista[language]?.[storefront];
  resolveRiviDidazoUrl = ofStorefront(siteAddresses.club_altiva);
  resolveTripExtrasUrl = ofStorefront(siteAddresses.trip_extras);
  resolvePassengersUrl = ofStorefront(siteAddresses.passengers);
  resolveTravelDocumentsUrl = ofStorefront(siteAddresses.travel_documents);
  resolveHealthAndSanitizationUrl = ofStorefront(siteAddresses.health_and_sanitization);
  resolveFareFamiliesUrl = ofStorefront(siteAddresses.fare_families);
  resolveBaggageUrl = ofStorefront(siteAddresses.baggage);
  resolveSelfServiceUrl = ofStorefront(siteAddresses.self_service);
  resolvePetsUrl = ofStorefront(siteAddresses.pets);
  resolveCountriesMigrationDocsUrl = ofStorefront(siteAddresses.countries_migration_docs);
  resolveFlexibilityUrl = (language: string, storefront: string) =>
    ofEnvironment(siteAddresses.flexibility)?.[language]?.[storefront];
  resolveUsaRequirementsAndFlightRestrictionsUrl = (storefront = 'mx', language = 'es') =>
    siteAddresses.usa_requirements_and_flight_restrictions[language]?.[storefront];

  resolveTovimoUrl = (storefront = 'mx') =>
    siteAddresses.tovimo[TranslateManager.getInstance().getLanguage()]?.[storefront];
  /** Where the chat assistant answers; the first address that the device can open is taken. */
  resolveTovimoLinks = (storefront: string): string[] =>
    [this.resolveTovimoUrl(storefront)].filter((address) => address !== undefined);

  /** The web page where a reservation is managed. */
  resolveManageUrl = (lastName: string, pnr: string): string => {
    const { manageTrip } = siteAddresses;
    const base = manageTrip[TranslateManager.getInstance().getLanguage()] ?? manageTrip.es;
    return withQuery(`${base}trips`, {
      'last-name': lastName,
      pnr,
      utm_source: 'app',
      utm_medium: 'manageTrip',
    });
  };

  /** The web page where the flights of a reservation are changed. */
  resolveManageUrlMyTrips = (
    lastName: string,
    pnr: string,
    language: string,
  ): string | undefined => {
    const current = TranslateManager.getInstance().getLanguage() || language;
    const address = ofEnvironment(siteAddresses.manageTripChanges)?.[current];
    return address && withQuery(address, { 'last-name': lastName, pnr });
  };

  /** Where a round trip for one adult is booked, whatever the storefront. */
  resolvePromotionBookUrl = (_ignored: unknown, origin: string, destination: string): string => {
    const itinerary = `${origin}_${destination}.${destination}_${origin}`;
    return withQuery(`${siteAddresses.home.us}/book/calendar`, {
      itinerary,
      travelers: 'A1_C0_I0_PH0_PC0',
    });
  };

  /** With a booking, the caller puts the last name and then the code in place of the two stars. */
  resolveBaggageTrackerMicrositeUrl = (
    language: string,
    isProduction: boolean,
    withBooking: boolean,
  ): string | undefined => {
    const address = siteAddresses.track_your_baggage[isProduction ? 'prod' : 'dev'][language];
    return address && withBooking ? `${address}?name=*&pnr=*%27` : address;
  };
}
