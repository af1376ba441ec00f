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
  initialValues: FormValues;
  setFormValues: (state: SearchFormState) => void;
}

export const useSearchForm = (
  { initialValues, setFormValues }: SearchFormProps,
  fields: readonly FieldId[],
) => {
  const form = useSchemaForm({
    initialValues,
    // A restored search is ready to be sent.
    initialTouched: fields.filter((field) => initialValues[field]),
    validationSchema: formConfig.validationSchema,
  });
  const inputs = useFormik(form, formConfig);
  const { isValid } = form;
  const values = form.values as SearchValues;

  useEffect(() => setFormValues({ values, isValid }), [setFormValues, values, isValid]);

  return { form, values, inputs };
};
