import TranslateManager from '#/config/TranslateManager';
import { type FormValues, setAtPath } from '#/models/forms/valuePath';
import type { FieldError, FieldValidator } from './fieldValidator';

export interface SchemaError {
  path: string;
  message: () => string;
}

export type SchemaTest = (value: unknown, parent: FormValues) => true | SchemaError;

export interface FormSchema {
  [field: string]: SchemaTest | FormSchema;
}

const asRecord = (value: unknown): FormValues =>
  typeof value === 'object' && value !== null ? { ...value } : {};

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

/** Returns the texts, nested like the values. Each path keeps its first error. */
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

export const toSchemaTest =
  (validate: FieldValidator) =>
  (path: string): SchemaTest =>
  (value, parent) => {
    const error = validate(value, parent);
    return error ? createSchemaError(path, error) : true;
  };
