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

/** What a form knows of a field that is on the screen. */
interface RegisteredField {
  readonly name: string;
  readonly validate: FieldValidator;
  focus: () => void;
}

/** What a component that shows the form knows of it. */
interface FormRules {
  validate: (values: FormValues) => Readonly<Record<string, FieldError | undefined>>;
  /** Whether an error is only a warning, with which the form may be submitted. */
  isWarning: (error: unknown, values: FormValues) => boolean;
}

export interface FormStatus {
  /** A field on the screen has an error. */
  invalid: boolean;
  dirty: boolean;
  submitFailed: boolean;
}

type FormStore = Store<StateWithForms>;

/**
 * Looks after one form of the store while a component shows it: keeps its errors in step with its values, and
 * tells whether it may be submitted. Components that show the same form share it.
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
   * A component begins to show the form, and hears the store as its screen does. The answer ends that, and the
   * form too when it is not kept.
   */
  attach(rules: FormRules, { subscribe }: FormStore): (isKept: boolean) => void {
    this.rules.add(rules);
    this.isDestroyed = false;
    const unsubscribe = subscribe(this.onStoreChange);
    this.revalidate();
    return (isKept) => {
      unsubscribe();
      this.rules.delete(rules);
      if (this.rules.size > 0) {
        return;
      }
      this.isDestroyed = !isKept;
      if (!isKept) {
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

  /** Answers nothing for a form without errors. Else it shows them all and leads to the first. */
  submit = (): FormValues | undefined => {
    flushPendingEdits();
    this.revalidate();
    const isRefused = this.focusFirstError();
    // Who can go on reads no warning about fields that they have left alone.
    if (isRefused) {
      this.store.dispatch(touch(this.form, ...[...this.fields].map(({ name }) => name)));
    }
    this.store.dispatch(setSubmitFailed(this.form, isRefused));
    return isRefused ? this.getErrors() : undefined;
  };

  /** Leads to the first field on the screen that has an error, if there is one. */
  focusFirstError = (): boolean => {
    const wrong = [...this.fields].find(({ name }) => this.hasError(name));
    wrong?.focus();
    return wrong !== undefined;
  };

  change = (field: string, value: unknown): void => {
    // Fields hand on their last letters when they go away. A form that is gone has no use for them.
    if (!this.isDestroyed) {
      this.store.dispatch(change(this.form, field, value));
    }
  };

  setNotes = (notes: FormNotes): void => void this.store.dispatch(setFormNotes(this.form, notes));

  getValues = (): FormValues => getFormValues(this.store.getState(), this.form);

  /** Whether a field holds something else than the form began with. */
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

  /** Fields come and go before and after the component that shows the form; only then is there something to do. */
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

/** Each screen hears the store in its own way, but all write to it by the same `dispatch`. */
const controllers = new WeakMap<FormStore['dispatch'], (form: string) => FormController>();

export const getFormController = (store: FormStore, form: string): FormController => {
  const controllerOf =
    controllers.get(store.dispatch) ?? memoizeByKey((id) => new FormController(store, id));
  controllers.set(store.dispatch, controllerOf);
  return controllerOf(form);
};
