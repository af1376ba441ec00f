import { Fragment, memo, type ReactElement } from 'react';

import { useTexts } from '#/components/text';
import type { TranslationKey } from '#/config/texts/translationKeys';
import type { PersonField } from '#/models/person/PersonValues';

import { getPartLabel, getPartOrder } from '../dates/dateParts';
import { useFormValue } from '../engine/useFormContent';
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
import { getLongestMemberNumber } from '../validation/tripValidators';
import { type AskedField, askedFields, type DrawnField } from './askedFields';

declare module '#/models/forms/FormFields' {
  interface FormFields {
    person: PersonField;
  }
}

type FieldAddition = Pick<
  FormUIInputTextProps,
  'children' | 'maxLength' | 'showErrorMessageProfileDateNumber'
>;

type CountryList = ModalOptions & Pick<PickerOptions, 'showFlags'>;

interface PersonFieldsProps {
  /** What is asked, in this order. */
  names: readonly DrawnField[];
  /** What is settled, and nobody changes here. */
  locked?: readonly PersonField[];
  /** The page's own words. */
  labels?: Partial<Record<PersonField, TranslationKey>>;
  /** What the page adds to a field that is typed. */
  additions?: Partial<Record<PersonField, FieldAddition>>;
  /** How the page opens its lists of countries. */
  countryList?: CountryList;
}

interface FieldProps {
  name: DrawnField;
  label: string;
  placeholder?: string;
  isLocked: boolean;
  addition?: FieldAddition;
  countryList?: CountryList;
}

/** A number belongs to its programme: it comes and goes with it. */
const Programme = ({ name, label, placeholder, isLocked }: FieldProps) => {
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

const ProgrammeNumber = ({ name, label, placeholder, isLocked }: FieldProps) => {
  const fields = useFormFields<PersonField>();
  const programme = useFormValue('frequentFlyerProgram');
  if (!programme) return null;
  const hasDigitsOnly = getLongestMemberNumber(String(programme)) !== undefined;
  return renderFormUIInputText({
    ...fields.text(name, label, placeholder),
    editable: !isLocked,
    keyboardType: hasDigitsOnly ? KeyboardTypes.NUMERIC : KeyboardTypes.DEFAULT,
  });
};

type Fields = ReturnType<typeof useFormFields<PersonField>>;

const draw = (asked: AskedField, field: FieldProps, fields: Fields): ReactElement => {
  const { name, label, placeholder, isLocked } = field;
  const enabled = !isLocked;
  const text = { ...fields.text(name, label, placeholder), editable: enabled };
  switch (asked.kind) {
    case 'text':
      return renderFormUIInputText({ ...text, ...asked.settings, ...field.addition });
    case 'birthDate': {
      const order = getPartOrder().map(getPartLabel).join('/');
      return renderFormUIDateInput({ ...text, label: `${label} ${order}`, placeholder: order });
    }
    case 'country':
      return renderFormUICountrySelect({
        ...fields.country(name, label, placeholder),
        ...field.countryList,
        enabled,
      });
    case 'gender':
      return <Gender {...field} />;
    case 'paperDate':
      return renderProfileInputDate({ name, label, editable: enabled });
    case 'phone':
      return renderFormUIInputPhone({ ...fields.phone(name, label, placeholder), enabled });
    case 'programme':
      return <Programme {...field} />;
    case 'programmeNumber':
      return <ProgrammeNumber {...field} />;
    case 'relationship':
      return renderFormUIRelationshipSelect({
        ...fields.picker(name, label, placeholder),
        enabled,
      });
    case 'tick':
      return renderCheckBox(label, name, true, isLocked);
  }
};

const Gender = ({ name, label, isLocked }: FieldProps) => {
  const t = useTexts();
  const options = [
    { key: 'M', value: 'M', label: t('TRANSACT_PAX_MALE') },
    { key: 'F', value: 'F', label: t('TRANSACT_PAX_FEMALE') },
  ];
  return renderSelectableGroup(label, name, options, !isLocked);
};

/**
 * The fields of a person, wherever somebody fills them in. What is typed is in the form around them; the page that
 * made the form checks it with `rulesOf` and saves it.
 */
export const PersonFields = memo(
  ({ names, locked = [], labels = {}, additions = {}, countryList }: PersonFieldsProps) => {
    const t = useTexts();
    const fields = useFormFields<PersonField>();
    return names.map((name) => {
      const asked: AskedField = askedFields[name];
      const isLocked = locked.includes(name);
      const field = {
        name,
        label: t(labels[name] ?? asked.label),
        // It asks for something, and here nobody can answer.
        placeholder: isLocked ? undefined : asked.placeholder && t(asked.placeholder),
        isLocked,
        addition: additions[name],
        countryList,
      };
      return <Fragment key={name}>{draw(asked, field, fields)}</Fragment>;
    });
  },
);
