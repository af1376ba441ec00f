export const UPSELL_CONSTANTS = {
  TRACKING_RESTRICTION_TYPE: 'Alerta Basic Economy Options',
  TRACKING_RESTRICTION_SEATS_TYPE: 'Alerta Basic Economy Seats Fake',
  TRACKING_RESTRICTION_BAGGAGE_TYPE: 'Alerta Basic Economy Baggage Fake',
  TRACKING_MODAL_TYPE: 'Modal Upsell',
  TRACKING_RESTRICTION_MODAL_TYPE: 'Aceptar Restricciones',
  TRACKING_ADD_FLEXIBILITY: 'Añade flexibilidad a tu itinerario',
  STATUS_RESTRICTION: 'Restriction',
  STATUS_SEATS_FAKE: 'Fake Seats',
  STATUS_BAGGAGE_FAKE: 'Fake Baggage',
  STATUS_UPSELL: 'Upsell',
  STATUS_NO_UPSELL: 'No Upsell',
} as const;

export const EVENT_FARE_FAMILIES = {
  BASIC: 'Básica',
  CLASSIC: 'Clásica',
  QV_PLUS: 'QV Plus',
  FLEXIBLE: 'Flexible',
  COMFORT: 'Comfort',
  ALTIVA: 'Altiva',
} as const;

export const EVENT_MARKETS_TYPES = {
  DOMESTIC: 'Domestic',
  TRANSBORDER: 'Transborder',
  EUROPA: 'Europe',
  SUDAMERICA_ASIA: 'AyS',
  CENTROAMERICA_MEX: 'CyC',
  ASIA: 'Asia',
} as const;

export const EVENT_REGION_TYPES = {
  NATIONAL: 'Nacional',
  INTERNATIONAL: 'Internacional',
} as const;

const EVENT_FARES_MAP: Readonly<Record<string, string | undefined>> = {
  COACH_EC: 'BASICA',
  COACH_CL: 'CLASICA',
  COACH_CF: 'CLASICA FLEX',
  COACH_QV: 'QV PLUS',
  COACH_AF: 'QV PLUS FLEX',
  COACH_FL: 'FLEXIBLE',
  FIRST_CL: 'COMFORT',
  FIRST_FL: 'ALTIVA',
  FIRST_FF: 'ALTIVA FLEX',
};

export const getFareLabel = (fareType?: string | null): string =>
  EVENT_FARES_MAP[fareType ?? ''] ?? fareType ?? '';
