/** Texts kept on the device by key. Every operation rejects when the device refuses. */
export interface KeyValueStorage {
  getItem(key: string): Promise<string | null>;
  getMany(keys: readonly string[]): Promise<Record<string, string | null>>;
  getAllKeys(): Promise<string[]>;
  setItem(key: string, value: string): Promise<void>;
  /** Writes all entries in one go; an entry with null is removed. */
  setMany(entries: Readonly<Record<string, string | null>>): Promise<void>;
  removeItem(key: string): Promise<void>;
  /** Removes what an earlier run has left half written. */
  removeOrphanedFiles(): Promise<void>;
}
