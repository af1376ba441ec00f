import { LEG_CHECKIN_STATUS } from './legCheckinStatus';

/** The web check-in of a partner airline. `getRerouteLink` fills the placeholders in braces. */
export interface Reroute {
  airline: string;
  rerouteLink: string | Readonly<Record<string, string>>;
  rerouteName: string;
}

const DELTA = 'https://www.delta.com';
const AIR_FRANCE = 'https://www.airfrance.com.mx';
const KLM = 'https://www.klm.com';
const LUFTHANSA = 'https://www.lufthansa.com';

const deltaCheckin = (lang: string) =>
  `${DELTA}/PCCOciWeb/findPnr.action?departureAirport={departureAirportCode}&deepLinkPage=true` +
  `&searchOption=PNR&lang=${lang}&confirmationNumber={confirmationNumber}&searchType=1&startFrom=oa_QV`;

export const GROUND_HANDLING_REROUTES = {
  [LEG_CHECKIN_STATUS.CLOSED_GROUND_HANDLING_BY_DL]: {
    airline: 'Delta',
    rerouteLink: { es: deltaCheckin('es_ES'), en: deltaCheckin('en_ES') },
    rerouteName: 'delta.com',
  },
  [LEG_CHECKIN_STATUS.CLOSED_GROUND_HANDLING_BY_AF]: {
    airline: 'Air France',
    rerouteLink: `${AIR_FRANCE}/MX/es/local/core/engine/echeckin/IciFormAction.do`,
    rerouteName: 'airfrance.com.mx',
  },
  [LEG_CHECKIN_STATUS.CLOSED_GROUND_HANDLING_BY_KL]: {
    airline: 'KLM',
    rerouteLink:
      `${KLM}/ams/checkin/web/kl/{MKT}/{language}/identify` +
      '?identificationType=PNR&identificationValue={identificationValue}&flightNumber={flightNumber}',
    rerouteName: 'klm.com',
  },
  [LEG_CHECKIN_STATUS.CLOSED_GROUND_HANDLING_BY_LH]: {
    airline: 'Lufthansa',
    rerouteLink: LUFTHANSA,
    rerouteName: 'lufthansa.com',
  },
  [LEG_CHECKIN_STATUS.CLOSED_GROUND_HANDLING_BY_LF]: {
    airline: 'Lufthansa',
    rerouteLink: LUFTHANSA,
    rerouteName: 'lufthansa.com',
  },
} as const satisfies Partial<Record<keyof typeof LEG_CHECKIN_STATUS, Reroute>>;

/**
 * An airline that operates flights for Norvane. Without `rerouteLink`, the app opens Norvane's page
 * about partner airlines.
 */
export interface ExternalCarrier {
  airline: string;
  rerouteLink?: string;
  rerouteName: string;
}

export const EXTERNAL_CARRIER_REROUTES: Readonly<Record<string, ExternalCarrier | undefined>> = {
  AF: { airline: 'Air France', rerouteName: 'airfrance.com.mx' },
  DL: { airline: 'Delta', rerouteName: 'delta.com' },
  KL: { airline: 'KLM', rerouteName: 'klm.com' },
  LF: { airline: 'Lufthansa', rerouteName: 'lufthansa.com', rerouteLink: LUFTHANSA },
  LH: { airline: 'Lufthansa', rerouteName: 'lufthansa.com', rerouteLink: LUFTHANSA },
  AR: createWebsiteCarrier('Aerolíneas Argentinas', 'aerolineas.com.ar'),
  AS: createWebsiteCarrier('Alaska Airlines', 'alaskaair.com'),
  AZ: createWebsiteCarrier('Alitalia', 'ita-airways.com'),
  CM: createWebsiteCarrier('Copa Airlines', 'copaair.com'),
  G3: createWebsiteCarrier('GOL', 'voegol.com.br'),
  GA: createWebsiteCarrier('Garuda Indonesia', 'garuda-indonesia.com'),
  KE: createWebsiteCarrier('Korean Air', 'koreanair.com'),
  O6: { airline: 'Avianca Brasil', rerouteName: 'Avianca Brasil' },
  OK: createWebsiteCarrier('Czech Airlines', 'csa.cz'),
  SU: createWebsiteCarrier('Aeroflot', 'aeroflot.ru'),
  UX: createWebsiteCarrier('Air Europa', 'aireuropa.com'),
  VW: { airline: 'Aeromar', rerouteName: 'Aeromar' },
  WS: createWebsiteCarrier('WestJet', 'westjet.com'),
  LY: createWebsiteCarrier('El Al', 'elal.com'),
};

function createWebsiteCarrier(airline: string, host: string): ExternalCarrier {
  return { airline, rerouteName: host, rerouteLink: `https://www.${host}` };
}

export const findGroundHandler = (checkinStatus: string | false | undefined): Reroute | undefined =>
  Object.entries<Reroute>(GROUND_HANDLING_REROUTES).find(
    ([status]) => status === checkinStatus,
  )?.[1];
