/**
 * Kinds of look-up for reservations and flight status. The texts are kept on the device (the
 * stored flight-status form) and go to analytics: never change them.
 */
export const lookupTypes = {
  TICKET: 'TICKET',
  FREQUENT_FLYER: 'FREQUENT_FLYER',
  AIRPORTS: 'AIRPORTS',
  FLIGHT_NUMBER: 'FLIGHT_NUMBER',
} as const;
export type LookupType = keyof typeof lookupTypes;
