import TranslateManager from '#/config/TranslateManager';
import { type FormValues, setAtPath } from '#/models/forms/valuePath';
import type { FieldError, FieldValidator } from './fieldValidator';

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

export const createSchemaError = (path: string, error: FieldError, data?: string): SchemaError => ({
  path,
  message: () =>
    TranslateManager.getWithValidation(error, data === undefined ? undefined : { data }),
});

/** A schema test that applies a field validator. */
export const toSchemaTest =
  (validate: FieldValidator) =>
  (path: string): SchemaTest =>
  (value, parent) => {
    const error = validate(value, parent);
    return error ? createSchemaError(path, error) : true;
  };
