import type { BaseModel } from '#/models/base/BaseModel';
import { readValidRecords } from '#/models/base/readValidRecords';

/** Items of a plain list get the keys 1, 2, 3 and so on. Items that can't be read are left out. */
export function readKeyedCollection<Item>(
  collection: BaseModel,
  readItem: (item: BaseModel) => Item,
): Record<string, Item> {
  const keyed = collection.record('_collection') ?? collection;
  const records = Array.isArray(collection.get('_collection'))
    ? collection.collection().map((item, index) => [String(index + 1), item] as const)
    : Object.keys(keyed.toRavlinJson())
        .filter((key) => !key.startsWith('_'))
        .map((key) => [key, keyed.record(key)] as const);
  return Object.fromEntries(
    records.flatMap(([key, record]) =>
      readValidRecords(record && [record], readItem).map((item) => [key, item]),
    ),
  );
}
