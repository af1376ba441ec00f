import { type RefObject, useEffect } from 'react';
import type { Focusable } from './text/AccessibleTextInput';

/** A field of a form in the order in which the fields first showed; without `ref` while it is away. */
export interface FieldReference {
  ref: Focusable | null;
  name: string;
}

/** Focuses the field after the one with this name; the first field for a name that the list lacks. */
export const focusNextField = (references: readonly FieldReference[], name: string): void => {
  const position = references.findIndex((reference) => reference.name === name);
  references
    .slice(position + 1)
    .find(({ ref }) => ref)
    ?.ref?.focus();
};

/** Keeps a field in its form's list, so that the keyboard's "next" leads from field to field. */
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
    const own = entry;
    own.ref = { focus: () => field.current?.focus() };
    return () => {
      own.ref = null;
    };
  }, [references, name, field]);
};
