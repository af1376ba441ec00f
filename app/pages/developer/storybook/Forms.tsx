import { View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general';
import { countryOptionList } from '#/components/form/countryPicker';
import { type InjectedFormProps, withForm } from '#/components/form/engine/withForm';
import {
  renderCheckBox,
  renderFormUICountrySelect,
  renderFormUICreditCard,
  renderFormUIDateInput,
  renderFormUIExpiryInput,
  renderFormUIInputPhone,
  renderFormUIInputText,
  renderProfileInputDate,
  renderSegmentedInput,
  renderSelectableGroup,
} from '#/components/form/renderFields';
import { fieldValidators } from '#/components/form/validation/fieldValidators';

import type { Words } from './samples';
import { Section } from './Section';
import { styles } from './Storybook.styles';

declare module '#/models/forms/FormFields' {
  interface FormFields {
    storybook: 'code' | 'password' | 'country' | 'cardNumber' | 'cardExpiry' | 'trip' | 'consent';
  }
}

const countries = [
  { code: '52', name: 'México', value: 'MX' },
  { code: '1', name: 'Estados Unidos', value: 'US' },
  { code: '34', name: 'España', value: 'ES' },
];

const genders = (words: Words) => [
  { key: 'F', value: 'F', label: words.woman },
  { key: 'M', value: 'M', label: words.man },
];

const TravelerFields = ({ words }: { words: Words }) => (
  <>
    {renderFormUIInputText({
      name: 'firstName',
      label: words.firstName,
      placeholder: 'Ana',
      validate: fieldValidators.firstName,
    })}
    {renderFormUIInputText({ name: 'code', label: words.readOnly, editable: false })}
    {renderFormUIInputText({ name: 'password', label: words.password, isPassword: true })}
    {renderFormUIDateInput({ name: 'dateOfBirth', label: words.birthDate, placeholder: '05/03' })}
    {renderProfileInputDate({ name: 'passportExpiry', label: words.expiry })}
    {renderFormUIInputPhone({
      name: 'phone',
      label: words.phone,
      placeholder: '55 1234 5678',
      countryContent: countries,
      storefront: 'mx',
      validate: fieldValidators.phoneNumber,
    })}
  </>
);

const FormFields = withForm<{ words: Words }>({
  form: 'storybook',
  initialValues: { code: 'K7TQ2M', gender: 'F', trip: 'return', country: 'MX' },
})(({ words, handleSubmit }: { words: Words } & InjectedFormProps) => (
  <View>
    <TravelerFields words={words} />
    {renderFormUICountrySelect({
      name: 'country',
      label: words.country,
      options: countryOptionList(countries),
      icon: 'ARROW_DOWN',
      showFlags: true,
    })}
    {renderFormUICreditCard({ name: 'cardNumber', label: words.cardNumber, placeholder: '0000' })}
    {renderFormUIExpiryInput({ name: 'cardExpiry', label: words.expiry, placeholder: 'MM/AA' })}
    {renderSelectableGroup(words.gender, 'gender', genders(words))}
    {renderSegmentedInput(words.trip, 'trip', [
      { value: 'oneWay', label: words.oneWay },
      { value: 'return', label: words.return },
    ])}
    <View style={styles.blue}>
      {renderSegmentedInput(
        '',
        'trip',
        [
          { value: 'oneWay', label: words.oneWay },
          { value: 'return', label: words.return },
        ],
        true,
      )}
    </View>
    {renderCheckBox(words.consent, 'consent')}
    <ButtonGeneral onPress={handleSubmit}>{words.continue}</ButtonGeneral>
  </View>
));

/** Every kind of field of a form. The button leads to the first one that is wrong. */
export const Forms = ({ words }: { words: Words }) => (
  <Section title={words.forms}>
    <FormFields words={words} />
  </Section>
);
