import type { ReactElement } from 'react';
import { getDateHint } from '#/config/dates/dateLocale';
import type { FieldName } from '#/models/forms/FormFields';
import { getFFPOptionList, type LabeledOption } from '#/models/forms/frequentFlyerPrograms';
import { getRelationshipOptionList, getRelationshipLabel } from '#/models/forms/relationships';
import { cardNumberInput } from './cards/cardNumberInput';
import { expiryInput } from './cards/expiryInput';
import { stateOptionList } from './countryOptions';
import { dateInput } from './dates/dateInput';
import { FormUIInputDateProfile, type FormUIInputDateProps } from './dates/FormUIInputDateProfile';
import { Field, type FieldOptions } from './engine/Field';
import { FormInputCheckbox, type FormInputCheckboxProps } from './FormInputCheckbox';
import { FormUIInputCreditcard, type FormUIInputCreditcardProps } from './FormUIInputCreditcard';
import { FormUIInputPhone, type FormUIInputPhoneProps } from './FormUIInputPhone';
import { FormUIInputText, type FormUIInputTextProps } from './FormUIInputText';
import { type ModalOptions, openPicker, type PickerOption, type PickerOptions } from './openPicker';
import { SelectableGroup, type SelectableGroupProps } from './SelectableGroup';
import { FormInputSegmented, type FormInputSegmentedProps } from './segmented/FormInputSegmented';
import { asText } from './validation/fieldValidator';

/*
 * Each function renders one kind of field, which is connected to the value at `name` in the
 * surrounding form. Call them inside a component created with `withForm`.
 */

type TextOptions = Omit<FormUIInputTextProps, 'name' | 'refName'> &
  FieldOptions & {
    enabledOnPress?: boolean;
  };

const splitFieldOptions = <Options extends FieldOptions>({
  name,
  validate,
  onChange,
  format,
  normalize,
  ...props
}: Options) => ({ field: { name, validate, onChange, format, normalize }, props });

export const renderFormUIInputText = ({
  enabledOnPress = true,
  ...options
}: TextOptions): ReactElement => {
  const { field, props } = splitFieldOptions(options);
  return (
    <Field
      {...field}
      component={FormUIInputText}
      props={{
        clearButton: true,
        ...props,
        onPress: enabledOnPress ? props.onPress : undefined,
        refName: field.name,
      }}
    />
  );
};

interface PickerFieldOptions extends TextOptions, ModalOptions {
  options?: readonly PickerOption[];
  enabled?: boolean;
  showSearch?: boolean;
  isPassportItem?: boolean;
  showFlags?: boolean;
}

interface PickerConfig extends PickerFieldOptions {
  picker: PickerOptions;
  toListValue?: (stored: unknown) => unknown;
  toStoredValue?: (value: unknown) => unknown;
}

const renderPicker = ({
  enabled = true,
  showSearch = true,
  isPassportItem = false,
  showFlags = false,
  statusBarColor,
  modalPresentationStyle = 'fullScreen',
  picker,
  toListValue = (value) => value,
  toStoredValue = (value) => value,
  onPress,
  ...field
}: PickerConfig): ReactElement => {
  const openOptions = (formValue: unknown, selectValue: (value: unknown) => void) => {
    const shared = {
      selected: toListValue(formValue),
      title: field.label,
      isPassportItem,
      showSearch,
      showFlags,
    };
    openPicker({ ...shared, ...picker }, (selected) => selectValue(toStoredValue(selected)), {
      statusBarColor,
      modalPresentationStyle,
    });
  };
  return renderFormUIInputText({
    editable: false,
    ...field,
    icon: enabled ? field.icon : null,
    onPress: enabled ? (onPress ?? openOptions) : undefined,
  });
};

export const renderFormUIDropDown = ({
  options = [],
  ...field
}: PickerFieldOptions): ReactElement =>
  renderPicker({
    inputTransformer: (formValue: unknown) =>
      options.find(({ value }) => value === formValue)?.text,
    ...field,
    picker: { list: options },
  });

export const renderFormUICountrySelect = ({
  onPress: _onPress,
  ...options
}: PickerFieldOptions): ReactElement => renderFormUIDropDown(options);

export const renderFormUIStatePicker = ({
  countryCode,
  ...options
}: Omit<PickerFieldOptions, 'options'> & { countryCode?: string | null }): ReactElement =>
  renderFormUIDropDown({ ...options, options: stateOptionList(countryCode ?? '') });

type LabeledPickerOptions = Omit<PickerFieldOptions, 'options'> & {
  options?: readonly LabeledOption[];
};

const toPickerList = (options: readonly LabeledOption[]) =>
  options.map(({ key, value, label }) => ({ key, value, text: label }));

/** The first option of these lists is "none", which clears the field. */
const noneToNull = (value: unknown): unknown => (value === 'none' ? null : value);

export const renderFormUIFFProgram = ({
  options = getFFPOptionList(),
  ...field
}: LabeledPickerOptions): ReactElement =>
  renderPicker({
    inputTransformer: (formValue: unknown) =>
      options.find(({ value }) => value === formValue)?.label ?? '',
    ...field,
    picker: { list: toPickerList(options), originPageName: 'FFP' },
    toStoredValue: noneToNull,
  });

export const renderFormUIRelationshipSelect = ({
  options = getRelationshipOptionList(),
  ...field
}: LabeledPickerOptions): ReactElement => {
  const getLabel = (formValue: unknown) => getRelationshipLabel(asText(formValue));
  return renderPicker({
    inputTransformer: getLabel,
    ...field,
    picker: { list: toPickerList(options), showSearch: false },
    toListValue: getLabel,
    toStoredValue: noneToNull,
  });
};

export const renderFormUIDateInput = ({
  storefront: _storefront,
  ...options
}: TextOptions & { storefront?: unknown }): ReactElement =>
  renderFormUIInputText({
    ...dateInput,
    ...options,
    placeholder: getDateHint(),
  });

type DateFieldOptions = FormUIInputDateProps &
  FieldOptions &
  Pick<TextOptions, 'placeholder' | 'referenceContainer' | 'onSubmitEditing'> & {
    storefront?: unknown;
  };

export const renderProfileInputDate = (options: DateFieldOptions): ReactElement => {
  const { field, props } = splitFieldOptions(options);
  return <Field {...field} component={FormUIInputDateProfile} props={props} />;
};

type CardFieldOptions = Omit<FormUIInputCreditcardProps, 'name' | 'refName'> & FieldOptions;

export const renderFormUICreditCard = (options: CardFieldOptions): ReactElement => {
  const { field, props } = splitFieldOptions(options);
  return (
    <Field
      {...field}
      component={FormUIInputCreditcard}
      props={{
        ...cardNumberInput,
        ...props,
        refName: field.name,
      }}
    />
  );
};

export const renderFormUIExpiryInput = (options: CardFieldOptions): ReactElement =>
  renderFormUICreditCard({
    ...expiryInput,
    showScanIcon: false,
    ...options,
  });

export const renderFormUIInputPhone = (
  options: Omit<FormUIInputPhoneProps, 'refName'> & FieldOptions,
): ReactElement => {
  const { field, props } = splitFieldOptions(options);
  return (
    <Field
      {...field}
      component={FormUIInputPhone}
      props={{ showRightIcons: false, ...props, refName: field.name }}
    />
  );
};

export const renderCheckBox = (
  label: FormInputCheckboxProps['label'],
  name: FieldName,
  options?: Pick<FormInputCheckboxProps, 'checkMetaAndChanged' | 'disabled' | 'checked'>,
): ReactElement => (
  <Field component={FormInputCheckbox} name={name} props={{ label, ...options }} />
);

export const renderSegmentedInput = (
  label: FormInputSegmentedProps['label'],
  name: FieldName,
  options: FormInputSegmentedProps['options'] = [],
  light = false,
  isSwipable = false,
  _borderRadius = 10,
  enabled = true,
): ReactElement => (
  <Field
    component={FormInputSegmented}
    name={name}
    props={{ label, options, light, isSwipable, enabled }}
  />
);

export const renderSelectableGroup = (
  label: string,
  name: FieldName,
  options: SelectableGroupProps['options'] = [],
  enabled = true,
): ReactElement => (
  <Field component={SelectableGroup} name={name} props={{ label, options, enabled }} />
);
