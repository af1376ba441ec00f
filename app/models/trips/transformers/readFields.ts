import { BaseModel, type JsonObject } from '#/models/base/BaseModel';

/** The names of all fields. Without one of them it does not compile, or its value would never reach a screen. */
export const getFieldNames = <Fields extends object>(fields: { [Name in keyof Fields]-?: true }) =>
  Object.keys(fields) as (keyof Fields & string)[];

/**
 * Reads the fields that keep their names and values, each as plain data. A missing field stays out. The caller
 * names the type that the airline promises.
 */
export function readFields<Fields extends object>(
  record: BaseModel,
  names: readonly (keyof Fields & string)[],
): Partial<Fields> {
  const fields: Partial<Fields> = {};
  for (const name of names) {
    const value = record.get<unknown>(name);
    if (value !== undefined) {
      fields[name] = (
        value instanceof BaseModel ? value.toRavlinJson() : value
      ) as Fields[typeof name];
    }
  }
  return fields;
}

/** The fields that the app does not know. It sends them back as they came. */
export const readUnknownFields = (record: BaseModel, known: readonly string[]): JsonObject =>
  Object.fromEntries(
    Object.entries(record.toRavlinJson()).filter(
      ([name]) => name !== '_meta' && !known.includes(name),
    ),
  );
