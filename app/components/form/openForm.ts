import { type FormRecord, isDirty, getChangedFields } from '#/models/forms/formRecord';
import type { FormValues } from '#/models/forms/valuePath';
import { getFieldGroup } from '#/models/person/fieldGroups';
import { change, initialize, resume } from '#/reducers/form';
import type { AppThunk } from '#/store/asyncActions';

/**
 * Goes on with what was typed, in a form that would begin with other values by now. What nobody has touched is as known
 * now: it may have been corrected elsewhere.
 */
const resumeForm = (form: FormRecord, initial: FormValues): FormRecord => {
  const typed = new Set(getChangedFields(form).map(getFieldGroup));
  const followed = Object.entries(initial).filter(([name]) => !typed.has(getFieldGroup(name)));
  return { ...form, initial, values: { ...form.values, ...Object.fromEntries(followed) } };
};

/**
 * Begins a traveller's form, or goes on with what was typed before and not saved yet. The airline's own
 * fields may have changed since, and are always as in `values`.
 */
export const openForm =
  (form: string, values: FormValues, airlinesFields: readonly string[] = []): AppThunk<void> =>
  (dispatch, getState) => {
    const held = getState().form[form];
    if (held && isDirty(held)) {
      dispatch(resume(form, resumeForm(held, values)));
      for (const name of airlinesFields) dispatch(change(form, name, values[name]));
    } else {
      dispatch(initialize(form, values));
    }
  };
