import { type RefObject, useEffect } from 'react';
import type { Focusable } from './text/AccessibleTextInput';

/**
 * Part of a list in the order in which the fields first appeared. `ref` is null while the field is
 * not rendered.
 */
export interface FieldReference {
  ref: Focusable | null;
  name: string;
}

export const focusNextField = (references: readonly FieldReference[], name: string): void => {
  const position = references.findIndex((reference) => reference.name === name);
  references
    .slice(position + 1)
    .find(({ ref }) => ref)
    ?.ref?.focus();
};

export const useFieldReference = (
  references: FieldReference[] | null | undefined,
  name: string,
  field: RefObject<Focusable | null>,
): void => {
  useEffect(() => {
    if (!references || !name) {
      return undefined;
    }
    let entry = references.find((reference) => reference.name === name);
    if (!entry) {
      entry = { ref: null, name };
      references.push(entry);
    }
    const registered = entry;
    registered.ref = { focus: () => field.current?.focus() };
    return () => {
      registered.ref = null;
    };
  }, [references, name, field]);
};
