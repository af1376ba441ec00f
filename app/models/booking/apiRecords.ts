import { isCollection, List } from 'immutable';

import { BaseModel } from '../base/BaseModel';

/**
 * Reads an API record. Returns null for any other value. In the model, a missing field is null and
 * a missing list is empty.
 */
type ReadRecord<Model> = <Value>(record: Value) => Value extends BaseModel ? Model : Model | null;

interface Reader<Model> {
  fromAPIModel: ReadRecord<Model>;
}
interface Writer<Model, Body = object> {
  toAPIModel: (model: Model) => Body;
}

export const createReader = <Model>(read: (record: BaseModel) => Model): ReadRecord<Model> =>
  ((record: unknown) => (record instanceof BaseModel ? read(record) : null)) as ReadRecord<Model>;

export const getFromApiModel = <Value>(record: BaseModel, path: string): Value | null =>
  record.get<Value>(path) ?? null;

export const getFieldNames = <Fields extends object>(fields: Fields): (keyof Fields & string)[] =>
  Object.keys(fields) as (keyof Fields & string)[];

/**
 * Copies fields that need no conversion. Converts the record to plain data only once, because a
 * search response has thousands of fields.
 */
export const readFields = <Fields extends object>(
  record: BaseModel,
  names: readonly (keyof Fields & string)[],
): Fields => {
  const data = record.toRavlinJson<Record<string, unknown>>();
  const fields: Record<string, unknown> = {};
  for (const name of names) fields[name] = Object.hasOwn(data, name) ? (data[name] ?? null) : null;
  return fields as Fields;
};

export const getTransformedFromApiModel = <Model>(
  record: BaseModel,
  path: string,
  transformer: Reader<Model>,
): Model | null => {
  const value = getFromApiModel<unknown>(record, path);
  return value ? transformer.fromAPIModel(value) : null;
};

export const getTransformedCollectionFromApiModel = <Model>(
  record: BaseModel,
  transformer: Reader<Model>,
): Model[] => record.collection().map((item) => transformer.fromAPIModel(item));

export const getTransformedImmutableCollectionFromApiModel = <Model>(
  record: BaseModel,
  transformer: Reader<Model>,
): List<Model> => List(getTransformedCollectionFromApiModel(record, transformer));

/**
 * Sets the `indexId` of each item, from 0, before the transformer reads it. Items without a model
 * are not counted.
 */
export const getTransformedImmutableCollectionWithIndexIdFromApiModel = <Model>(
  record: BaseModel,
  transformer: Reader<Model>,
): List<Model> => {
  let indexId = 0;
  const readNumbered = createReader((item) => {
    item.indexId = indexId;
    const model = transformer.fromAPIModel(item);
    if (model !== null && model !== undefined) indexId += 1;
    return model;
  });
  return getTransformedImmutableCollectionFromApiModel(record, { fromAPIModel: readNumbered });
};

export const getTransformedArrayFromApiModel = <Element, Model>(
  record: BaseModel,
  path: string,
  transformer: { fromAPIModel: (element: Element) => Model },
): Model[] => {
  const list = record.get<unknown>(path);
  return Array.isArray(list)
    ? list.map((element: Element) => transformer.fromAPIModel(element))
    : [];
};

export const getToApiModel = (model: object, name: string): unknown =>
  (model as Record<string, unknown>)[name] ?? null;

export const writeFields = (model: object, names: readonly string[]): Record<string, unknown> =>
  Object.fromEntries(names.map((name) => [name, getToApiModel(model, name)]));

export const getTransformedToApiModel = <Model, Body>(
  value: Model | null | undefined,
  transformer: Writer<Model, Body>,
): Body | null => (value ? transformer.toAPIModel(value) : null);

export const getTransformedCollectionToApiModel = <Model, Body>(
  list: unknown,
  transformer: Writer<Model, Body>,
): Body[] => (Array.isArray(list) ? list.map((item: Model) => transformer.toAPIModel(item)) : []);

export const getTransformedImmutableCollectionToApiModel = <Model, Body>(
  list: unknown,
  transformer: Writer<Model, Body>,
): Body[] =>
  isCollection(list) ? getTransformedCollectionToApiModel([...list.valueSeq()], transformer) : [];
