import type { BaseModel } from '#/models/base/BaseModel';

/** Reads a collection whose items have keys. Those of a plain list are numbered from 1. */
export function readKeyedCollection<Item>(
  collection: BaseModel,
  readItem: (item: BaseModel) => Item,
): Record<string, Item> {
  const list = collection.collection();
  if (list) return Object.fromEntries(list.map((item, index) => [index + 1, readItem(item)]));

  const keyed = collection.record('_collection') ?? collection;
  return Object.fromEntries(
    Object.keys(keyed.toRavlinJson())
      .filter((key) => !key.startsWith('_') && keyed.get(key) !== null)
      .map((key) => [key, readItem(keyed.requireRecord(key))]),
  );
}
