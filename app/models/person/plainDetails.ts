import plainDetails from '#/static/seeds/plainDetails.json';

/**
 * What the airline is told of each traveller in a plain text. Who adds one here has it in bookings, in check-in and at the
 * local airline; the compiler asks where a member's profile keeps it.
 */
export type PlainDetail = keyof typeof plainDetails;

export const PLAIN_DETAILS = Object.keys(plainDetails) as readonly PlainDetail[];

/** Those of a record, by their names. */
export const pickPlainDetails = <Value>(
  record: Partial<Record<PlainDetail, Value>>,
): Partial<Record<PlainDetail, Value>> =>
  Object.fromEntries(PLAIN_DETAILS.map((name) => [name, record[name]]));
