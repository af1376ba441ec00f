import plainDetails from '#/static/seeds/plainDetails.json';

/**
 * Text fields that the API has for every traveler. Add a field in plainDetails.json to have it in
 * bookings, in check-in and in the local airline. The compiler then asks where the profile stores
 * it.
 */
export type PlainDetail = keyof typeof plainDetails;

export const PLAIN_DETAILS = Object.keys(plainDetails) as readonly PlainDetail[];

export const pickPlainDetails = <Value>(
  record: Partial<Record<PlainDetail, Value>>,
): Partial<Record<PlainDetail, Value>> =>
  Object.fromEntries(PLAIN_DETAILS.map((name) => [name, record[name]]));
