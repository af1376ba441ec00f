/*
 * Turns the state of a form and its tables of names, texts and limits into props for the inputs.
 * Callers address a field by its id, which the tables translate into the path of its value. The
 * getters of `useFormik` take a binding from `useBindings` and add what each kind of input needs.
 * References and handlers are kept between renders, while values, errors and texts are read again
 * each time.
 */
import { createRef, type Ref, type RefObject, useImperativeHandle, useState } from 'react';
import { useStableCallback } from '#/components/page/useStableCallback';
import { useTranslations } from '#/components/text';
import { getDateHint } from '#/config/dates/dateLocale';
import type { TranslationKey } from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';
import { type FormValues, getAtPath } from '#/models/forms/valuePath';
import { cardNumberInput } from './cards/cardNumberInput';
import { dateInput } from './dates/dateInput';
import { memoizeByKey } from './memoizeByKey';
import type { SchemaForm } from './engine/useSchemaForm';
import type { FormikUIInputTextProps, SchemaInput, SchemaMeta } from './text/FormikUIInputText';
import type { Focusable } from './text/AccessibleTextInput';
import { asText } from './validation/fieldValidator';
import type { FormSchema } from './validation/schema';

/**
 * A missing entry, or one that returns `undefined`, becomes an empty string in the bindings.
 */
type Texts<Id extends string> = Partial<Record<Id, () => string | undefined>>;

/**
 * Delays the lookup until the text is needed, so that a table built once still follows a change of
 * language.
 */
export const lazyTranslation = (key: TranslationKey) => () => TranslateManager.get(key);

export interface FormConfig<Id extends string = string> {
  keys: Readonly<Record<Id, string>>;
  names?: Readonly<Record<Id, string>>;
  labels: Texts<Id>;
  placeholders: Texts<Id>;
  max: Partial<Record<Id, number>>;
  disabledKeys: Partial<Record<Id, boolean>>;
  defaultValues: FormValues;
  validationSchema?: FormSchema | (() => FormSchema);
}

type FormState = Pick<
  SchemaForm,
  'values' | 'errors' | 'touched' | 'setFieldValue' | 'setFieldTouched'
>;

/**
 * Unlike in `FormConfig`, `names` is required, because `bind` reads each path from it. `NoInfer`
 * leaves the inference of `Id` to the other tables.
 */
type Tables<Id extends string> = Omit<
  FormConfig<Id>,
  'defaultValues' | 'validationSchema' | 'names'
> & { names: Readonly<Record<NoInfer<Id>, string>> };

type InputOptions = Omit<
  FormikUIInputTextProps,
  'input' | 'meta' | 'innerRef' | 'scrollTargetRef' | 'label' | 'name'
>;

export interface FormHandle {
  showErrors: () => void;
}

interface Binding {
  input: Required<SchemaInput>;
  meta: SchemaMeta;
  name: string;
  label: string;
}

/**
 * `getSubmitHandler` focuses `innerRef`, while `showErrors` focuses `scrollTargetRef`, so an input
 * has to attach both.
 */
interface TextBinding extends Binding {
  innerRef: RefObject<Focusable | null>;
  scrollTargetRef: RefObject<Focusable | null>;
  placeholder: string;
}

type Handlers = Pick<Required<SchemaInput>, 'onChange' | 'onBlur'>;

const useBindings = <Id extends string>(form: FormState, tables: Tables<Id>) => {
  // The handlers below are created only once and keep these two functions. Stable callbacks let
  // them reach the form's current setters instead of those from the first render.
  const setValue = useStableCallback(form.setFieldValue);
  const setTouched = useStableCallback(form.setFieldTouched);
  const [{ getInputRef, getScrollTargetRef, getSubmitHandler, getHandlers }] = useState(() => {
    const inputRefs = memoizeByKey((): RefObject<Focusable | null> => createRef());
    // References are stored by id, but handlers by path. The submit handler reads its reference
    // only when it runs, so it can be created before the input is mounted.
    return {
      getInputRef: inputRefs,
      getScrollTargetRef: memoizeByKey((): RefObject<Focusable | null> => createRef()),
      getSubmitHandler: memoizeByKey((id) => () => inputRefs(id).current?.focus()),
      getHandlers: memoizeByKey((name): Handlers => ({
        onChange: (value, validate = true) => setValue(name, value, validate),
        onBlur: (validate = true) => setTouched(name, true, validate),
      })),
    };
  });

  // An empty error becomes `undefined`. The comparison with `true` keeps a nested object in
  // `touched` from counting as a touched field.
  const bind = (id: Id): Binding => {
    const name = tables.names[id];
    return {
      input: { value: getAtPath(form.values, name), ...getHandlers(name) },
      meta: {
        error: asText(getAtPath(form.errors, name)) || undefined,
        touched: getAtPath(form.touched, name) === true,
      },
      name,
      label: tables.labels[id]?.() ?? '',
    };
  };
  const bindText = (id: Id): TextBinding => ({
    ...bind(id),
    innerRef: getInputRef(id),
    scrollTargetRef: getScrollTargetRef(id),
    placeholder: tables.placeholders[id]?.() ?? '',
  });
  // Uses the errors of the current render, so validation must have finished before. If the second
  // and fourth fields in `names` are invalid, both are marked as touched and the second gets the
  // focus. Fields bound without `bindText` are marked too, but have no reference to focus.
  const showErrors = () => {
    const fields = Object.entries<string>(tables.names);
    const invalidFields = fields.filter(([, name]) => asText(getAtPath(form.errors, name)));
    invalidFields.forEach(([, name]) => setTouched(name));
    const [firstInvalidField] = invalidFields;
    if (firstInvalidField) getScrollTargetRef(firstInvalidField[0]).current?.focus();
  };
  return { bind, bindText, getSubmitHandler, showErrors };
};

/**
 * The order of the spreads decides: options can replace the defaults and `maxLength`, but the
 * binding comes last, so its placeholder replaces one from the options, even when it is empty.
 */
const getTextProps = (
  binding: TextBinding,
  maxLength: number | undefined,
  options: InputOptions,
) => ({
  maxLength,
  autoCapitalize: 'none' as const,
  enabledOnPress: true,
  ...options,
  ...binding,
});

/** The error "reset" is a signal for the form, and is not shown to the user. */
const getDateProps = ({ meta, ...binding }: TextBinding, options: InputOptions) => ({
  ...dateInput,
  editable: false,
  ...options,
  ...binding,
  placeholder: getDateHint(),
  meta: { ...meta, touched: meta.touched && !meta.error?.includes('reset') },
});

/**
 * While `isEditing` is set, the input gets an empty value and no placeholder, but the value in the
 * form stays until `onChange` is called. The flag is taken out of the options, so it does not
 * reach the input.
 */
const getCardProps = (
  { input, placeholder, ...binding }: TextBinding,
  maxLength: number | undefined,
  { isEditing = false, ...options }: InputOptions & { isEditing?: boolean },
) => ({
  ...cardNumberInput,
  maxLength,
  ...options,
  ...binding,
  input: isEditing ? { ...input, value: '' } : input,
  placeholder: isEditing ? '' : placeholder,
});

interface PhonePart<Id> {
  key: Id;
  props?: InputOptions;
}

export const useFormik = <Id extends string>(
  form: FormState,
  tables: Tables<Id>,
  ref?: Ref<FormHandle>,
) => {
  // Renders the form again when the language changes. The tables translate their texts at each
  // render.
  useTranslations();
  const { bind, bindText, getSubmitHandler, showErrors } = useBindings(form, tables);
  // Without a dependency list, the handle is renewed with each render. Otherwise the parent would
  // call a `showErrors` that still reads old errors.
  useImperativeHandle(ref, () => ({ showErrors }));
  const isDisabled = (id: Id): boolean => tables.disabledKeys[id] === true;
  return {
    // Expects the id of the field that receives the focus, not of the one being submitted.
    handleSubmitEditing: (id: Id) => getSubmitHandler(id),

    getInputTextProps: (id: Id, options: InputOptions = {}) =>
      getTextProps(bindText(id), tables.max[id], options),

    getDateInputProps: (id: Id, options: InputOptions = {}) => getDateProps(bindText(id), options),

    getInputCreditCardProps: (id: Id, options: InputOptions & { isEditing?: boolean } = {}) =>
      getCardProps(bindText(id), tables.max[id], options),

    // Only the phone number has a default `maxLength`, which its `props` can replace. In both
    // parts the binding wins over `props`.
    getInputPhoneProps: (isoCode: PhonePart<Id>, phoneNumber: PhonePart<Id>) => ({
      isoCode: { ...isoCode.props, ...bindText(isoCode.key) },
      phoneNumber: {
        maxLength: tables.max[phoneNumber.key],
        ...phoneNumber.props,
        ...bindText(phoneNumber.key),
      },
    }),

    getCheckboxProps: (id: Id, { disabled = false }: { disabled?: boolean } = {}) => ({
      ...bind(id),
      checked: Boolean(form.values[id]),
      disabled: disabled || isDisabled(id),
    }),

    /** Selecting an option hides the error until `showErrors` runs. */
    getInputSelectableProps: (id: Id, { enabled = true }: { enabled?: boolean } = {}) => {
      const binding = bind(id);
      // Calls `setFieldTouched` directly, because the shared `onBlur` can only set the flag to
      // true.
      const onChange = (value: unknown) => {
        binding.input.onChange(value);
        form.setFieldTouched(binding.name, false);
      };
      return {
        ...binding,
        input: { ...binding.input, onChange },
        enabled: enabled && !isDisabled(id),
      };
    },

    // The empty label must follow the spread to replace the one from the table.
    getInputSegmentedProps: (id: Id) => ({ ...bind(id), label: '' }),
  };
};
