import { AppState } from 'react-native';
import { shallowEqual } from 'react-redux';

import { recordNonFatalError } from '#/config/recordNonFatalError';
import { CAN_HAVE_OTHER_TABS } from '#/platform/other-tabs';
import { flushPendingEdits } from '#/platform/pending-edits';
import { secrets } from '#/platform/secrets';
import { storage } from '#/platform/storage';
import { rootReducer, type RootState } from '#/reducers/rootReducer';

import { parseStorageKey, toStorageKey, toSecretKey } from './PersistedSlice';
import {
  addDocumentNumbers,
  createNumberCollector,
  replaceDocumentNumbers,
  removeDocumentNumbers,
} from './documentNumbers';
import {
  keysToClear,
  getPersistedSlice,
  isPersisted,
  type PersistedKey,
  persistedKeys,
} from './persistedSlices';
import { serializeWithoutSecrets } from './serializeWithoutSecrets';
import { setStoreWriter, type StoreWriter } from './storeWriter';

const DEBOUNCE_MS = 100;

const TRAVEL_KEYS: readonly PersistedKey[] = ['tripsCollection', 'boardingPasses'];

/** Slices whose large parts the app can load again. */
const RELOADABLE_KEYS: readonly string[] = [
  'airport',
  'components',
  'country',
  'language',
  'promotions',
] satisfies PersistedKey[];

interface PersistableStore {
  getState(): RootState;
  subscribe(listener: () => void): () => void;
}

interface Persistor {
  flush(): Promise<readonly PersistedKey[]>;
}

/**
 * Deletes the stored data of these slices, with their parts and secrets. Without a list, deletes
 * everything, including what other versions of the app have stored.
 */
export async function purgeStoredSlices(slices?: readonly PersistedKey[]): Promise<void> {
  const isOfSlices = (key: string) => {
    const stored = parseStorageKey(key);
    return !!stored && (!slices || slices.some((slice) => slice === stored.slice));
  };
  const keys = (await storage.getAllKeys()).filter(isOfSlices);
  await storage.setMany(Object.fromEntries(keys.map((key) => [key, null])));
  await Promise.all(keys.map(removeDocumentNumbers));
  for (const slice of slices ?? persistedKeys) {
    for (const name of getPersistedSlice(slice).secretNames ?? []) {
      await secrets.removeSecret(toSecretKey(slice, name));
    }
  }
}

/**
 * Deletes content that can be loaded again, because a full device must still store trips and
 * boarding passes. Resolves with false if there was nothing to delete.
 */
async function freeStorage(): Promise<boolean> {
  try {
    const keys = (await storage.getAllKeys()).filter((key) => {
      const { slice = '', part } = parseStorageKey(key) ?? {};
      return part !== undefined && RELOADABLE_KEYS.includes(slice);
    });
    await storage.setMany(Object.fromEntries(keys.map((key) => [key, null])));
    return keys.length > 0;
  } catch {
    return false;
  }
}

export const listStoredParts = async (key: PersistedKey): Promise<string[]> => {
  const stored = (await storage.getAllKeys()).map(parseStorageKey);
  return stored.flatMap((entry) => (entry?.slice === key ? (entry.part ?? []) : []));
};

/**
 * The content of a storage key: a text with placeholders, and the document numbers that belong to
 * them. A text of null removes the entry.
 */
interface Entry {
  key: string;
  text: string | null;
  numbers: ReturnType<typeof createNumberCollector>['numbers'];
}

function toEntry(key: string, value: unknown): Entry {
  const { numbers, hide } = createNumberCollector(key);
  return { key, text: serializeWithoutSecrets(value, hide), numbers };
}

/** False for an entry that contains only the names of parts, or nothing. */
const containsRecords = (text: string | null): boolean => Boolean(text?.includes('{"'));

async function writeEntries(entries: readonly Entry[]): Promise<void> {
  if (entries.length === 0) return;
  await Promise.all(entries.map(({ key, numbers }) => addDocumentNumbers(key, numbers)));
  await storage.setMany(Object.fromEntries(entries.map(({ key, text }) => [key, text])));
  await Promise.all(
    entries.map(({ key, text, numbers }) =>
      text === null ? removeDocumentNumbers(key) : replaceDocumentNumbers(key, numbers),
    ),
  );
}

/**
 * Returns a function that writes the changes of a slice, and resolves with false if that fails.
 * `written` is the value that the device already has.
 */
function createSliceWriter(key: PersistedKey, written: unknown) {
  const slice = getPersistedSlice(key);
  const getParts = (value: unknown) => slice.getParts?.(value) ?? {};
  const getSecrets = (value: unknown) => slice.getSecrets?.(value) ?? {};
  let writtenText = slice.isAtomic
    ? toEntry(toStorageKey(key), slice.serialize(written)).text
    : undefined;
  let writtenParts = getParts(written);
  let writtenSecrets = getSecrets(written);

  const toPlainPart = (part: unknown, name: string) =>
    slice.serializePart ? slice.serializePart(part as never, name) : part;

  function findChanges(sliceEntry: Entry, parts: Record<string, unknown>): Entry[] {
    const removed = Object.keys(writtenParts).filter((name) => !(name in parts));
    const changed = Object.entries(parts).filter(
      ([name, part]) => part !== undefined && part !== writtenParts[name],
    );
    return [
      ...(sliceEntry.text === writtenText ? [] : [sliceEntry]),
      ...removed.map((name) => ({ key: toStorageKey(key, name), text: null, numbers: {} })),
      ...changed.map(([name, part]) => toEntry(toStorageKey(key, name), toPlainPart(part, name))),
    ];
  }

  /**
   * Writes all secrets or none, because those that another browser tab has stored may belong to
   * another member.
   */
  async function writeSecrets(next: Record<string, string>) {
    if (shallowEqual(next, writtenSecrets)) return;
    for (const [name, value] of Object.entries(next)) {
      if (value) await secrets.setSecret(toSecretKey(key, name), value);
      else await secrets.removeSecret(toSecretKey(key, name));
    }
    writtenSecrets = next;
  }

  const isStoredInOneEntry = async ({ key: ownKey, text }: Entry): Promise<boolean> =>
    !containsRecords(text) && containsRecords(await storage.getItem(ownKey));

  return async (value: unknown): Promise<boolean> => {
    if (value === written) return true;
    try {
      const sliceEntry = toEntry(toStorageKey(key), slice.serialize(value));
      if (writtenText === undefined && (await isStoredInOneEntry(sliceEntry))) writtenParts = {};
      const parts = getParts(value);
      const secretTexts = getSecrets(value);
      const hasChanged = () =>
        (slice.isAtomic && sliceEntry.text !== writtenText) ||
        !shallowEqual(parts, writtenParts) ||
        !shallowEqual(secretTexts, writtenSecrets);
      const belongsToOneMember = slice.isAtomic || Object.values(secretTexts).some(Boolean);
      // Another browser tab may have stored another member's data meanwhile. So write everything
      // again: data of two members must never mix.
      if (CAN_HAVE_OTHER_TABS && belongsToOneMember && hasChanged()) {
        writtenText = undefined;
        const names = await listStoredParts(key);
        writtenParts = Object.fromEntries(names.map((name) => [name, undefined]));
        writtenSecrets = {};
      }
      await Promise.all([writeEntries(findChanges(sliceEntry, parts)), writeSecrets(secretTexts)]);
      written = value;
      writtenText = sliceEntry.text;
      writtenParts = parts;
      return true;
    } catch (error) {
      // The slice still counts as changed, so the next change writes it again.
      console.warn(`The slice "${key}" was not stored.`, error);
      return false;
    }
  };
}

/**
 * Writes all changes of the store to the device until the app ends. Changes that follow each other
 * quickly are written together. When the app leaves the screen, they are written at once. `written`
 * is the state that the device already has.
 */
export function persistStore(store: PersistableStore, written = store.getState()): Persistor {
  const writers = new Map<PersistedKey, ReturnType<typeof createSliceWriter>>();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let writing = Promise.resolve<readonly PersistedKey[]>([]);

  const writeSlices = async (keys: readonly PersistedKey[]) => {
    const current = store.getState();
    const results = await Promise.all(
      keys.map((key) => {
        if (!writers.has(key)) writers.set(key, createSliceWriter(key, written[key]));
        return writers.get(key)!(current[key]);
      }),
    );
    return keys.filter((_key, index) => !results[index]);
  };
  const writeAll = async () => {
    const unwritten = await writeSlices(persistedKeys);
    const unwrittenTravel = TRAVEL_KEYS.filter((key) => unwritten.includes(key));
    if (unwrittenTravel.length === 0 || !(await freeStorage())) return unwritten;
    const stillUnwritten = await writeSlices(unwrittenTravel);
    return unwritten.filter(
      (key) => !unwrittenTravel.includes(key) || stillUnwritten.includes(key),
    );
  };
  const flush = () => {
    clearTimeout(timer);
    timer = undefined;
    writing = writing.then(writeAll);
    return writing;
  };
  const purgeSessionData: StoreWriter['purgeSessionData'] = (reason) => {
    const keys = keysToClear[reason].filter(isPersisted);
    writing = writing.then(async () => {
      try {
        await purgeStoredSlices(keys);
        const initialState = rootReducer(undefined, { type: '' });
        for (const key of keys) writers.set(key, createSliceWriter(key, initialState[key]));
      } catch (error) {
        recordNonFatalError('Stored slices were not removed', error);
      }
      return [];
    });
    return flush();
  };

  store.subscribe(() => {
    timer ??= setTimeout(flush, DEBOUNCE_MS);
  });
  AppState.addEventListener('change', (status) => {
    if (status === 'active') return;
    flushPendingEdits();
    void flush();
  });
  setStoreWriter({ flush, purgeSessionData });
  return { flush };
}

/** Stores nothing in this run. Each flush reports that no slice was written. */
export const disablePersistence = (): void => {
  const flush = async () => persistedKeys;
  setStoreWriter({ flush, purgeSessionData: flush });
};
