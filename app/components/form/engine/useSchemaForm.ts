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
  initialValues: FormValues;
  /**
   * Fields that count as touched. If this is set, even to an empty list, the form is validated from
   * the start.
   */
  initialTouched?: readonly string[];
  validationSchema: FormSchema | (() => FormSchema);
}

export interface SchemaForm {
  values: FormValues;
  errors: FormValues;
  touched: FormValues;
  isValid: boolean;
  /** The setters apply at once, so that each call sees the result of the previous one. */
  setFieldValue: (path: string, value: unknown, validate?: boolean) => void;
  setFieldTouched: (path: string, isTouched?: boolean, validate?: boolean) => void;
}

const NOT_VALIDATED: SchemaError = { path: 'initial', message: () => 'Initialize invalid form' };

interface State {
  form: FormRecord;
  errors: readonly SchemaError[];
}

/**
 * A form whose values stay in the component's state. One schema validates all of them. The form is
 * not submitted: the parent reads `values` and `isValid`.
 */
export const useSchemaForm = ({
  initialValues,
  initialTouched,
  validationSchema,
}: Options): SchemaForm => {
  const validateValues = (values: FormValues) =>
    validateSchema(
      typeof validationSchema === 'function' ? validationSchema() : validationSchema,
      values,
    );
  const [state, setState] = useState<State>(() => ({
    form: touchFields(createFormRecord(initialValues), initialTouched ?? []),
    errors: initialTouched ? validateValues(initialValues) : [NOT_VALIDATED],
  }));
  const latestState = useRef(state);
  useLayoutEffect(() => {
    latestState.current = state;
  }, [state]);

  const update = useStableCallback((next: (form: FormRecord) => FormRecord, validate: boolean) => {
    const form = next(latestState.current.form);
    latestState.current = validate
      ? { form, errors: validateValues(form.values) }
      : { ...latestState.current, form };
    setState(latestState.current);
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

  usePreventDismiss(isDirty(state.form) && 'unsaved-changes');
  return {
    values: state.form.values,
    // Translated at each render, so that the texts follow a change of the language.
    errors: getErrorTexts(state.errors),
    touched: Object.keys(state.form.touched).reduce<FormValues>(
      (nested, path) => setAtPath(nested, path, true),
      {},
    ),
    isValid: state.errors.length === 0,
    ...setters,
  };
};
