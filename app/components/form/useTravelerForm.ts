import { useLayoutEffect } from 'react';
import { useStore } from 'react-redux';

import { openForm } from '#/components/form/openForm';
import type { FormValues } from '#/models/forms/valuePath';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { getFormValues, initialize } from '#/reducers/form';
import type { AppStore } from '#/store/asyncActions';

/** Begins a traveller's form with these values, or goes on with what was typed before and not saved yet. */
export const useTravelerForm = (
  form: string,
  values: FormValues,
  airlinesFields?: readonly string[],
) => {
  const { dispatch, getState } = useStore() as AppStore;
  const open = useEffectEvent(() => dispatch(openForm(form, values, airlinesFields)));
  useLayoutEffect(() => open(), []);
  return {
    /** Reads the form at the moment of asking. */
    readValues: <Values>(): Values => getFormValues(getState(), form) as Values,
    /** The answers are given: the next time, the form begins with what the airline holds. */
    markSaved: () => void dispatch(initialize(form, getFormValues(getState(), form))),
  };
};
