import AsyncStorage from '@react-native-async-storage/async-storage';
import { Directory, File, Paths } from 'expo-file-system';

import type { KeyValueStorage } from './KeyValueStorage';

/** Android's store takes 6 MB in all, so what is longer lies in a file and the entry names it. */
const MAX_ENTRY_LENGTH = 10_000;
const FILE_MARK = 'norvane-file:';

const folder = () => new Directory(Paths.document, 'storage');

const START = Date.now();

const createFile = (): File => {
  if (!folder().exists) folder().create({ intermediates: true });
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
  entry?.startsWith(FILE_MARK) ? new File(folder(), entry.slice(FILE_MARK.length)) : undefined;

const deleteFiles = (files: readonly File[]): void => {
  for (const file of files) if (file.exists) file.delete();
};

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

  // New files are written first and old ones deleted last: a stop in between loses nothing.
  setMany: async (changes) => {
    const keys = Object.keys(changes);
    const oldFiles = (await AsyncStorage.multiGet(keys)).flatMap(
      ([, entry]) => getEntryFile(entry) ?? [],
    );
    const newFiles: File[] = [];
    const toEntry = (value: string): string => {
      if (value.length <= MAX_ENTRY_LENGTH) return value;
      const file = createFile();
      newFiles.push(file);
      file.write(value);
      return FILE_MARK + file.name;
    };
    try {
      const written = Object.entries(changes).flatMap(([key, value]): [string, string][] =>
        value === null ? [] : [[key, toEntry(value)]],
      );
      if (written.length) await AsyncStorage.multiSet(written);
    } catch (error) {
      // On a full device they would take the room that the next attempt needs.
      deleteFiles(newFiles);
      throw error;
    }
    const removed = keys.filter((key) => changes[key] === null);
    if (removed.length) await AsyncStorage.multiRemove(removed);
    deleteFiles(oldFiles);
  },

  removeItem: (key) => storage.setMany({ [key]: null }),

  // The app may have ended between a file and its entry.
  removeOrphanedFiles: async () => {
    const former = listFiles().filter(({ name }) => getCreationTime(name) < START);
    if (former.length === 0) return;
    const entries = await AsyncStorage.multiGet(await AsyncStorage.getAllKeys());
    const named = new Set(entries.map(([, entry]) => getEntryFile(entry)?.name));
    deleteFiles(former.filter(({ name }) => !named.has(name)));
  },
};
