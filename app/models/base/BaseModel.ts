type Json = string | number | boolean | null | Json[] | { [name: string]: Json };
export type JsonObject = { [name: string]: Json };

type ApiValue = string | number | boolean | null | Json[] | BaseModel;

/**
 * A record of an API response. It wraps the JSON and reads its fields by dotted paths. The caller
 * of `get` states the type that the API promises for the field.
 */
export class BaseModel {
  readonly _data: unknown;

  indexId?: number;

  constructor(data: unknown) {
    this._data = data;
  }

  /**
   * Returns a nested object as a `BaseModel`, a list as plain data, and undefined for a missing
   * field.
   */
  get<T = ApiValue>(path: string): T | undefined {
    let value: unknown = this._data;
    for (const name of path.includes('.') ? path.split('.') : [path]) {
      if (!isObject(value) || !Object.hasOwn(value, name)) return undefined;
      value = value[name];
    }
    const wrapped = isObject(value) && !Array.isArray(value) ? new BaseModel(value) : value;
    return wrapped as T;
  }

  record(path: string): BaseModel | undefined {
    const value = this.get<unknown>(path);
    return value instanceof BaseModel ? value : undefined;
  }

  requireRecord(path: string): BaseModel {
    const value = this.record(path);
    if (!value) throw new TypeError(`The response has no record "${path}"`);
    return value;
  }

  /** Returns an empty record for a missing one, whose fields and lists are all optional. */
  recordOrEmpty(path: string): BaseModel {
    return this.record(path) ?? new BaseModel({});
  }

  collection(): BaseModel[] {
    if (!isObject(this._data) || !Array.isArray(this._data._collection)) return [];
    return this._data._collection.map((element: unknown) => new BaseModel(element));
  }

  items(path: string): BaseModel[] {
    return this.recordOrEmpty(path).collection();
  }

  className(): string | undefined {
    return this.get<string>('_meta.class');
  }

  toRavlinJson<T = JsonObject>(): T {
    return this._data as T;
  }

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
