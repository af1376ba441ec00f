import { AppState } from 'react-native';

import { flushPendingEdits } from '#/platform/pending-edits';
import { secrets } from '#/platform/secrets';
import { storage } from '#/platform/storage';
import type { RootState } from '#/reducers/rootReducer';

import { fromKey, toKey, toSecretKey } from './PersistedSlice';
import { getPersistedSlice, type PersistedKey, persistedKeys } from './persistedSlices';
import { toStoredText } from './withoutSecrets';

const DEBOUNCE_IN_MILLISECONDS = 100;

interface PersistableStore {
  getState(): RootState;
  subscribe(listener: () => void): () => void;
}

export interface Persistor {
  /** Writes now what has changed, instead of a moment later. */
  flush(): Promise<void>;
}

/**
 * Removes the stored copies of these slices, with their parts and secrets. Without a list everything
 * goes, also what another version of the app has left.
 */
export async function purgeStoredSlices(slices?: readonly PersistedKey[]): Promise<void> {
  const isOfSlices = (key: string) => {
    const stored = fromKey(key);
    return !!stored && (!slices || slices.some((slice) => slice === stored.slice));
  };
  const keys = (await storage.getAllKeys()).filter(isOfSlices);
  await storage.setMany(Object.fromEntries(keys.map((key) => [key, null])));
  for (const slice of slices ?? persistedKeys) {
    for (const name of getPersistedSlice(slice).secretNames ?? []) {
      await secrets.removeSecret(toSecretKey(slice, name));
    }
  }
}

/** Writes one slice, and of it only what is new. `written` is the value that needs no writing. */
function createSliceWriter(key: PersistedKey, written: unknown) {
  const slice = getPersistedSlice(key);
  const getParts = (value: unknown) => slice.getParts?.(value) ?? {};
  const getSecrets = (value: unknown) => slice.getSecrets?.(value) ?? {};
  let writtenText: string | undefined;
  let writtenParts = getParts(written);
  let writtenSecrets = getSecrets(written);

  const toPartText = (part: unknown, name: string) =>
    toStoredText(slice.serializePart ? slice.serializePart(part as never, name) : part);

  function findChanges(text: string, parts: Record<string, unknown>) {
    const changes: Record<string, string | null> = {};
    if (text !== writtenText) changes[toKey(key)] = text;
    for (const name of Object.keys(writtenParts)) {
      if (!(name in parts)) changes[toKey(key, name)] = null;
    }
    for (const [name, part] of Object.entries(parts)) {
      if (part !== writtenParts[name]) changes[toKey(key, name)] = toPartText(part, name);
    }
    return changes;
  }

  async function writeSecrets(next: Record<string, string>) {
    for (const [name, value] of Object.entries(next)) {
      if (value === writtenSecrets[name]) continue;
      if (value) await secrets.setSecret(toSecretKey(key, name), value);
      else await secrets.removeSecret(toSecretKey(key, name));
    }
    writtenSecrets = next;
  }

  return async (value: unknown): Promise<void> => {
    if (value === written) return;
    try {
      const text = toStoredText(slice.serialize(value));
      const parts = getParts(value);
      const changes = findChanges(text, parts);
      await Promise.all([
        Object.keys(changes).length > 0 && storage.setMany(changes),
        writeSecrets(getSecrets(value)),
      ]);
      written = value;
      writtenText = text;
      writtenParts = parts;
    } catch (error) {
      // The slice stays marked as changed, so the next change tries again.
      console.warn(`The slice "${key}" was not stored.`, error);
    }
  };
}

/**
 * Keeps the stored slices up to date for as long as the store lives. A burst of changes is written
 * once, a moment later; when the app leaves the screen, at once.
 */
export function startPersisting(store: PersistableStore): Persistor {
  const state = store.getState();
  let writers: { key: PersistedKey; write: ReturnType<typeof createSliceWriter> }[] | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let writing = Promise.resolve();

  const writeAll = async () => {
    writers ??= persistedKeys.map((key) => ({ key, write: createSliceWriter(key, state[key]) }));
    const current = store.getState();
    await Promise.all(writers.map(({ key, write }) => write(current[key])));
  };
  const flush = () => {
    clearTimeout(timer);
    timer = undefined;
    writing = writing.then(writeAll);
    return writing;
  };

  store.subscribe(() => {
    timer ??= setTimeout(flush, DEBOUNCE_IN_MILLISECONDS);
  });
  AppState.addEventListener('change', (status) => {
    if (status === 'active') return;
    flushPendingEdits();
    void flush();
  });
  return { flush };
}
