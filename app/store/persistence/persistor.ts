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

interface PersistableStore {
  getState(): RootState;
  subscribe(listener: () => void): () => void;
}

interface Persistor {
  /** Writes now what has changed, instead of a moment later. Answers the slices that could not be written. */
  flush(): Promise<readonly PersistedKey[]>;
}

/**
 * Removes the stored copies of these slices, with their parts and secrets. Without a list everything
 * goes, also what another version of the app has left.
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

/** The names of all parts that the device has of a slice by now. */
export const listStoredParts = async (key: PersistedKey): Promise<string[]> => {
  const stored = (await storage.getAllKeys()).map(parseStorageKey);
  return stored.flatMap((entry) => (entry?.slice === key ? (entry.part ?? []) : []));
};

/** What is written under one key: a text without the numbers of papers, and those. No text removes the entry. */
interface Entry {
  key: string;
  text: string | null;
  numbers: ReturnType<typeof createNumberCollector>['numbers'];
}

function toEntry(key: string, value: unknown): Entry {
  const { numbers, hide } = createNumberCollector(key);
  return { key, text: serializeWithoutSecrets(value, hide), numbers };
}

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
 * Writes one slice, and of it only what is new, and answers whether the device holds it then. `written` is the value
 * that needs no writing.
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

  function findChanges(own: Entry, parts: Record<string, unknown>): Entry[] {
    const removed = Object.keys(writtenParts).filter((name) => !(name in parts));
    const changed = Object.entries(parts).filter(
      ([name, part]) => part !== undefined && part !== writtenParts[name],
    );
    return [
      ...(own.text === writtenText ? [] : [own]),
      ...removed.map((name) => ({ key: toStorageKey(key, name), text: null, numbers: {} })),
      ...changed.map(([name, part]) => toEntry(toStorageKey(key, name), toPlainPart(part, name))),
    ];
  }

  /** All of them or none: what another tab of the browser has kept belongs to somebody else. */
  async function writeSecrets(next: Record<string, string>) {
    if (shallowEqual(next, writtenSecrets)) return;
    for (const [name, value] of Object.entries(next)) {
      if (value) await secrets.setSecret(toSecretKey(key, name), value);
      else await secrets.removeSecret(toSecretKey(key, name));
    }
    writtenSecrets = next;
  }

  /** Whether a former version has kept in the slice's own entry what lies in parts by now. */
  const isKeptWhole = async ({ key: ownKey, text }: Entry): Promise<boolean> =>
    text === '{}' && ((await storage.getItem(ownKey)) ?? text) !== text;

  return async (value: unknown): Promise<boolean> => {
    if (value === written) return true;
    try {
      const own = toEntry(toStorageKey(key), slice.serialize(value));
      if (writtenText === undefined && (await isKeptWhole(own))) writtenParts = {};
      const parts = getParts(value);
      const secretTexts = getSecrets(value);
      const hasChanged = () =>
        (slice.isAtomic && own.text !== writtenText) ||
        !shallowEqual(parts, writtenParts) ||
        !shallowEqual(secretTexts, writtenSecrets);
      const isOfOne = slice.isAtomic || Object.values(secretTexts).some(Boolean);
      // Another tab may have kept somebody else meanwhile. Beside a member's secrets all else has to be theirs, too.
      if (CAN_HAVE_OTHER_TABS && isOfOne && hasChanged()) {
        writtenText = undefined;
        const names = await listStoredParts(key);
        writtenParts = Object.fromEntries(names.map((name) => [name, undefined]));
        writtenSecrets = {};
      }
      await Promise.all([writeEntries(findChanges(own, parts)), writeSecrets(secretTexts)]);
      written = value;
      writtenText = own.text;
      writtenParts = parts;
      return true;
    } catch (error) {
      // The slice stays marked as changed, so the next change tries again.
      console.warn(`The slice "${key}" was not stored.`, error);
      return false;
    }
  };
}

/**
 * Keeps the stored slices up to date for as long as the store lives. A burst of changes is written
 * once, a moment later; when the app leaves the screen, at once. `written` needs no writing.
 */
export function persistStore(store: PersistableStore, written = store.getState()): Persistor {
  const writers = new Map<PersistedKey, ReturnType<typeof createSliceWriter>>();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let writing = Promise.resolve<readonly PersistedKey[]>([]);

  const writeAll = async () => {
    const current = store.getState();
    const areWritten = await Promise.all(
      persistedKeys.map((key) => {
        if (!writers.has(key)) writers.set(key, createSliceWriter(key, written[key]));
        return writers.get(key)!(current[key]);
      }),
    );
    return persistedKeys.filter((_key, place) => !areWritten[place]);
  };
  const flush = () => {
    clearTimeout(timer);
    timer = undefined;
    writing = writing.then(writeAll);
    return writing;
  };
  const purgeSessionData: StoreWriter['purgeSessionData'] = (end) => {
    const keys = keysToClear[end].filter(isPersisted);
    writing = writing.then(async () => {
      try {
        await purgeStoredSlices(keys);
        const beginning = rootReducer(undefined, { type: '' });
        for (const key of keys) writers.set(key, createSliceWriter(key, beginning[key]));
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

/** Whoever asks in this run hears that the device holds nothing new. */
export const disablePersistence = (): void => {
  const flush = async () => persistedKeys;
  setStoreWriter({ flush, purgeSessionData: flush });
};
