type Json = string | number | boolean | null | Json[] | { [name: string]: Json };
export type JsonObject = { [name: string]: Json };

/** What a field of a record can hold: a plain value, a list of plain values or a nested record. */
type ApiValue = string | number | boolean | null | Json[] | BaseModel;

/**
 * A record of the airline's API. It wraps the JSON of an answer and reads it by dotted paths.
 * The caller of `get` names the type that the API promises for the field.
 */
export class BaseModel {
  readonly _data: unknown;

  /** The place of the record in its list, written by those who number a list before reading it. */
  indexId?: number;

  constructor(data: unknown) {
    this._data = data;
  }

  /** A nested object comes back as a record, a list as plain data, a missing field as undefined. */
  get<T = ApiValue>(path: string): T | undefined {
    let value: unknown = this._data;
    for (const name of path.includes('.') ? path.split('.') : [path]) {
      if (!isObject(value) || !Object.hasOwn(value, name)) return undefined;
      value = value[name];
    }
    const wrapped = isObject(value) && !Array.isArray(value) ? new BaseModel(value) : value;
    return wrapped as T;
  }

  /** The nested record at the path, or undefined when there is none. */
  record(path: string): BaseModel | undefined {
    const value = this.get<unknown>(path);
    return value instanceof BaseModel ? value : undefined;
  }

  /** The nested record at the path. An answer without it cannot be read, which the error says. */
  requireRecord(path: string): BaseModel {
    const value = this.record(path);
    if (!value) throw new TypeError(`The answer has no record "${path}"`);
    return value;
  }

  /** The element records of a collection; undefined for any other record. */
  collection(): BaseModel[] | undefined {
    if (!isObject(this._data) || !Array.isArray(this._data._collection)) return undefined;
    return this._data._collection.map((element: unknown) => new BaseModel(element));
  }

  /** The element records of the collection at the path; an empty list when there is none. */
  items(path: string): BaseModel[] {
    return this.record(path)?.collection() ?? [];
  }

  /** The class that the API gives the record, such as "SeatChoice". */
  className(): string | undefined {
    return this.get<string>('_meta.class');
  }

  /** The JSON as it came, `_meta` and `_collection` included. */
  toRavlinJson<T = JsonObject>(): T {
    return this._data as T;
  }

  /** The record's own data as plain JSON: without `_meta`, and a collection as a list. */
  toJson<T = JsonObject>(): T {
    return withoutProtocolFields(this._data) as T;
  }
}

const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

function withoutProtocolFields(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(withoutProtocolFields);
  if (!isObject(value)) return value;
  if (Array.isArray(value._collection)) return value._collection.map(withoutProtocolFields);
  return Object.fromEntries(
    Object.entries(value)
      .filter(([name]) => name !== '_meta')
      .map(([name, inner]) => [name, withoutProtocolFields(inner)]),
  );
}
