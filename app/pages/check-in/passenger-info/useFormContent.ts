import { useSelector } from 'react-redux';

import type { RootState } from '#/store/asyncActions';

import type { FormContent } from './passengerForm';
import { usePassenger } from './PassengerContext';

/** What was typed so far. It draws anew with every letter: only small parts of the page use it. */
export const useFormContent = (): FormContent => {
  const { form } = usePassenger();
  const record = useSelector((state: RootState) => state.form[form]);
  return { values: record?.values ?? {}, errors: record?.syncErrors ?? {} };
};

/** One answer about all that was typed. It draws anew only when the answer is another one. */
export const useFormCheck = (check: (content: FormContent) => boolean): boolean => {
  const { form } = usePassenger();
  return useSelector((state: RootState) => {
    const record = state.form[form];
    return check({ values: record?.values ?? {}, errors: record?.syncErrors ?? {} });
  });
};

/** One value of the form. */
export const useFormValue = (name: string): unknown => {
  const { form } = usePassenger();
  return useSelector((state: RootState) => state.form[form]?.values[name]);
};
