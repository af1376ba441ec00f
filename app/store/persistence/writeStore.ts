import type { PersistedKey } from './persistedSlices';

interface Writing {
  write(): Promise<readonly PersistedKey[]>;
  writeAnew(slices: readonly PersistedKey[]): Promise<readonly PersistedKey[]>;
}

/** What the device keeps of a person. Other tabs of the browser may have kept more there, and be closed by now. */
export const OF_A_PERSON = [
  'profile',
  'tripsCollection',
  'boardingPasses',
  'pnr',
  'manageCarts',
  'form',
  'booking',
  'attestation',
  'travelersResidence',
  'tripCentral',
  'flightStatus',
] as const;

let writing: Writing = { write: async () => [], writeAnew: async () => [] };

/** Tells how the store of this run is written. */
export const setWriting = (next: Writing): void => {
  writing = next;
};

/** Settles when the device holds what the store holds now, and answers the slices for which it has no room. */
export const writeStore = (): Promise<readonly string[]> => writing.write();

/** The same, and of these slices it holds nothing else then, whatever other tabs of the browser have kept there. */
export const writeAnew = (slices: readonly PersistedKey[]): Promise<readonly string[]> =>
  writing.writeAnew(slices);
