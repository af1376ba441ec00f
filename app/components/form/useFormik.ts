import { createRef, type Ref, type RefObject, useImperativeHandle, useState } from 'react';
import { useStableCallback } from '#/components/page/useStableCallback';
import { useTranslations } from '#/components/text';
import type { TranslationKey } from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';
import { padDateParts, formatDateInput, toStoredDate } from '#/models/forms/dateText';
import { type FormValues, getAtPath } from '#/models/forms/valuePath';
import { memoizeByKey } from './memoizeByKey';
import type { SchemaForm } from './engine/useSchemaForm';
import type { FormikUIInputTextProps, SchemaInput, SchemaMeta } from './text/FormikUIInputText';
import type { Focusable } from './text/AccessibleTextInput';
import { asText } from './validation/fieldValidator';
import type { FormSchema } from './validation/schema';
import {
  formUICreditCardInputTransformer,
  formUICreditCardOutputTransformer,
} from './validation/transformers';

type Texts<Id extends string> = Partial<Record<Id, () => string | undefined>>;

/** For the tables of a form: a text that is looked up each time it is drawn. */
export const text = (key: TranslationKey) => () => TranslateManager.get(key);

/** The tables of a schema form, by field id. One module a form exports them. */
export interface FormConfig<Id extends string = string> {
  keys: Readonly<Record<Id, string>>;
  /** Where each field's value lies; left out when every value lies at the top under its id. */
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

type Tables<Id extends string> = Omit<
  FormConfig<Id>,
  'defaultValues' | 'validationSchema' | 'names'
> & { names: Readonly<Record<NoInfer<Id>, string>> };

type InputOptions = Omit<
  FormikUIInputTextProps,
  'input' | 'meta' | 'innerRef' | 'scrollTargetRef' | 'label' | 'name'
>;

/** What the page around a form can ask of it. */
export interface FormHandle {
  /** Names all that is missing or wrong, and leads to the first of it. */
  showErrors: () => void;
}

interface Binding {
  input: Required<SchemaInput>;
  meta: SchemaMeta;
  name: string;
  label: string;
}

interface TextBinding extends Binding {
  innerRef: RefObject<Focusable | null>;
  scrollTargetRef: RefObject<Focusable | null>;
  placeholder: string;
}

type Handlers = Pick<Required<SchemaInput>, 'onChange' | 'onBlur'>;

const showDateValue = (value: unknown): string => formatDateInput(asText(value));

/** What every input gets of its form. */
const useBindings = <Id extends string>(form: FormState, tables: Tables<Id>) => {
  const setValue = useStableCallback(form.setFieldValue);
  const setTouched = useStableCallback(form.setFieldTouched);
  const [{ referenceOf, placeOf, submitHandlerOf, handlersOf }] = useState(() => {
    const references = memoizeByKey((): RefObject<Focusable | null> => createRef());
    return {
      referenceOf: references,
      placeOf: memoizeByKey((): RefObject<Focusable | null> => createRef()),
      submitHandlerOf: memoizeByKey((id) => () => references(id).current?.focus()),
      handlersOf: memoizeByKey((name): Handlers => ({
        onChange: (value, validate = true) => setValue(name, value, validate),
        onBlur: (validate = true) => setTouched(name, true, validate),
      })),
    };
  });

  const bind = (id: Id): Binding => {
    const name = tables.names[id];
    return {
      input: { value: getAtPath(form.values, name), ...handlersOf(name) },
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
    innerRef: referenceOf(id),
    scrollTargetRef: placeOf(id),
    placeholder: tables.placeholders[id]?.() ?? '',
  });
  const showErrors = () => {
    const fields = Object.entries<string>(tables.names);
    const wrong = fields.filter(([, name]) => asText(getAtPath(form.errors, name)));
    wrong.forEach(([, name]) => setTouched(name));
    const [first] = wrong;
    if (first) placeOf(first[0]).current?.focus();
  };
  return { bind, bindText, submitHandlerOf, showErrors };
};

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

/** A typed date. "reset" in an error is a signal for the form and not for the person. */
const getDateProps = ({ meta, ...binding }: TextBinding, options: InputOptions) => ({
  inputTransformer: showDateValue,
  outputTransformer: toStoredDate,
  normalizeText: padDateParts,
  autoCorrect: false,
  editable: false,
  keyboardType: 'numeric' as const,
  ...options,
  ...binding,
  meta: { ...meta, touched: meta.touched && !meta.error?.includes('reset') },
});

/** A card's number. While a kept card is edited the field stays empty: its number never comes here. */
const getCardProps = (
  { input, placeholder, ...binding }: TextBinding,
  maxLength: number | undefined,
  { isEditing = false, ...options }: InputOptions & { isEditing?: boolean },
) => ({
  inputTransformer: formUICreditCardInputTransformer,
  outputTransformer: formUICreditCardOutputTransformer,
  keyboardType: 'numeric' as const,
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

/**
 * Turns the state of a schema form and its tables into the properties of its inputs, each by its field's id. The page
 * around the form may hold on to it by `ref`.
 */
export const useFormik = <Id extends string>(
  form: FormState,
  tables: Tables<Id>,
  ref?: Ref<FormHandle>,
) => {
  // The tables look their texts up by themselves.
  useTranslations();
  const { bind, bindText, submitHandlerOf, showErrors } = useBindings(form, tables);
  useImperativeHandle(ref, () => ({ showErrors }));
  const isDisabled = (id: Id): boolean => tables.disabledKeys[id] === true;
  return {
    /** A handler that moves the focus to the field with this id. */
    handleSubmitEditing: (id: Id) => submitHandlerOf(id),

    getInputTextProps: (id: Id, options: InputOptions = {}) =>
      getTextProps(bindText(id), tables.max[id], options),

    getDateInputProps: (id: Id, options: InputOptions = {}) => getDateProps(bindText(id), options),

    getInputCreditCardProps: (id: Id, options: InputOptions & { isEditing?: boolean } = {}) =>
      getCardProps(bindText(id), tables.max[id], options),

    /** The two halves of a phone, each with what it is to get besides. */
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

    /** A choice among a few options. Its error stays hidden until the form shows it. */
    getInputSelectableProps: (id: Id, { enabled = true }: { enabled?: boolean } = {}) => {
      const binding = bind(id);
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

    getInputSegmentedProps: (id: Id) => ({ ...bind(id), label: '' }),
  };
};
