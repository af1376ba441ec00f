import AsyncStorage from '@react-native-async-storage/async-storage';
import { Directory, File, Paths } from 'expo-file-system';

import type { KeyValueStorage } from './KeyValueStorage';

/** Android reads back at most 2 MB of an entry, so long texts lie in files and the entry names its file. */
const LONGEST_ENTRY = 250_000;
const FILE_MARK = 'norvane-file:';

const folder = () => new Directory(Paths.document, 'storage');

const writeFile = (value: string): string => {
  if (!folder().exists) folder().create({ intermediates: true });
  const name = `${Date.now().toString(36)}-${Math.random().toString(36).slice(2)}`;
  new File(folder(), name).write(value);
  return FILE_MARK + name;
};

const fileOf = (entry: string | null | undefined): File | undefined =>
  entry?.startsWith(FILE_MARK) ? new File(folder(), entry.slice(FILE_MARK.length)) : undefined;

const readEntry = async (entry: string | null | undefined): Promise<string | null> => {
  const file = fileOf(entry);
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

  // The new file is written first and the old one deleted last: a stop in between loses nothing.
  setMany: async (changes) => {
    const keys = Object.keys(changes);
    const oldEntries = await AsyncStorage.multiGet(keys);
    const written: [string, string][] = [];
    const removed: string[] = [];
    for (const [key, value] of Object.entries(changes)) {
      if (value === null) removed.push(key);
      else written.push([key, value.length > LONGEST_ENTRY ? writeFile(value) : value]);
    }
    if (written.length) await AsyncStorage.multiSet(written);
    if (removed.length) await AsyncStorage.multiRemove(removed);
    for (const [, entry] of oldEntries) {
      const file = fileOf(entry);
      if (file?.exists) file.delete();
    }
  },

  removeItem: (key) => storage.setMany({ [key]: null }),
};
