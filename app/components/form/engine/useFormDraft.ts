import { useEffect, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';

import { useStableCallback } from '#/components/page/useStableCallback';
import { isSecretField } from '#/models/forms/secretFields';
import { type FormValues, isDeepEqual } from '#/models/forms/valuePath';
import { initialize } from '#/reducers/form';

import type { SchemaForm } from './useSchemaForm';

const STORE_DELAY_MS = 300;

/**
 * Keeps the values of a form in the store under `formId`, so that the form can be filled in again
 * when it opens the next time. Passwords and card data aren't stored, nor values that equal those
 * in `known`, because they may be corrected meanwhile.
 */
export const useFormDraft = (formId: string, { values }: SchemaForm, known: FormValues) => {
  const dispatch = useDispatch();
  const [initialValues] = useState(values);
  const unsavedValues = useRef<FormValues>(undefined);
  const storeDraft = useStableCallback(() => {
    if (!unsavedValues.current) return;
    const fields = Object.entries(unsavedValues.current);
    const storableFields = fields.filter(
      ([field, value]) => !isSecretField(field) && !isDeepEqual(value, known[field]),
    );
    unsavedValues.current = undefined;
    dispatch(initialize(formId, Object.fromEntries(storableFields)));
  });
  useEffect(() => {
    // Values that were changed back count as changed, too.
    if (values === initialValues) return undefined;
    unsavedValues.current = values;
    const pause = setTimeout(storeDraft, STORE_DELAY_MS);
    return () => clearTimeout(pause);
  }, [storeDraft, initialValues, values]);
  // Store the draft even if the form closes right after the last key press.
  useEffect(() => storeDraft, [storeDraft]);
};
