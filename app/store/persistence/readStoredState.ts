import { secrets } from '#/platform/secrets';
import { storage } from '#/platform/storage';
import { rootReducer, type RootState } from '#/reducers/rootReducer';

import {
  parseStorageKey,
  type PersistedSlice,
  type StoredParts,
  toStorageKey,
  toSecretKey,
} from './PersistedSlice';
import { restoreDocumentNumbers } from './documentNumbers';
import { getPersistedSlice, type PersistedKey, persistedKeys } from './persistedSlices';

type Plain = Record<string, unknown>;

const isPlainObject = (value: unknown): value is Plain =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

const getKind = (value: unknown): 'list' | 'record' | 'other' => {
  if (Array.isArray(value)) return 'list';
  return isPlainObject(value) ? 'record' : 'other';
};

/**
 * Merges stored data into the initial value, so that fields which a stored record lacks exist, and
 * an array stays an array, whichever version of the app has stored it.
 */
function mergeWithDefaults(initial: unknown, stored: unknown): unknown {
  if (initial && getKind(initial) !== getKind(stored)) return initial;
  if (!isPlainObject(initial) || !isPlainObject(stored)) return stored;
  const merged = { ...initial };
  for (const [name, value] of Object.entries(stored))
    merged[name] = mergeWithDefaults(initial[name], value);
  return merged;
}

/** Reads all entries at once, or one by one if a damaged entry makes that fail. */
async function readEntries(keys: string[]): Promise<Record<string, string | null>> {
  try {
    return await storage.getMany(keys);
  } catch {
    const entries = keys.map(async (key) => [key, await storage.getItem(key).catch(() => null)]);
    return Object.fromEntries(await Promise.all(entries));
  }
}

async function parse(key: string, text: string | null): Promise<unknown> {
  try {
    return text ? JSON.parse(await restoreDocumentNumbers(key, text)) : null;
  } catch {
    console.warn('A stored entry cannot be read and is left out.');
    return null;
  }
}

/** Loads a part that was left out at the start. Resolves with null if it cannot be read. */
export const loadLazyPart = async <Part>(slice: PersistedKey, part: string) => {
  const key = toStorageKey(slice, part);
  return (await parse(key, await storage.getItem(key).catch(() => null))) as Part | null;
};

function isLoadedAtStart(key: string): boolean {
  const { slice, part } = parseStorageKey(key) ?? {};
  const persistedKey = persistedKeys.find((name) => name === slice);
  return (
    !!persistedKey && !(part !== undefined && getPersistedSlice(persistedKey).isLazyPart?.(part))
  );
}

/** Returns the parsed entries by slice and part. The slice's own entry has an empty part name. */
async function readSlices(
  shouldRead = isLoadedAtStart,
): Promise<Map<string, Map<string, unknown>>> {
  const keys = (await storage.getAllKeys()).filter(shouldRead);
  const slices = new Map<string, Map<string, unknown>>();
  const entries = Object.entries(await readEntries(keys));
  const values = await Promise.all(entries.map(([key, text]) => parse(key, text)));
  for (const [index, [key]] of entries.entries()) {
    const { slice, part = '' } = parseStorageKey(key)!;
    const value = values[index];
    if (value === null) continue;
    if (!slices.has(slice)) slices.set(slice, new Map());
    slices.get(slice)!.set(part, value);
  }
  return slices;
}

async function readSecrets(key: PersistedKey): Promise<StoredParts['secrets']> {
  const values = (getPersistedSlice(key).secretNames ?? []).map(async (name) => {
    return [name, await secrets.getSecret(toSecretKey(key, name))] as const;
  });
  return Object.fromEntries(await Promise.all(values));
}

function rebuildSlice(
  slice: PersistedSlice<unknown>,
  initial: unknown,
  entries: Map<string, unknown>,
  texts: StoredParts['secrets'],
) {
  const { '': sliceEntry, ...parts } = Object.fromEntries(entries);
  const storedParts = { parts, secrets: texts } as StoredParts;
  const restored = mergeWithDefaults(initial, slice.deserialize(sliceEntry as never, storedParts));
  if (!isPlainObject(restored) || !isPlainObject(initial)) return restored;
  for (const name of (slice.transientFields ?? []) as readonly string[])
    restored[name] = initial[name];
  return restored;
}

/**
 * Returns all stored slices. One that cannot be read is missing, and starts with its initial value.
 * So does a slice whose secrets cannot be read now. Its stored parts are not overwritten until they
 * change, so the next start may be able to read them.
 */
export async function readStoredState(): Promise<Partial<RootState>> {
  const readingSecrets = persistedKeys.map((key) => readSecrets(key).catch(() => undefined));
  const reading = Promise.all([readSlices(), Promise.all(readingSecrets)]);
  const initialState = rootReducer(undefined, { type: '' });
  const [slices, secretTexts] = await reading;
  const state: Partial<Record<PersistedKey, unknown>> = {};
  for (const [index, key] of persistedKeys.entries()) {
    const entries = slices.get(key);
    const texts = secretTexts[index];
    if (!entries || !texts) continue;
    try {
      const slice = getPersistedSlice(key);
      state[key] = rebuildSlice(slice, initialState[key], entries, texts);
    } catch (error) {
      console.warn(`The stored slice "${key}" cannot be read and starts anew.`, error);
    }
  }
  return state as Partial<RootState>;
}

export async function loadStoredSlice<Key extends PersistedKey>(key: Key): Promise<RootState[Key]> {
  const initial = rootReducer(undefined, { type: '' })[key];
  const slices = await readSlices((entry) => parseStorageKey(entry)?.slice === key);
  const entries = slices.get(key) ?? new Map();
  return rebuildSlice(
    getPersistedSlice(key),
    initial,
    entries,
    await readSecrets(key),
  ) as RootState[Key];
}
