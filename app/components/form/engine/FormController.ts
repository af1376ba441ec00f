import type { Store } from 'redux';
import type { FormNotes } from '#/models/forms/FormFields';
import { type FormRecord, isDirty } from '#/models/forms/formRecord';
import { type FormValues, getAtPath, isDeepEqual, setAtPath } from '#/models/forms/valuePath';
import { createObservers } from '#/platform/observers';
import { flushPendingEdits } from '#/platform/pending-edits';
import {
  change,
  destroy,
  getFormValues,
  setFormNotes,
  setSubmitFailed,
  setSyncErrors,
  type StateWithForms,
  touch,
} from '#/reducers/form';
import { memoizeByKey } from '../memoizeByKey';
import type { FieldError, FieldValidator } from '../validation/fieldValidator';

interface RegisteredField {
  readonly name: string;
  readonly validate: FieldValidator;
  focus: () => void;
}

interface FormRules {
  validate: (values: FormValues) => Readonly<Record<string, FieldError | undefined>>;
  /** Returns true for an error with which the form can still be submitted. */
  isWarning: (error: unknown, values: FormValues) => boolean;
}

export interface FormStatus {
  invalid: boolean;
  dirty: boolean;
  submitFailed: boolean;
}

type FormStore = Store<StateWithForms>;

/**
 * Validates one form of the store while a component shows it. Components that show the same form
 * share its controller.
 */
export class FormController {
  private readonly fields = new Set<RegisteredField>();
  private readonly rules = new Set<FormRules>();
  private readonly observers = createObservers();
  private status: FormStatus = { invalid: false, dirty: false, submitFailed: false };
  private lastRecord?: FormRecord;
  private checkedValues?: FormValues;
  private isDestroyed = false;

  constructor(
    readonly store: FormStore,
    readonly form: string,
  ) {}

  /**
   * Called when a component starts to show the form. `subscribe` belongs to the store of its
   * screen, which can pause while the screen is hidden.
   *
   * Returns a function that detaches the component. When the last one is detached, the form is
   * removed from the store, unless `keepsForm` is true.
   */
  attach(rules: FormRules, { subscribe }: FormStore): (keepsForm: boolean) => void {
    this.rules.add(rules);
    this.isDestroyed = false;
    const unsubscribe = subscribe(this.onStoreChange);
    this.revalidate();
    return (keepsForm) => {
      unsubscribe();
      this.rules.delete(rules);
      if (this.rules.size > 0) {
        return;
      }
      this.isDestroyed = !keepsForm;
      if (!keepsForm) {
        this.store.dispatch(destroy(this.form));
      }
    };
  }

  register(field: RegisteredField): () => void {
    this.fields.add(field);
    this.revalidate();
    return () => {
      this.fields.delete(field);
      this.revalidate();
    };
  }

  subscribe = this.observers.subscribe;

  getStatus = (): FormStatus => this.status;

  /**
   * Returns undefined if the form has no errors. Otherwise shows and returns all errors, and
   * focuses the first invalid field.
   */
  submit = (): FormValues | undefined => {
    flushPendingEdits();
    this.revalidate();
    const hasErrors = this.focusFirstError();
    // If the form can be submitted, the user sees no warnings about fields that they have not
    // touched.
    if (hasErrors) {
      this.store.dispatch(touch(this.form, ...[...this.fields].map(({ name }) => name)));
    }
    this.store.dispatch(setSubmitFailed(this.form, hasErrors));
    return hasErrors ? this.getErrors() : undefined;
  };

  focusFirstError = (): boolean => {
    const firstInvalidField = [...this.fields].find(({ name }) => this.hasError(name));
    firstInvalidField?.focus();
    return firstInvalidField !== undefined;
  };

  change = (field: string, value: unknown): void => {
    // Fields report their last characters when they unmount. The form may be gone by then.
    if (!this.isDestroyed) {
      this.store.dispatch(change(this.form, field, value));
    }
  };

  setNotes = (notes: FormNotes): void => void this.store.dispatch(setFormNotes(this.form, notes));

  getValues = (): FormValues => getFormValues(this.store.getState(), this.form);

  isChanged = (name: string): boolean =>
    getAtPath(this.getValues(), name) !== getAtPath(this.getRecord()?.initial, name);

  private getRecord = (): FormRecord | undefined => this.store.getState().form[this.form];

  private getErrors = (): FormValues => this.getRecord()?.syncErrors ?? {};

  private getError = (name: string): unknown => getAtPath(this.getErrors(), name);

  private hasError(name: string): boolean {
    const error = this.getError(name);
    if (!error) {
      return false;
    }
    const values = this.getValues();
    return ![...this.rules].some((rules) => rules.isWarning(error, values));
  }

  private readonly onStoreChange = (): void => {
    const record = this.getRecord();
    if (record === this.lastRecord) {
      return;
    }
    this.lastRecord = record;
    if (this.checkedValues === this.getValues()) {
      this.updateStatus();
    } else {
      this.revalidate();
    }
  };

  private revalidate(): void {
    if (this.rules.size === 0) {
      return;
    }
    const values = this.getValues();
    this.checkedValues = values;
    const errors = this.collectErrors(values);
    if (!isDeepEqual(errors, this.getErrors())) {
      this.store.dispatch(setSyncErrors(this.form, errors));
    }
    this.updateStatus();
  }

  private collectErrors(values: FormValues): FormValues {
    let errors: FormValues = {};
    for (const { validate } of this.rules) {
      errors = { ...validate(values), ...errors };
    }
    for (const { name, validate } of this.fields) {
      const error = getAtPath(errors, name) ? undefined : validate(getAtPath(values, name), values);
      errors = error ? setAtPath(errors, name, error) : errors;
    }
    return errors;
  }

  private updateStatus(): void {
    const record = this.getRecord();
    const status: FormStatus = {
      invalid: [...this.fields].some(({ name }) => this.hasError(name)),
      dirty: record !== undefined && isDirty(record),
      submitFailed: record?.submitFailed ?? false,
    };
    if (!isDeepEqual(status, this.status)) {
      this.status = status;
      this.observers.notify();
    }
  }
}

/**
 * The key is `dispatch`, because each screen has a store object of its own, but all of them share
 * one `dispatch`.
 */
const controllers = new WeakMap<FormStore['dispatch'], (form: string) => FormController>();

export const getFormController = (store: FormStore, form: string): FormController => {
  const getController =
    controllers.get(store.dispatch) ?? memoizeByKey((id) => new FormController(store, id));
  controllers.set(store.dispatch, getController);
  return getController(form);
};
