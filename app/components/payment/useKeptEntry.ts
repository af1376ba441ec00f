import { useEffect } from 'react';
import { useDispatch } from 'react-redux';

import type { SchemaForm } from '#/components/form/engine/useSchemaForm';
import { PAYMENT_FORM_ID } from '#/models/booking/formIds';
import { isSecretField } from '#/models/forms/secretFields';
import { initialize } from '#/reducers/form';

const PAUSE_IN_TYPING = 300;

/** Who has to start the app again finds the form filled in, but for the card's number and code: these reach no store. */
export const useKeptEntry = ({ values, dirty }: SchemaForm) => {
  const dispatch = useDispatch();
  useEffect(() => {
    if (!dirty) return undefined;
    const keep = () => {
      const fields = Object.entries(values);
      const harmless = fields.filter(([field]) => !isSecretField(PAYMENT_FORM_ID, field));
      dispatch(initialize(PAYMENT_FORM_ID, Object.fromEntries(harmless)));
    };
    const pause = setTimeout(keep, PAUSE_IN_TYPING);
    return () => clearTimeout(pause);
  }, [dispatch, dirty, values]);
};
