import { useLayoutEffect, useState } from 'react';

import { useSchemaForm } from '#/components/form/engine/useSchemaForm';
import { useFormik } from '#/components/form/useFormik';
import type { FormValues } from '#/models/forms/valuePath';
import type { LookupType } from '#/services/lookupTypes';

import { formConfig } from './lookupForm';

export interface LookupState {
  values: FormValues;
  isValid: boolean;
}

export interface LookupFormProps {
  onChange: (state: LookupState) => void;
  /** The keyboard's own way to look the trip up. */
  onSubmit: () => unknown;
}

/** The form behind one way to find a trip. It tells its owner of every change; untouched it is not valid. */
export const useLookupForm = (
  lookupType: LookupType,
  { onChange }: Pick<LookupFormProps, 'onChange'>,
  known: FormValues = {},
) => {
  const form = useSchemaForm({
    initialValues: { ...formConfig.defaultValues, ...known, lookupType },
    validationSchema: formConfig.validationSchema,
  });
  const { values, isValid } = form;
  // Before the next key: Enter may follow the last letter at once.
  const [untouched] = useState(values);
  useLayoutEffect(() => {
    if (values !== untouched) onChange({ values, isValid });
  }, [onChange, values, isValid, untouched]);
  return { form, inputs: useFormik(form, formConfig) };
};
