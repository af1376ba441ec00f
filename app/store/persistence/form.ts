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

/** Forms whose values survive a restart. Those with passwords or travel documents never do. */
const STORED_FORMS: readonly string[] = [BOOK_A_FLIGHT_FORM_ID, PAYMENT_FORM_ID];

/**
 * What a traveller has typed in check-in, for a new booking or as a guest's own details, until it is saved: names,
 * passports, visas and addresses.
 */
const hasTravelerData = (id: string): boolean =>
  getPnrCodeFromFormId(id) !== undefined || isTravelerForm(id) || id === PASSENGER_DETAILS_FORM_ID;

/** What lies in the protected storage. */
const isSealed = (id: string): boolean => id === PAYMENT_FORM_ID || hasTravelerData(id);

const isBlank = (value: unknown): boolean => !value && value !== 0;

/** Protected storages take little. What somebody has emptied or unticked is an answer, and stays. */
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
  /** With the names of what was typed: all else is as it was known, and may be corrected elsewhere. */
  sealed?: (FormValues & { typed?: readonly string[]; notes?: FormNotes }) | '';
}

const omitEnteredFields = (values: FormValues, typed: readonly string[]): FormValues =>
  Object.fromEntries(Object.entries(values).filter(([name]) => !typed.includes(name)));

/** Only the form that is being filled in is written, not all of them. */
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
    // The form of a payment holds nothing but what was typed: there a gap is an answer.
    const held = id === PAYMENT_FORM_ID ? values : omitUntouchedBlanks(form);
    return isSealed(id)
      ? { [SEALED]: { ...held, typed: getChangedFields(form), notes } }
      : {
          values: withoutSecretFields(values),
          initial: withoutSecretFields(initial),
        };
  },
  deserialize: (_stored, { parts }) => {
    const forms = Object.entries<StoredForm>(parts).flatMap(
      ([id, { initial, values, sealed }]): [string, FormRecord][] => {
        // What the protected storage has lost is asked for again.
        if (sealed === '') return [];
        if (!sealed) return [[id, { ...createFormRecord(initial), values }]];
        const { typed, notes, ...held } = sealed;
        const known = typed && omitEnteredFields(held, typed);
        return [[id, { ...createFormRecord(known, notes), values: held }]];
      },
    );
    return Object.fromEntries(forms);
  },
  filterByTrip: (forms, stays) => filterForms(forms, (id) => stays(getPnrCodeFromFormId(id))),
};
