import {
  BOOK_A_FLIGHT_FORM_ID,
  BOOKING_PAYMENT,
  CREDIT_CARD_FORM,
  FLIGHT_STATUS_FORM_ID,
  GIFT_CARD_FORM,
  PAYMENT_FORM_ID,
  PNR_LOOKUP_FORM_ID,
} from '#/models/booking/formIds';
import { createFormRecord, type FormRecord } from '#/models/forms/formRecord';
import { isSecretField } from '#/models/forms/secretFields';
import type { FormValues } from '#/models/forms/valuePath';
import type { FormState } from '#/reducers/form';

import type { PersistedSlice } from './PersistedSlice';

/** Forms whose values survive a restart. Those with passwords or travel documents never do. */
const STORED_FORMS: readonly string[] = [
  BOOK_A_FLIGHT_FORM_ID,
  PNR_LOOKUP_FORM_ID,
  FLIGHT_STATUS_FORM_ID,
  PAYMENT_FORM_ID,
  BOOKING_PAYMENT,
  CREDIT_CARD_FORM,
  GIFT_CARD_FORM,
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
