import { useEffect, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';

import type { SchemaForm } from '#/components/form/engine/useSchemaForm';
import { useStableCallback } from '#/components/page/useStableCallback';
import { PAYMENT_FORM_ID } from '#/models/booking/formIds';
import { isSecretField } from '#/models/forms/secretFields';
import { type FormValues, isDeepEqual } from '#/models/forms/valuePath';
import { initialize } from '#/reducers/form';

const PERSIST_DELAY_MS = 300;

/**
 * Stores the card form without the number and the security code, so that it is filled in again
 * after a restart. Values that equal those in `known` aren't stored, because they may be corrected
 * meanwhile.
 */
export const usePersistedCardDraft = ({ values }: SchemaForm, known: FormValues) => {
  const dispatch = useDispatch();
  const [initialValues] = useState(values);
  const unsavedValues = useRef<FormValues>(undefined);
  const persistDraft = useStableCallback(() => {
    if (!unsavedValues.current) return;
    const fields = Object.entries(unsavedValues.current);
    const storableFields = fields.filter(
      ([field, value]) => !isSecretField(field) && !isDeepEqual(value, known[field]),
    );
    unsavedValues.current = undefined;
    dispatch(initialize(PAYMENT_FORM_ID, Object.fromEntries(storableFields)));
  });
  useEffect(() => {
    // Values that were changed back count as changed, too.
    if (values === initialValues) return undefined;
    unsavedValues.current = values;
    const pause = setTimeout(persistDraft, PERSIST_DELAY_MS);
    return () => clearTimeout(pause);
  }, [persistDraft, initialValues, values]);
  // Store the draft even if the form closes right after the last key press.
  useEffect(() => persistDraft, [persistDraft]);
};
