import { useSelector } from 'react-redux';

import { type FormValues, isDeepEqual } from '#/models/forms/valuePath';
import type { StateWithForms } from '#/reducers/form';

import { isEmpty } from '../validation/fieldValidator';
import { useFormController } from './withForm';

/** The values of a form, and what is wrong with them. */
export interface FormSnapshot {
  values: FormValues;
  errors: FormValues;
}

export const isFilledAndValid = ({ values, errors }: FormSnapshot, name: string): boolean =>
  !isEmpty(values[name]) && !errors[name];

/**
 * What `read` answers about all that was typed into the form around it. It renders again only when the answer is
 * another one.
 */
export const useFormSelector = <Answer>(read: (content: FormSnapshot) => Answer): Answer => {
  const { form } = useFormController();
  return useSelector((state: StateWithForms) => {
    const record = state.form[form];
    return read({ values: record?.values ?? {}, errors: record?.syncErrors ?? {} });
  }, isDeepEqual);
};

/** One value of the form. */
export const useFormValue = (name: string): unknown =>
  useFormSelector(({ values }) => values[name]);
