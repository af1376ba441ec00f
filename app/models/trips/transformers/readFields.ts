/*
 * Copies fields of a record into plain objects. Called with the same names, readFields takes the
 * named fields and readUnknownFields the rest, so no field ends up in both.
 */
import { BaseModel, type JsonObject } from '#/models/base/BaseModel';

/** Requires all fields of the type: if one is missing, the code does not compile. */
export const getFieldNames = <Fields extends object>(fields: { [Name in keyof Fields]-?: true }) =>
  Object.keys(fields) as (keyof Fields & string)[];

export function readFields<Fields extends object>(
  record: BaseModel,
  names: readonly (keyof Fields & string)[],
): Partial<Fields> {
  const fields: Partial<Fields> = {};
  for (const name of names) {
    const value = record.get<unknown>(name);
    // An undefined value leaves no key in the result, but null is copied.
    if (value !== undefined) {
      // Nested records are stored as plain JSON.
      fields[name] = (
        value instanceof BaseModel ? value.toRavlinJson() : value
      ) as Fields[typeof name];
    }
  }
  return fields;
}

export const readUnknownFields = (record: BaseModel, known: readonly string[]): JsonObject =>
  Object.fromEntries(
    Object.entries(record.toRavlinJson()).filter(
      ([name]) => name !== '_meta' && !known.includes(name),
    ),
  );
