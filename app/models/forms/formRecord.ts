/*
 * Creates and updates the state of a form without modifying the record passed in. If an update
 * changes nothing, the same record is returned, so callers can detect changes by comparing
 * references.
 */
import type { FormNotes } from './FormFields';
import { type FormValues, isDeepEqual, setAtPath } from './valuePath';

/**
 * State of one form. `syncErrors` is nested like the values, the keys of `touched` are complete
 * paths.
 */
export interface FormRecord {
  values: FormValues;
  initial: FormValues;
  syncErrors: FormValues;
  touched: Record<string, true>;
  submitFailed: boolean;
  notes?: FormNotes;
}

/**
 * values and initial start as the same object, so changing values in place would also change what
 * isDirty compares with.
 */
export const createFormRecord = (initial: FormValues = {}, notes?: FormNotes): FormRecord => ({
  values: initial,
  initial,
  syncErrors: {},
  touched: {},
  submitFailed: false,
  notes,
});

export const changeField = (form: FormRecord, path: string, value: unknown): FormRecord => {
  const values = setAtPath(form.values, path, value);
  return values === form.values ? form : { ...form, values };
};

export const touchFields = (form: FormRecord, paths: readonly string[]): FormRecord => {
  const untouched = paths.filter((path) => !form.touched[path]);
  if (untouched.length === 0) {
    return form;
  }
  const touched = { ...form.touched };
  untouched.forEach((path) => {
    touched[path] = true;
  });
  return { ...form, touched };
};

export const untouchField = (form: FormRecord, path: string): FormRecord => {
  if (!form.touched[path]) {
    return form;
  }
  const { [path]: _removed, ...touched } = form.touched;
  return { ...form, touched };
};

/**
 * Compares by content, because a validation may build a new but equal object.
 */
export const setErrors = (form: FormRecord, syncErrors: FormValues): FormRecord =>
  isDeepEqual(form.syncErrors, syncErrors) ? form : { ...form, syncErrors };

export const isDirty = (form: FormRecord): boolean => !isDeepEqual(form.values, form.initial);

/**
 * Returns top-level names only, including fields that were added or removed: from {a: 1, b: 2} to
 * {a: 1, c: 3} gives b and c.
 */
export const getChangedFields = ({
  values,
  initial,
}: Pick<FormRecord, 'values' | 'initial'>): string[] =>
  Object.keys({ ...initial, ...values }).filter(
    (name) => !isDeepEqual(values[name], initial[name]),
  );
