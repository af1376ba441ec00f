/**
 * How one slice is kept on the device: its own entry, large parts as entries of their own, and
 * secrets in the protected storage. Whatever JSON can write may be answered, models included.
 */
export interface PersistedSlice<Slice> {
  /** The slice's own entry. */
  serialize(slice: Slice): unknown;
  /**
   * What grows large, by name. A part is written only when it is another value than before; one that has none stays on
   * the device as it is.
   */
  getParts?(slice: Slice): Record<string, unknown>;
  serializePart?(part: never, name: string): unknown;
  /** Whether nothing of it fits what another tab of the browser has kept: then all of it is written, or nothing. */
  isAtomic?: boolean;
  /** Whether a part can wait until the first screen stands. `loadLazyPart` reads it then. */
  isLazyPart?(name: string): boolean;
  /** Names of the texts that go to the protected storage, and the texts. Empty ones are removed. */
  secretNames?: readonly string[];
  getSecrets?(slice: Slice): Record<string, string>;
  /** The slice, or some of its fields, from what could be read. Its own entry may be missing beside its parts. */
  deserialize(stored: never, read: StoredParts): Partial<Slice>;
  /** Fields that tell of work in progress: after a restart they have their initial value. */
  transientFields?: readonly (keyof Slice)[];
  /** What of it stays, by the trips to which it belongs; nothing where it begins anew. Without this it belongs to none. */
  filterByTrip?(slice: Slice, stays: IsTripRetained): Slice | undefined;
}

/** Of a slice that stays with its trips each has to be told apart. */
export type PersistedTripSlice<Slice> = PersistedSlice<Slice> &
  Required<Pick<PersistedSlice<Slice>, 'filterByTrip'>>;

/** Whether something stays that belongs to a trip, or to a leg of it. Without a code: to no trip. */
export type IsTripRetained = (pnrCode?: string | null, legCode?: string) => boolean;

export interface StoredParts {
  /** Parts by name. One that cannot be read is missing. */
  parts: Record<string, never>;
  secrets: Record<string, string | null>;
}

const KEY_PREFIX = 'qv-v1';

/** Where a slice is stored, or one of its parts. */
export const toStorageKey = (slice: string, part?: string): string =>
  KEY_PREFIX + slice + (part === undefined ? '' : `/${part}`);

/** Where one of its secrets is stored. Protected storages take few signs beside letters. */
export const toSecretKey = (slice: string, name: string): string =>
  `${toStorageKey(slice)}.${name}`;

/** The slice and the part that a storage key stands for; nothing for an entry of other features. */
export function parseStorageKey(key: string): { slice: string; part?: string } | undefined {
  if (!key.startsWith(KEY_PREFIX)) return undefined;
  const [slice = '', ...part] = key.slice(KEY_PREFIX.length).split('/');
  return part.length ? { slice, part: part.join('/') } : { slice };
}

/** The stored items in their order. One that the list of names lacks goes last, so that no item hangs on that list. */
export function sortPartNames(names: unknown, parts: object): string[] {
  const listed: string[] = Array.isArray(names) ? names : [];
  return [...new Set([...listed, ...Object.keys(parts)])].filter((name) => name in parts);
}

/** Rebuilds what can be rebuilt: an unreadable item costs that item. */
export const rebuildEach = <Stored, Item>(
  stored: readonly Stored[],
  rebuild: (item: Stored) => Item,
): Item[] =>
  stored.flatMap((item) => {
    try {
      return [rebuild(item)];
    } catch (error) {
      console.warn('A stored entry cannot be read and is left out.', error);
      return [];
    }
  });

/** A list whose items are kept one by one: what another tab of the browser has kept beside them stays. */
export const persistItemsSeparately = <Item>(nameOf: (item: Item) => string) =>
  ({
    serialize: () => ({}),
    getParts: (items) => Object.fromEntries(items.map((item) => [nameOf(item), item])),
    // Former versions kept the whole list in one entry.
    deserialize: (former: unknown, { parts }): Item[] => [
      ...(Array.isArray(former) ? former : []),
      ...Object.values(parts),
    ],
  }) satisfies PersistedSlice<readonly Item[]>;
