import { useLayoutEffect } from 'react';
import { useStore } from 'react-redux';

import { openForm } from '#/components/form/openForm';
import type { FormValues } from '#/models/forms/valuePath';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { getFormValues, initialize } from '#/reducers/form';
import type { AppStore } from '#/store/asyncActions';

export const useTravelerForm = (
  form: string,
  values: FormValues,
  serverFields?: readonly string[],
) => {
  const { dispatch, getState } = useStore() as AppStore;
  const open = useEffectEvent(() => dispatch(openForm(form, values, serverFields)));
  useLayoutEffect(() => open(), []);
  return {
    readValues: <Values>(): Values => getFormValues(getState(), form) as Values,
    /**
     * Call it after a successful save. The form then opens with the values of the server the next
     * time.
     */
    markSaved: () => void dispatch(initialize(form, getFormValues(getState(), form))),
  };
};
