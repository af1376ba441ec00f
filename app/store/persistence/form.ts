import { omit } from '#/models/base/omit';
import {
  BOOK_A_FLIGHT_FORM_ID,
  getPnrCodeFromFormId,
  isTravelerForm,
  PASSENGER_DETAILS_FORM_ID,
  PAYMENT_FORM_ID,
} from '#/models/booking/formIds';
import type { FormNotes } from '#/models/forms/FormFields';
import {
  createFormRecord,
  type FormRecord,
  isDirty,
  getChangedFields,
} from '#/models/forms/formRecord';
import { isSecretField } from '#/models/forms/secretFields';
import type { FormValues } from '#/models/forms/valuePath';
import { type FormState, filterForms } from '#/reducers/form';

import type { PersistedSlice } from './PersistedSlice';
import { SEALED } from './serializeWithoutSecrets';

/**
 * These forms are always stored. Forms with traveler data are stored while they contain unsaved
 * changes or notes.
 */
const STORED_FORMS: readonly string[] = [BOOK_A_FLIGHT_FORM_ID, PAYMENT_FORM_ID];

const hasTravelerData = (id: string): boolean =>
  getPnrCodeFromFormId(id) !== undefined || isTravelerForm(id) || id === PASSENGER_DETAILS_FORM_ID;

const isSealed = (id: string): boolean => id === PAYMENT_FORM_ID || hasTravelerData(id);

const isBlank = (value: unknown): boolean => !value && value !== 0;

/**
 * Leaves out empty fields, because protected storage has little space. A field that the user has
 * cleared or unchecked stays.
 */
const omitUntouchedBlanks = (form: FormRecord): FormValues => {
  const { values, initial } = form;
  if (!isDirty(form)) return {};
  return Object.fromEntries(
    Object.entries(values).filter(
      ([name, value]) => !(isBlank(value) && name in initial && isBlank(initial[name])),
    ),
  );
};

const withoutSecretFields = (values: FormValues): FormValues =>
  Object.fromEntries(Object.entries(values).filter(([field]) => !isSecretField(field)));

interface StoredForm extends Pick<FormRecord, 'values' | 'initial'> {
  /**
   * `typed` contains the names of the fields that the user has changed. All other values are the
   * initial ones, which may change at the server.
   */
  sealed?: (FormValues & { typed?: readonly string[]; notes?: FormNotes }) | '';
}

/** Each form has its own entry, so that a change does not write the others. */
export const persistedForm: PersistedSlice<FormState> = {
  serialize: () => ({}),
  getParts: (forms) =>
    Object.fromEntries(
      Object.entries(forms).filter(
        ([id, form]) =>
          form && (hasTravelerData(id) ? isDirty(form) || form.notes : STORED_FORMS.includes(id)),
      ),
    ),
  serializePart: (form: FormRecord, id) => {
    const { values, initial, notes } = form;
    // The payment form contains only what the user has entered, so an empty field is a deliberate
    // one.
    const storedValues = id === PAYMENT_FORM_ID ? values : omitUntouchedBlanks(form);
    return isSealed(id)
      ? { [SEALED]: { ...storedValues, typed: getChangedFields(form), notes } }
      : {
          values: withoutSecretFields(values),
          initial: withoutSecretFields(initial),
        };
  },
  deserialize: (_stored, { parts }) => {
    const forms = Object.entries<StoredForm>(parts).flatMap(
      ([id, { initial, values, sealed }]): [string, FormRecord][] => {
        // If protected storage has lost the values, the user has to enter them again.
        if (sealed === '') return [];
        if (!sealed) return [[id, { ...createFormRecord(initial), values }]];
        const { typed, notes, ...storedValues } = sealed;
        const initialValues = typed && omit(storedValues, typed);
        return [[id, { ...createFormRecord(initialValues, notes), values: storedValues }]];
      },
    );
    return Object.fromEntries(forms);
  },
  filterByTrip: (forms, isTripRetained) =>
    filterForms(forms, (id) => isTripRetained(getPnrCodeFromFormId(id))),
};
