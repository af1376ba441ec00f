import { type FormRecord, isDirty, getChangedFields } from '#/models/forms/formRecord';
import type { FormValues } from '#/models/forms/valuePath';
import { getFieldGroup } from '#/models/person/fieldGroups';
import { change, initialize, resume } from '#/reducers/form';
import type { AppThunk } from '#/store/asyncActions';

/**
 * Restores unsaved changes in a form whose initial values may have changed since. Groups of fields
 * that the user has not changed get the new initial values.
 */
const resumeForm = (form: FormRecord, initial: FormValues): FormRecord => {
  const changedGroups = new Set(getChangedFields(form).map(getFieldGroup));
  const unchangedEntries = Object.entries(initial).filter(
    ([name]) => !changedGroups.has(getFieldGroup(name)),
  );
  return { ...form, initial, values: { ...form.values, ...Object.fromEntries(unchangedEntries) } };
};

/**
 * Opens a traveler's form and restores unsaved changes. Fields in `serverFields` always get the
 * given values, as the server may have changed them since.
 */
export const openForm =
  (form: string, values: FormValues, serverFields: readonly string[] = []): AppThunk<void> =>
  (dispatch, getState) => {
    const existingForm = getState().form[form];
    if (existingForm && isDirty(existingForm)) {
      dispatch(resume(form, resumeForm(existingForm, values)));
      for (const name of serverFields) dispatch(change(form, name, values[name]));
    } else {
      dispatch(initialize(form, values));
    }
  };
