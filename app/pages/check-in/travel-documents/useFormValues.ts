import { useStore } from 'react-redux';

import { getFormValues, type StateWithForms } from '#/reducers/form';

/** Reads a form at the moment of asking. */
export const useFormValues = (form: string) => {
  const store = useStore<StateWithForms>();
  return <Values>(): Values => getFormValues(store.getState(), form) as Values;
};
