/*
 * Holds forms as records keyed by form id, with the actions that change them and the functions
 * that read them. A form action changes or removes one record, while some profile and booking
 * actions filter whole groups of forms. If a form action leaves its record unchanged, the state
 * object stays the same too, so nothing counts as a change. Initial values, notes, resumed records
 * and the values of secret fields go through `hideField` on their way into an action.
 */
import { BOOK_A_FLIGHT_FORM_ID, isTravelerForm, PAYMENT_FORM_ID } from '#/models/booking/formIds';
import type { FormFieldName, FormNotes } from '#/models/forms/FormFields';
import {
  changeField,
  createFormRecord,
  type FormRecord,
  setErrors,
  touchFields,
  untouchField,
} from '#/models/forms/formRecord';
import { isSecretField } from '#/models/forms/secretFields';
import { type FormValues, isDeepEqual } from '#/models/forms/valuePath';
import { ProfileActionTypes } from './actionTypes';
import { BookingFlowActionTypes } from './bookingActionTypes';
import type { PlainAction } from './createReducer';
import { hideField } from './hideField';

export type FormState = Record<string, FormRecord | undefined>;

const CHANGE = 'FORM_CHANGE';
const NOTE = 'FORM_NOTE';
const TOUCH = 'FORM_TOUCH';
const UNTOUCH = 'FORM_UNTOUCH';
const INITIALIZE = 'FORM_INITIALIZE';
const RESUME = 'FORM_RESUME';
const SET_ERRORS = 'FORM_SET_ERRORS';
const SET_SUBMIT_FAILED = 'FORM_SET_SUBMIT_FAILED';
const DESTROY = 'FORM_DESTROY';

export const change = <Form extends string>(
  form: Form,
  field: FormFieldName<Form>,
  value: unknown,
) => {
  const action = { type: CHANGE, form, field, value } as const;
  // The check goes by field name, so a new secret field must be known to `isSecretField` for its
  // value to be hidden here.
  return isSecretField(field) ? hideField(action, 'value') : action;
};
export const setFormNotes = (form: string, notes: FormNotes) =>
  hideField({ type: NOTE, form, notes } as const, 'notes');
export const touch = <Form extends string>(form: Form, ...fields: FormFieldName<Form>[]) =>
  ({ type: TOUCH, form, fields }) as const;
const untouch = <Form extends string>(form: Form, field: FormFieldName<Form>) =>
  ({ type: UNTOUCH, form, field }) as const;
/**
 * The initial values may contain personal data, so logs and copies of the action do not include
 * them.
 */
export const initialize = (form: string, initialValues: FormValues) =>
  hideField({ type: INITIALIZE, form, initialValues } as const, 'initialValues');
export const resume = (form: string, record: FormRecord) =>
  hideField({ type: RESUME, form, record } as const, 'record');
export const setSyncErrors = (form: string, errors: FormValues) =>
  ({ type: SET_ERRORS, form, errors }) as const;
export const setSubmitFailed = (form: string, submitFailed: boolean) =>
  ({ type: SET_SUBMIT_FAILED, form, submitFailed }) as const;
export const destroy = (form: string) => ({ type: DESTROY, form }) as const;

/**
 * The literal `type` that `as const` keeps in the creators lets the switch in `reduceRecord`
 * narrow this union.
 */
type FormAction = ReturnType<
  | typeof change
  | typeof setFormNotes
  | typeof touch
  | typeof untouch
  | typeof initialize
  | typeof resume
  | typeof setSyncErrors
  | typeof setSubmitFailed
  | typeof destroy
>;

/**
 * The reducer ignores the actions of a type that is left out of this set. The compiler rejects a
 * foreign string here but does not report a missing one.
 */
const types: ReadonlySet<string> = new Set<FormAction['type']>([
  CHANGE,
  NOTE,
  TOUCH,
  UNTOUCH,
  INITIALIZE,
  RESUME,
  SET_ERRORS,
  SET_SUBMIT_FAILED,
  DESTROY,
]);

const isFormAction = (action: PlainAction): action is FormAction => types.has(action.type);

const reduceRecord = (record: FormRecord, action: FormAction): FormRecord => {
  switch (action.type) {
    case CHANGE:
      return changeField(record, action.field, action.value);
    case NOTE:
      // Merges by key, so notes that the action does not mention are kept.
      return { ...record, notes: { ...record.notes, ...action.notes } };
    case TOUCH:
      return touchFields(record, action.fields);
    case UNTOUCH:
      return untouchField(record, action.field);
    case SET_ERRORS:
      return setErrors(record, action.errors);
    case SET_SUBMIT_FAILED:
      return record.submitFailed === action.submitFailed
        ? record
        : { ...record, submitFailed: action.submitFailed };
    case INITIALIZE: {
      // The notes carry over, but the rest of the record starts afresh from the new values. If the
      // outcome equals the present record, that one is kept.
      const initialized = createFormRecord(action.initialValues, record.notes);
      return isDeepEqual(record, initialized) ? record : initialized;
    }
    case RESUME:
      return action.record;
    // DESTROY does not get this far, since `form` handles it before calling this function.
    default:
      return record;
  }
};

/**
 * Builds a new object even if no form is removed.
 */
export const filterForms = (state: FormState, shouldKeep: (id: string) => boolean): FormState =>
  Object.fromEntries(Object.entries(state).filter(([id]) => shouldKeep(id)));

const omitTravelerForms = (state: FormState): FormState =>
  filterForms(state, (id) => !isTravelerForm(id) && id !== PAYMENT_FORM_ID);

export const form = (state: FormState = {}, action: PlainAction): FormState => {
  if (action.type === ProfileActionTypes.SESSION_ENDED) {
    // The session has ended by itself: the user can go on with a booking or check-in.
    return filterForms(state, (id) => id !== PAYMENT_FORM_ID);
  }
  // With `people` set, the traveler and payment forms survive leaving the cart.
  if (action.type === BookingFlowActionTypes.LEAVE_CART) {
    return action.people ? state : omitTravelerForms(state);
  }
  if (action.type === BookingFlowActionTypes.RESET_BOOKING) {
    const remaining = omitTravelerForms(state);
    // May be undefined: an absent search form is not created just to clear its promo code.
    const search = remaining[BOOK_A_FLIGHT_FORM_ID];
    // A promo code is valid for one booking only.
    return search
      ? { ...remaining, [BOOK_A_FLIGHT_FORM_ID]: changeField(search, 'passengers.promoCode', null) }
      : remaining;
  }
  if (!isFormAction(action)) {
    return state;
  }
  const before = state[action.form];
  if (action.type === DESTROY) {
    const { [action.form]: _destroyed, ...others } = state;
    return before ? others : state;
  }
  // A form needs no setup: the first action for an unknown id creates its record, which is then
  // stored even if the action changes nothing in it.
  const after = reduceRecord(before ?? createFormRecord(), action);
  return after === before ? state : { ...state, [action.form]: after };
};

export interface StateWithForms {
  form: FormState;
}

/**
 * One shared record, so that reading an absent form gives the same reference each time and does
 * not look like a change.
 */
const emptyForm = createFormRecord();

export const getForm = (state: StateWithForms, formId: string): FormRecord =>
  state.form[formId] ?? emptyForm;

export const getFormValues = (state: StateWithForms, formId: string): FormValues =>
  getForm(state, formId).values;
