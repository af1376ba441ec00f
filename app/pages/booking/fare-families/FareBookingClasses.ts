import type { KeyEnding } from '#/config/texts/translationKeys';

type FareName = KeyEnding<'NATIVE_BOOKING_FARE_TERMS_COPY_'>;
type Region = KeyEnding<'NATIVE_BOOKING_FARE_TERMS_TABLE_'>;

const CLASSIC_CLASSES = 'R, N, E, T, Q, L, H, K, U, M, B';

/**
 * Booking classes of each fare family by region. A fare is not sold in the regions that are
 * missing.
 */
export const FareBookingClasses: Readonly<
  Record<FareName, readonly (readonly [Region, string])[]>
> = {
  FARE_BASIC: [
    ['DOMESTIC', 'V'],
    ['TRANSBORDER', 'V'],
    ['CENTROAMERICA', 'V'],
    ['EUROPE', 'V'],
    ['SUDAMERICA_ASIA', 'V'],
  ],
  FARE_CLASSIC: [
    ['DOMESTIC', CLASSIC_CLASSES],
    ['TRANSBORDER', 'R*, N, E, T, Q, L, H, K, U, M, B, Y'],
    ['CENTROAMERICA', CLASSIC_CLASSES],
    ['EUROPE', `${CLASSIC_CLASSES}, Y`],
    ['SUDAMERICA_ASIA', `${CLASSIC_CLASSES}, Y`],
  ],
  FARE_FLEXIBLE: [
    ['DOMESTIC', 'Y'],
    ['CENTROAMERICA', 'Y'],
  ],
  FARE_QV_PLUS: [
    ['DOMESTIC', 'W'],
    ['TRANSBORDER', 'W'],
    ['CENTROAMERICA', 'W'],
    ['EUROPE', 'W'],
    ['SUDAMERICA_ASIA', 'W'],
  ],
  FARE_CONFORT: [
    ['TRANSBORDER', 'I, D'],
    ['EUROPE', 'I, D'],
    ['SUDAMERICA_ASIA', 'I, D'],
  ],
  FARE_ALTIVA: [
    ['DOMESTIC', 'I, D, C, J'],
    ['TRANSBORDER', 'C, J'],
    ['CENTROAMERICA', 'I, D, C, J'],
    ['EUROPE', 'C, J'],
    ['SUDAMERICA_ASIA', 'C, J'],
  ],
};
