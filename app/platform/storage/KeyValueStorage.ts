/**
 * Stores texts by key, with null for a missing entry. Only an implementation that keeps values in
 * files has orphans to remove.
 */
export interface KeyValueStorage {
  getItem(key: string): Promise<string | null>;
  getMany(keys: readonly string[]): Promise<Record<string, string | null>>;
  getAllKeys(): Promise<string[]>;
  setItem(key: string, value: string): Promise<void>;
  /** An entry with null is removed. */
  setMany(entries: Readonly<Record<string, string | null>>): Promise<void>;
  removeItem(key: string): Promise<void>;
  removeOrphanedFiles(): Promise<void>;
}
