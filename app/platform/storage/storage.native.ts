/*
 * Keeps short texts directly in AsyncStorage, and longer ones in files whose names the entries
 * hold. Changes to entries all go through setMany, which replaces the files along with them, while
 * reads follow an entry to its file. Files left behind by an interrupted write are deleted by
 * removeOrphanedFiles.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { Directory, File, Paths } from 'expo-file-system';

import type { KeyValueStorage } from './KeyValueStorage';

/**
 * Android's storage holds 6 MB in total. Longer values are stored in files, and the entry contains
 * the file's name.
 */
const MAX_ENTRY_LENGTH = 10_000;
/**
 * Tells a file name from a plain text. With another prefix, entries already stored would be read
 * as texts.
 */
const FILE_PREFIX = 'norvane-file:';

const folder = () => new Directory(Paths.document, 'storage');

/**
 * Separates files of earlier runs from those of this one, which may belong to a write whose entry
 * is not stored yet.
 */
const STARTED_AT = Date.now();

const createFile = (): File => {
  if (!folder().exists) folder().create({ intermediates: true });
  // The creation time comes first, in base 36, and the dash ends it for getCreationTime. The
  // random part tells apart files made in the same millisecond.
  return new File(folder(), `${Date.now().toString(36)}-${Math.random().toString(36).slice(2)}`);
};

const getCreationTime = (name: string): number => Number.parseInt(name, 36);

const listFiles = (): File[] =>
  folder().exists
    ? folder()
        .list()
        .filter((item) => item instanceof File)
    : [];

const getEntryFile = (entry: string | null | undefined): File | undefined =>
  entry?.startsWith(FILE_PREFIX) ? new File(folder(), entry.slice(FILE_PREFIX.length)) : undefined;

const deleteFiles = (files: readonly File[]): void => {
  for (const file of files) if (file.exists) file.delete();
};

/**
 * An entry whose file is gone reads as null, like a missing entry.
 */
const readEntry = async (entry: string | null | undefined): Promise<string | null> => {
  const file = getEntryFile(entry);
  if (!file) return entry ?? null;
  return file.exists ? file.text() : null;
};

export const storage: KeyValueStorage = {
  getItem: async (key) => readEntry(await AsyncStorage.getItem(key)),

  getMany: async (keys) => {
    const entries = await AsyncStorage.multiGet([...keys]);
    return Object.fromEntries(
      await Promise.all(entries.map(async ([key, entry]) => [key, await readEntry(entry)])),
    );
  },

  getAllKeys: async () => [...(await AsyncStorage.getAllKeys())],

  setItem: (key, value) => storage.setMany({ [key]: value }),

  // New files are written first and old ones deleted last, so that an interruption loses nothing.
  setMany: async (changes) => {
    const keys = Object.keys(changes);
    // Read before the new entries are written, because those no longer name the old files.
    const oldFiles = (await AsyncStorage.multiGet(keys)).flatMap(
      ([, entry]) => getEntryFile(entry) ?? [],
    );
    const newFiles: File[] = [];
    const toEntry = (value: string): string => {
      // A text of 10,000 UTF-16 units stays in the entry, and one of 10,001 goes to a file.
      if (value.length <= MAX_ENTRY_LENGTH) return value;
      const file = createFile();
      newFiles.push(file);
      file.write(value);
      return FILE_PREFIX + file.name;
    };
    try {
      const written = Object.entries(changes).flatMap(([key, value]): [string, string][] =>
        value === null ? [] : [[key, toEntry(value)]],
      );
      if (written.length) await AsyncStorage.multiSet(written);
    } catch (error) {
      deleteFiles(newFiles);
      throw error;
    }
    const removed = keys.filter((key) => changes[key] === null);
    if (removed.length) await AsyncStorage.multiRemove(removed);
    deleteFiles(oldFiles);
  },

  removeItem: (key) => storage.setMany({ [key]: null }),

  // The app may have been closed after it wrote a file, and before it wrote the entry.
  removeOrphanedFiles: async () => {
    const previousFiles = listFiles().filter(({ name }) => getCreationTime(name) < STARTED_AT);
    if (previousFiles.length === 0) return;
    const entries = await AsyncStorage.multiGet(await AsyncStorage.getAllKeys());
    // Plain texts add undefined to the set, which matches no file.
    const usedNames = new Set(entries.map(([, entry]) => getEntryFile(entry)?.name));
    deleteFiles(previousFiles.filter(({ name }) => !usedNames.has(name)));
  },
};
