export const PASSENGER_TYPES = ['ADULT', 'CHILD', 'INFANT'] as const;
export type PassengerType = (typeof PASSENGER_TYPES)[number];
export type PassengerCounts = Record<PassengerType, number>;

/** Letters in a travelers code: A2_C0_I1_PH0_PC0 means two adults and an infant. */
export const PASSENGER_TYPE_CODES = {
  ADULT: 'A',
  CHILD: 'C',
  INFANT: 'I',
  PETS_IN_HOLD: 'PH',
  PETS_IN_CABIN: 'PC',
} as const;

export const parseTravelersCode = (code?: string | null): Record<string, number | undefined> =>
  Object.fromEntries(
    [...(code ?? '').matchAll(/([A-Z]+)(\d+)/g)].map(([, letters, count]) => [
      letters,
      Number(count),
    ]),
  );
