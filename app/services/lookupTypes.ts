/**
 * Kinds of look-ups for reservations and flight status. Stored forms and analytics contain these
 * texts, so they must not change.
 */
export const lookupTypes = {
  TICKET: 'TICKET',
  FREQUENT_FLYER: 'FREQUENT_FLYER',
  AIRPORTS: 'AIRPORTS',
  FLIGHT_NUMBER: 'FLIGHT_NUMBER',
} as const;
export type LookupType = keyof typeof lookupTypes;
