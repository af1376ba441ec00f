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
 * Who has to start the app again finds the form filled in, but for the card's number and code: these reach no store. What
 * is `known` without them may be corrected meanwhile, and is not kept.
 */
export const usePersistedCardDraft = ({ values }: SchemaForm, known: FormValues) => {
  const dispatch = useDispatch();
  const [first] = useState(values);
  const typed = useRef<FormValues>(undefined);
  const keep = useStableCallback(() => {
    if (!typed.current) return;
    const fields = Object.entries(typed.current);
    const harmless = fields.filter(
      ([field, value]) => !isSecretField(field) && !isDeepEqual(value, known[field]),
    );
    typed.current = undefined;
    dispatch(initialize(PAYMENT_FORM_ID, Object.fromEntries(harmless)));
  });
  useEffect(() => {
    // What was typed and taken back is news, too.
    if (values === first) return undefined;
    typed.current = values;
    const pause = setTimeout(keep, PERSIST_DELAY_MS);
    return () => clearTimeout(pause);
  }, [keep, first, values]);
  // Whoever closes the form right after the last key loses nothing either.
  useEffect(() => keep, [keep]);
};
