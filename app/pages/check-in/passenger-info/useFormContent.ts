import { useSelector } from 'react-redux';

import { isSameData } from '#/models/forms/valuePath';
import type { RootState } from '#/store/asyncActions';

import type { FormContent } from './passengerFields';
import { usePassenger } from './PassengerContext';

/** What `read` answers about all that was typed. It draws anew only when the answer is another one. */
export const useFormContent = <Answer>(read: (content: FormContent) => Answer): Answer => {
  const { form } = usePassenger();
  return useSelector((state: RootState) => {
    const record = state.form[form];
    return read({ values: record?.values ?? {}, errors: record?.syncErrors ?? {} });
  }, isSameData);
};

/** One value of the form. */
export const useFormValue = (name: string): unknown => useFormContent(({ values }) => values[name]);
