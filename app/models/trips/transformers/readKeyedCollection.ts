import type { BaseModel } from '#/models/base/BaseModel';

/** Items of a plain list get the keys 1, 2, 3 and so on. */
export function readKeyedCollection<Item>(
  collection: BaseModel,
  readItem: (item: BaseModel) => Item,
): Record<string, Item> {
  if (Array.isArray(collection.get('_collection'))) {
    return Object.fromEntries(
      collection.collection().map((item, index) => [index + 1, readItem(item)]),
    );
  }

  const keyed = collection.record('_collection') ?? collection;
  return Object.fromEntries(
    Object.keys(keyed.toRavlinJson())
      .filter((key) => !key.startsWith('_'))
      .map((key) => [key, readItem(keyed.requireRecord(key))]),
  );
}
