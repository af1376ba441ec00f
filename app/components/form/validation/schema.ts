import { type FormValues, setAtPath } from '#/models/forms/valuePath';

/** An error of a schema form: where it shows, and its words in the language of the moment. */
export interface SchemaError {
  path: string;
  message: () => string;
}

/** Looks at a value and the record that holds it. */
export type SchemaTest = (value: unknown, parent: FormValues) => true | SchemaError;

/** The tests of a form, nested like its values. */
export interface FormSchema {
  [field: string]: SchemaTest | FormSchema;
}

const asRecord = (value: unknown): FormValues =>
  typeof value === 'object' && value !== null ? { ...value } : {};

/** Runs every test. Each path keeps its first error. */
export const validateSchema = (schema: FormSchema, values: unknown): SchemaError[] => {
  const record = asRecord(values);
  return Object.entries(schema).flatMap(([field, entry]) => {
    if (typeof entry === 'object') {
      return validateSchema(entry, record[field]);
    }
    const result = entry(record[field], record);
    return result === true ? [] : [result];
  });
};

/** The errors as texts, nested like the values. */
export const getErrorTexts = (errors: readonly SchemaError[]): FormValues =>
  errors.reduceRight<FormValues>(
    (texts, { path, message }) => setAtPath(texts, path, message()),
    {},
  );

/** A rule of a form's own: the message shows while the check fails. */
export const rule =
  (
    path: string,
    isValid: (value: unknown, parent: FormValues) => boolean,
    message: () => string,
  ): SchemaTest =>
  (value, parent) =>
    isValid(value, parent) || { path, message };
