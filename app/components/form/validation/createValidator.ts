import type { ValidationContext } from '#/models/forms/dateOfBirth';
import type { FieldName } from '#/models/forms/FormFields';
import type { FormValues } from '#/models/forms/valuePath';
import type { FieldError, FieldValidator } from './fieldValidator';

export type FormErrors = Record<string, FieldError>;
type FormValidator = (values: FormValues, context?: ValidationContext) => FormErrors;

export const createValidator =
  (config: Readonly<Partial<Record<FieldName, readonly FieldValidator[]>>>): FormValidator =>
  (values, context) => {
    const errors: FormErrors = {};
    for (const [name, validators = []] of Object.entries(config)) {
      for (const validate of validators) {
        const error = validate(values[name], values, context);
        if (error) {
          errors[name] = error;
          break;
        }
      }
    }
    return errors;
  };
