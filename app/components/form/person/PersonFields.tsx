import { Fragment, memo, type ReactElement } from 'react';

import { useTranslations } from '#/components/text';
import type { TranslationKey } from '#/config/texts/translationKeys';
import type { PersonField } from '#/models/person/PersonValues';

import { getPartPlaceholder, getPartOrder } from '../dates/dateParts';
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

declare module '#/models/forms/FormFields' {
  interface FormFields {
    person: PersonField;
  }
}

type ExtraFieldProps = Pick<
  FormUIInputTextProps,
  'children' | 'maxLength' | 'showErrorMessageProfileDateNumber'
>;

type CountryPickerOptions = ModalOptions & Pick<PickerOptions, 'showFlags'>;

interface PersonFieldsProps {
  /** What is asked, in this order. */
  names: readonly PersonFormField[];
  /** What is settled, and nobody changes here. */
  locked?: readonly PersonField[];
  /** The page's own words. */
  labels?: Partial<Record<PersonField, TranslationKey>>;
  /** What the page adds to a field that is typed. */
  extraProps?: Partial<Record<PersonField, ExtraFieldProps>>;
  /** How the page opens its lists of countries. */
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

/** A number belongs to its programme: it comes and goes with it. */
const FrequentFlyerProgramField = ({ name, label, placeholder, isLocked }: FieldProps) => {
  const fields = useFormFields<PersonField>();
  const { change } = useFormController();
  return renderFormUIFFProgram({
    ...fields.picker(name, label, placeholder),
    enabled: !isLocked,
    onChange: (programme) => {
      if (!programme) change('frequentFlyerNumber', '');
    },
  });
};

const FrequentFlyerNumberField = ({ name, label, placeholder, isLocked }: FieldProps) => {
  const fields = useFormFields<PersonField>();
  const programme = useFormValue('frequentFlyerProgram');
  if (!programme) return null;
  const hasDigitsOnly = getMaxMemberNumberLength(String(programme)) !== undefined;
  return renderFormUIInputText({
    ...fields.text(name, label, placeholder),
    editable: !isLocked,
    keyboardType: hasDigitsOnly ? KeyboardTypes.NUMERIC : KeyboardTypes.DEFAULT,
  });
};

type Fields = ReturnType<typeof useFormFields<PersonField>>;

const renderField = (
  asked: PersonFieldDefinition,
  field: FieldProps,
  fields: Fields,
): ReactElement => {
  const { name, label, placeholder, isLocked } = field;
  const enabled = !isLocked;
  const text = { ...fields.text(name, label, placeholder), editable: enabled };
  switch (asked.kind) {
    case 'text':
      return renderFormUIInputText({ ...text, ...asked.settings, ...field.extraProps });
    case 'birthDate': {
      const order = getPartOrder().map(getPartPlaceholder).join('/');
      return renderFormUIDateInput({ ...text, label: `${label} ${order}`, placeholder: order });
    }
    case 'country':
      return renderFormUICountrySelect({
        ...fields.country(name, label, placeholder),
        ...field.countryPickerOptions,
        enabled,
      });
    case 'gender':
      return <GenderField {...field} />;
    case 'paperDate':
      return renderProfileInputDate({ name, label, editable: enabled });
    case 'phone':
      return renderFormUIInputPhone({ ...fields.phone(name, label, placeholder), enabled });
    case 'programme':
      return <FrequentFlyerProgramField {...field} />;
    case 'programmeNumber':
      return <FrequentFlyerNumberField {...field} />;
    case 'relationship':
      return renderFormUIRelationshipSelect({
        ...fields.picker(name, label, placeholder),
        enabled,
      });
    case 'tick':
      return renderCheckBox(label, name, true, isLocked);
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
 * The fields of a person, wherever somebody fills them in. What is typed is in the form around them; the page that
 * made the form checks it with `getFieldValidators` and saves it.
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
      const asked: PersonFieldDefinition = personFieldDefinitions[name];
      const isLocked = locked.includes(name);
      const field = {
        name,
        label: t(labels[name] ?? asked.label),
        // It asks for something, and here nobody can answer.
        placeholder: isLocked ? undefined : asked.placeholder && t(asked.placeholder),
        isLocked,
        extraProps: extraProps[name],
        countryPickerOptions,
      };
      return <Fragment key={name}>{renderField(asked, field, fields)}</Fragment>;
    });
  },
);
