import { useLayoutEffect, useMemo, useRef, useState } from 'react';
import {
  changeField,
  createFormRecord,
  type FormRecord,
  isDirty,
  touchFields,
  untouchField,
} from '#/models/forms/formRecord';
import { type FormValues, setAtPath } from '#/models/forms/valuePath';
import { usePreventDismiss } from '#/platform/navigation';
import { useStableCallback } from '#/components/page/useStableCallback';
import {
  type FormSchema,
  getErrorTexts,
  type SchemaError,
  validateSchema,
} from '../validation/schema';

interface Options {
  /** Read once. */
  initialValues: FormValues;
  /** Fields that were filled in before. With a list of them, even an empty one, the form is judged from the start. */
  initialTouched?: readonly string[];
  validationSchema: FormSchema | (() => FormSchema);
}

export interface SchemaForm {
  values: FormValues;
  /** Texts, nested like the values. */
  errors: FormValues;
  /** Flags, nested like the values. */
  touched: FormValues;
  isValid: boolean;
  dirty: boolean;
  /** These answer at once; several calls in a row each see the one before. */
  setFieldValue: (path: string, value: unknown, validate?: boolean) => void;
  setFieldTouched: (path: string, isTouched?: boolean, validate?: boolean) => void;
}

/** Until it is judged a form counts as invalid. Nobody reads why. */
const NOT_VALIDATED: SchemaError = { path: 'initial', message: () => 'Initialize invalid form' };

interface State {
  form: FormRecord;
  errors: readonly SchemaError[];
}

/**
 * A form that lives in its component and is judged as a whole by a schema. It is never submitted: whoever shows it
 * reads its values and whether they are valid.
 */
export const useSchemaForm = ({
  initialValues,
  initialTouched,
  validationSchema,
}: Options): SchemaForm => {
  const judge = (values: FormValues) =>
    validateSchema(
      typeof validationSchema === 'function' ? validationSchema() : validationSchema,
      values,
    );
  const [state, setState] = useState<State>(() => ({
    form: touchFields(createFormRecord(initialValues), initialTouched ?? []),
    errors: initialTouched ? judge(initialValues) : [NOT_VALIDATED],
  }));
  const latest = useRef(state);
  useLayoutEffect(() => {
    latest.current = state;
  }, [state]);

  const update = useStableCallback((next: (form: FormRecord) => FormRecord, validate: boolean) => {
    const form = next(latest.current.form);
    latest.current = validate ? { form, errors: judge(form.values) } : { ...latest.current, form };
    setState(latest.current);
  });

  const setters = useMemo(
    () => ({
      setFieldValue: (path: string, value: unknown, validate = true) =>
        update((form) => changeField(form, path, value), validate),
      setFieldTouched: (path: string, isTouched = true, validate = true) =>
        update(
          (form) => (isTouched ? touchFields(form, [path]) : untouchField(form, path)),
          validate,
        ),
    }),
    [update],
  );

  const dirty = isDirty(state.form);
  usePreventDismiss(dirty && 'begun');
  return {
    values: state.form.values,
    // Texts are made when they are shown, so that they follow a change of language.
    errors: getErrorTexts(state.errors),
    touched: Object.keys(state.form.touched).reduce<FormValues>(
      (nested, path) => setAtPath(nested, path, true),
      {},
    ),
    isValid: state.errors.length === 0,
    dirty,
    ...setters,
  };
};
