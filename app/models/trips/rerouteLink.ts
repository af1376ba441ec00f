import { AppConfig, URLNames, VariableNames } from '#/config/appConfig';

import type { BookedLegUIModel } from './BookedLegUIModel';
import type { ExternalCarrier, Reroute } from './groundHandlingReroutes';

export const getAirlineLanguage = (storefront: string): string =>
  AppConfig.getVariable(VariableNames.AVAILABLE_STOREFRONTS)[storefront]?.[0] ?? 'es';

const CODE_SHARE_PATHS: Readonly<Record<string, string>> = {
  es: '/{language}-{MKT}/vuela-con-nosotros/otras-alianzas',
  en: '/{language}-{MKT}/flying-with-us/code-share-and-other-alliances',
};

interface RerouteQuery {
  leg: BookedLegUIModel;
  language: string;
  storefront: string;
  pnrCode: string;
  isExternalOperator?: boolean;
}

/**
 * Returns the web check-in of the partner airline, or Norvane's page about partner airlines if
 * there is none.
 */
export function getRerouteLink({
  leg,
  language,
  storefront,
  pnrCode,
  isExternalOperator = false,
}: RerouteQuery): string {
  const partner = isExternalOperator ? leg.getExternalOperatingCarrier() : leg.getClosedParams();
  const [first] = leg.segments;
  const values: Readonly<Record<string, string>> = {
    confirmationNumber: pnrCode,
    departureAirportCode: leg.departureAirportCode,
    identificationValue: pnrCode,
    flightNumber: `${first?.operatingCarrier ?? ''}${first?.operatingFlightCode ?? ''}`,
    MKT: storefront,
    language,
  };
  const template =
    findTemplate(partner, getAirlineLanguage(storefront)) ?? getCodeSharePage(language);
  return template.replace(/\{(\w+)\}/g, (placeholder, name: string) =>
    values[name] === undefined ? placeholder : encodeURIComponent(values[name]),
  );
}

function findTemplate(partner: Reroute | ExternalCarrier | undefined, airlineLanguage: string) {
  const link = partner?.rerouteLink;
  return typeof link === 'object' ? link[airlineLanguage] : link;
}

const getCodeSharePage = (language: string) =>
  AppConfig.getURL(URLNames.BASE_URL) + (CODE_SHARE_PATHS[language] ?? CODE_SHARE_PATHS.en);
