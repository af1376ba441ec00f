/*
 * Keeps the entries in one table of the browser's database. Each call is a single transaction, so
 * the changes of one setMany are stored together or not at all.
 */
import { runInTable } from './database.web';
import type { KeyValueStorage } from './KeyValueStorage';

/**
 * A missing key gives undefined, which becomes null here.
 */
const textOrNull = (value: unknown): string | null => (typeof value === 'string' ? value : null);

export const storage: KeyValueStorage = {
  getItem: async (key) =>
    textOrNull(await runInTable<unknown>('entries', 'readonly', (entries) => entries.get(key))),

  getMany: async (keys) => {
    const values: Record<string, string | null> = {};
    // The promise resolves when the transaction is complete, and by then each request has filled
    // in its value.
    await runInTable('entries', 'readonly', (entries) => {
      for (const key of keys) {
        const request = entries.get(key);
        request.onsuccess = () => (values[key] = textOrNull(request.result));
      }
    });
    return values;
  },

  getAllKeys: async () =>
    ((await runInTable('entries', 'readonly', (entries) => entries.getAllKeys())) ?? []).map(
      String,
    ),

  setItem: (key, value) => storage.setMany({ [key]: value }),

  setMany: async (changes) => {
    await runInTable('entries', 'readwrite', (entries) => {
      for (const [key, value] of Object.entries(changes)) {
        if (value === null) entries.delete(key);
        else entries.put(value, key);
      }
    });
  },

  removeItem: (key) => storage.setMany({ [key]: null }),

  // Values of any length stay in the table, so there are no files.
  removeOrphanedFiles: async () => undefined,
};
