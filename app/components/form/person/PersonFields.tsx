/*
 * Draws the fields of a person by looking up each name in `personFieldDefinitions` and choosing a
 * renderer by the kind found there. `PersonFields` settles the label, placeholder and lock of a
 * field, and `renderField` turns them into props for the shared render functions. Kinds that need
 * hooks of their own are separate components, since `renderField` runs in a loop whose length can
 * change. The two frequent flyer fields work together through the form: the number shows only
 * while a program is set, and clearing the program empties it.
 */
import { Fragment, memo, type ReactElement } from 'react';

import { useTranslations } from '#/components/text';
import { getDateHint } from '#/config/dates/dateLocale';
import type { TranslationKey } from '#/config/texts/translationKeys';
import type { PersonField } from '#/models/person/PersonValues';

import { useFormValue } from '../engine/useFormSelector';
import { useFormController } from '../engine/withForm';
import type { FormUIInputTextProps } from '../FormUIInputText';
import { KeyboardTypes } from '../keyboardTypes';
import type { ModalOptions, PickerOptions } from '../openPicker';
import {
  renderCheckBox,
  renderFormUICountrySelect,
  renderFormUIDateInput,
  renderFormUIFFProgram,
  renderFormUIInputPhone,
  renderFormUIInputText,
  renderFormUIRelationshipSelect,
  renderProfileInputDate,
  renderSelectableGroup,
} from '../renderFields';
import { useFormFields } from '../useFormFields';
import { getMaxMemberNumberLength } from '../validation/tripValidators';
import {
  type PersonFieldDefinition,
  personFieldDefinitions,
  type PersonFormField,
} from './personFieldDefinitions';

/**
 * Adds the names of a person's fields to the shared interface by declaration merging, so this
 * module must be part of the compilation for them to be known there.
 */
declare module '#/models/forms/FormFields' {
  interface FormFields {
    person: PersonField;
  }
}

type ExtraFieldProps = Pick<
  FormUIInputTextProps,
  'children' | 'hint' | 'maxLength' | 'showErrorMessageProfileDateNumber'
>;

/**
 * Mixes settings of the modal and of the list in it, which `openPicker` takes as two arguments.
 */
type CountryPickerOptions = ModalOptions & Pick<PickerOptions, 'showFlags'>;

interface PersonFieldsProps {
  names: readonly PersonFormField[];
  locked?: readonly PersonField[];
  /**
   * Replace the default labels; these are translation keys, while `label` in `FieldProps` is
   * already translated.
   */
  labels?: Partial<Record<PersonField, TranslationKey>>;
  extraProps?: Partial<Record<PersonField, ExtraFieldProps>>;
  countryPickerOptions?: CountryPickerOptions;
}

interface FieldProps {
  name: PersonFormField;
  label: string;
  placeholder?: string;
  isLocked: boolean;
  extraProps?: ExtraFieldProps;
  countryPickerOptions?: CountryPickerOptions;
}

const FrequentFlyerProgramField = ({ name, label, placeholder, isLocked }: FieldProps) => {
  const fields = useFormFields<PersonField>();
  const { change } = useFormController();
  return renderFormUIFFProgram({
    ...fields.picker(name, label, placeholder),
    enabled: !isLocked,
    // Only an emptied program clears the number. Changing from one program to another keeps it.
    onChange: (program) => {
      if (!program) change('frequentFlyerNumber', '');
    },
  });
};

const FrequentFlyerNumberField = ({ name, label, placeholder, isLocked }: FieldProps) => {
  const fields = useFormFields<PersonField>();
  const program = useFormValue('frequentFlyerProgram');
  // Stays below the hooks, which have to run on every render.
  if (!program) return null;
  // A known maximum length is taken to mean a number of digits only, as for QV; KE has none, so it
  // gets the default keyboard.
  const hasDigitsOnly = getMaxMemberNumberLength(String(program)) !== undefined;
  return renderFormUIInputText({
    ...fields.text(name, label, placeholder),
    editable: !isLocked,
    keyboardType: hasDigitsOnly ? KeyboardTypes.NUMERIC : KeyboardTypes.DEFAULT,
  });
};

type Fields = ReturnType<typeof useFormFields<PersonField>>;

const renderField = (
  definition: PersonFieldDefinition,
  field: FieldProps,
  fields: Fields,
): ReactElement => {
  const { name, label, placeholder, isLocked } = field;
  const enabled = !isLocked;
  const text = { ...fields.text(name, label, placeholder), editable: enabled };
  switch (definition.kind) {
    case 'text':
      // The last spread wins: a `maxLength` in `extraProps` replaces the 50 from the settings of a
      // name.
      return renderFormUIInputText({ ...text, ...definition.settings, ...field.extraProps });
    case 'birthDate':
      return renderFormUIDateInput({
        ...text,
        ...field.extraProps,
        label: `${label} ${getDateHint()}`,
      });
    case 'country':
      return renderFormUICountrySelect({
        ...fields.country(name, label, placeholder),
        ...field.countryPickerOptions,
        enabled,
      });
    case 'gender':
      return <GenderField {...field} />;
    case 'documentDate':
      // This renderer gets neither the placeholder nor `extraProps`.
      return renderProfileInputDate({ name, label, editable: enabled });
    case 'phone':
      return renderFormUIInputPhone({ ...fields.phone(name, label, placeholder), enabled });
    case 'program':
      return <FrequentFlyerProgramField {...field} />;
    case 'programNumber':
      return <FrequentFlyerNumberField {...field} />;
    case 'relationship':
      return renderFormUIRelationshipSelect({
        ...fields.picker(name, label, placeholder),
        enabled,
      });
    case 'checkbox':
      return renderCheckBox(label, name, { checkMetaAndChanged: true, disabled: isLocked });
  }
};

const GenderField = ({ name, label, isLocked }: FieldProps) => {
  const t = useTranslations();
  const options = [
    { key: 'M', value: 'M', label: t('TRANSACT_PAX_MALE') },
    { key: 'F', value: 'F', label: t('TRANSACT_PAX_FEMALE') },
  ];
  return renderSelectableGroup(label, name, options, !isLocked);
};

/**
 * The fields for a person's data, as all forms use them. The values are in the surrounding form.
 * Its page validates them with `getFieldValidators` and saves them.
 */
export const PersonFields = memo(
  ({
    names,
    locked = [],
    labels = {},
    extraProps = {},
    countryPickerOptions,
  }: PersonFieldsProps) => {
    const t = useTranslations();
    const fields = useFormFields<PersonField>();
    return names.map((name) => {
      // The wider type makes `placeholder` readable for each kind, as some entries have none.
      const definition: PersonFieldDefinition = personFieldDefinitions[name];
      const isLocked = locked.includes(name);
      // A locked field shows no placeholder, even if it is empty.
      const field = {
        name,
        label: t(labels[name] ?? definition.label),
        placeholder: isLocked ? undefined : definition.placeholder && t(definition.placeholder),
        isLocked,
        extraProps: extraProps[name],
        countryPickerOptions,
      };
      // The name is the key, so `names` must not repeat one.
      return <Fragment key={name}>{renderField(definition, field, fields)}</Fragment>;
    });
  },
);
