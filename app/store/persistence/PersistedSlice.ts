/**
 * How a slice is stored on the device: an entry for the slice, separate entries for its large
 * parts, and its secrets in protected storage. The functions may return whatever JSON can write,
 * models included.
 */
export interface PersistedSlice<Slice> {
  serialize(slice: Slice): unknown;
  /**
   * Returns the large parts of the slice by name. A part is written only when its value is another
   * one than before. An undefined part stays on the device as it is.
   */
  getParts?(slice: Slice): Record<string, unknown>;
  serializePart?(part: never, name: string): unknown;
  /**
   * Writes the whole slice when any part of it changes, as another browser tab may have stored
   * different data meanwhile.
   */
  isAtomic?: boolean;
  /** True for parts that the first screen does not need. `loadLazyPart` reads them later. */
  isLazyPart?(name: string): boolean;
  secretNames?: readonly string[];
  getSecrets?(slice: Slice): Record<string, string>;
  /**
   * Rebuilds the slice, or some of its fields, from what could be read. `stored` may be undefined
   * although there are parts.
   */
  deserialize(stored: never, read: StoredParts): Partial<Slice>;
  /**
   * Fields that describe work in progress, such as loading flags. They have their initial value
   * after a restart.
   */
  transientFields?: readonly (keyof Slice)[];
  /**
   * Returns the data of the trips that stay on the device, or undefined to reset the slice. Leave
   * it out if no trip owns the slice.
   */
  filterByTrip?(slice: Slice, isTripRetained: IsTripRetained): Slice | undefined;
}

export type PersistedTripSlice<Slice> = PersistedSlice<Slice> &
  Required<Pick<PersistedSlice<Slice>, 'filterByTrip'>>;

/**
 * Returns whether the data of a trip, or of one of its legs, stays. Without a code: whether data
 * that belongs to no trip stays.
 */
export type IsTripRetained = (pnrCode?: string | null, legCode?: string) => boolean;

export interface StoredParts {
  parts: Record<string, never>;
  secrets: Record<string, string | null>;
}

const KEY_PREFIX = 'qv-v1';

export const toStorageKey = (slice: string, part?: string): string =>
  KEY_PREFIX + slice + (part === undefined ? '' : `/${part}`);

/** Protected storages allow few characters besides letters. */
export const toSecretKey = (slice: string, name: string): string =>
  `${toStorageKey(slice)}.${name}`;

export function parseStorageKey(key: string): { slice: string; part?: string } | undefined {
  if (!key.startsWith(KEY_PREFIX)) return undefined;
  const [slice = '', ...part] = key.slice(KEY_PREFIX.length).split('/');
  return part.length ? { slice, part: part.join('/') } : { slice };
}

/**
 * Returns the stored items of a list in their original order. Parts that the list of names lacks
 * come last, so that a damaged list loses no part. Earlier versions stored the items themselves in
 * that list.
 */
export function getStoredItems<Item>(names: unknown, parts: Record<string, Item>): Item[] {
  const listed: (Item | string)[] = Array.isArray(names) ? names : [];
  return [...new Set([...listed, ...Object.keys(parts)])]
    .map((item) => (typeof item === 'string' ? parts[item] : item))
    .filter((item) => item !== undefined);
}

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

/**
 * Stores each item of a list in its own entry, so that items which another browser tab has stored
 * stay.
 */
export const persistItemsSeparately = <Item>(getName: (item: Item) => string) =>
  ({
    serialize: () => ({}),
    getParts: (items) => Object.fromEntries(items.map((item) => [getName(item), item])),
    // Earlier versions stored the whole list in one entry.
    deserialize: (storedList: unknown, { parts }): Item[] => [
      ...(Array.isArray(storedList) ? storedList : []),
      ...Object.values(parts),
    ],
  }) satisfies PersistedSlice<readonly Item[]>;
