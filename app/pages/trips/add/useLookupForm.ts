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
  onSubmit: () => unknown;
}

/**
 * Calls `onChange` after each change of the form. An untouched form does not report, so it cannot
 * be submitted.
 */
export const useLookupForm = (
  lookupType: LookupType,
  { onChange }: Pick<LookupFormProps, 'onChange'>,
  prefilledValues: FormValues = {},
) => {
  const form = useSchemaForm({
    initialValues: { ...formConfig.defaultValues, ...prefilledValues, lookupType },
    validationSchema: formConfig.validationSchema,
  });
  const { values, isValid } = form;
  // A layout effect, because the user may press Enter right after the last letter.
  const [untouchedValues] = useState(values);
  useLayoutEffect(() => {
    if (values !== untouchedValues) onChange({ values, isValid });
  }, [onChange, values, isValid, untouchedValues]);
  return { form, inputs: useFormik(form, formConfig) };
};
