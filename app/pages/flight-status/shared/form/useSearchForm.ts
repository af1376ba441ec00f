import { useEffect } from 'react';

import { useSchemaForm } from '#/components/form/engine/useSchemaForm';
import { useFormik } from '#/components/form/useFormik';
import type { FormValues } from '#/models/forms/valuePath';

import { type FieldId, formConfig } from './formConfig';
import type { SearchValues } from './searchValues';

export interface SearchFormState {
  values: SearchValues;
  isValid: boolean;
}

export interface SearchFormProps {
  /** Read once. */
  initialValues: FormValues;
  setFormValues: (state: SearchFormState) => void;
}

/** The fields start unjudged: a search can be sent once they have been. */
const initialErrors = { lookupType: '' };

/** The form behind one way to search. It tells its owner of every change. */
export const useSearchForm = (
  { initialValues, setFormValues }: SearchFormProps,
  fields: readonly FieldId[],
) => {
  const form = useSchemaForm({
    initialValues,
    initialErrors,
    validationSchema: formConfig.validationSchema,
  });
  const inputs = useFormik(form, formConfig);
  const { isValid, setFieldTouched } = form;
  const values = form.values as SearchValues;

  useEffect(() => {
    // A search filled in from an earlier one is ready to be sent.
    for (const field of fields) if (initialValues[field]) setFieldTouched(field, true, false);
    setFieldTouched('lookupType');
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);
  useEffect(() => setFormValues({ values, isValid }), [setFormValues, values, isValid]);

  return { form, values, inputs };
};
