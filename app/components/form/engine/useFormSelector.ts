/*
 * Lets components inside a form read its values and errors from the store, with the form's name
 * taken from the context.
 */
import { useSelector } from 'react-redux';

import { type FormValues, isDeepEqual } from '#/models/forms/valuePath';
import type { StateWithForms } from '#/reducers/form';

import { isEmpty } from '../validation/fieldValidator';
import { useFormController } from './withForm';

export interface FormSnapshot {
  values: FormValues;
  errors: FormValues;
}

export const isFilledAndValid = ({ values, errors }: FormSnapshot, name: string): boolean =>
  !isEmpty(values[name]) && !errors[name];

/**
 * The snapshot is a new object at each run. Results are compared deeply, so a selector may build
 * objects without causing renders while their content stays equal.
 */
export const useFormSelector = <Result>(select: (content: FormSnapshot) => Result): Result => {
  const { form } = useFormController();
  return useSelector((state: StateWithForms) => {
    const record = state.form[form];
    // A form without a record reads as empty.
    return select({ values: record?.values ?? {}, errors: record?.syncErrors ?? {} });
  }, isDeepEqual);
};

export const useFormValue = (name: string): unknown =>
  useFormSelector(({ values }) => values[name]);
