import { createFormRecord, type FormRecord } from '#/models/forms/formRecord';
import { isSecretField } from '#/models/forms/secretFields';
import type { FormValues } from '#/models/forms/valuePath';
import type { FormState } from '#/reducers/form';

import type { PersistedSlice } from './PersistedSlice';

/** Forms whose values survive a restart. Those with passwords or travel documents never do. */
const STORED_FORMS = [
  'bookAFlight',
  'pnrLookup',
  'flightStatusDetails',
  'payment',
  'bookingPayment',
  'creditCardForm',
  'giftCardForm',
];

const withoutSecretFields = (form: string, values: FormValues): FormValues =>
  Object.fromEntries(Object.entries(values).filter(([field]) => !isSecretField(form, field)));

/** Only the form that is being filled in is written, not all of them. */
export const persistedForm: PersistedSlice<FormState> = {
  serialize: () => ({}),
  getParts: (forms) =>
    Object.fromEntries(STORED_FORMS.filter((id) => forms[id]).map((id) => [id, forms[id]])),
  serializePart: ({ values, initial }: FormRecord, id) => ({
    values: withoutSecretFields(id, values),
    initial: withoutSecretFields(id, initial),
  }),
  deserialize: (_stored, { parts }) =>
    Object.fromEntries(
      Object.entries<Pick<FormRecord, 'values' | 'initial'>>(parts).map(([id, stored]) => [
        id,
        { ...createFormRecord(stored.initial), values: stored.values },
      ]),
    ),
};
