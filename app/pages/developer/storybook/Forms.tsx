import { View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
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

import type { SampleTexts } from './sampleTexts';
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

const getGenders = (words: SampleTexts) => [
  { key: 'F', value: 'F', label: words.woman },
  { key: 'M', value: 'M', label: words.man },
];

const TravelerFields = ({ texts }: { texts: SampleTexts }) => (
  <>
    {renderFormUIInputText({
      name: 'firstName',
      label: texts.firstName,
      placeholder: 'Ana',
      validate: fieldValidators.firstName,
    })}
    {renderFormUIInputText({ name: 'code', label: texts.readOnly, editable: false })}
    {renderFormUIInputText({ name: 'password', label: texts.password, isPassword: true })}
    {renderFormUIDateInput({ name: 'dateOfBirth', label: texts.birthDate, placeholder: '05/03' })}
    {renderProfileInputDate({ name: 'passportExpiry', label: texts.expiry })}
    {renderFormUIInputPhone({
      name: 'phone',
      label: texts.phone,
      placeholder: '55 1234 5678',
      countryContent: countries,
      storefront: 'mx',
      validate: fieldValidators.phoneNumber,
    })}
  </>
);

const FormFields = withForm<{ words: SampleTexts }>({
  form: 'storybook',
  initialValues: { code: 'K7TQ2M', gender: 'F', trip: 'return', country: 'MX' },
})(({ words, handleSubmit }: { words: SampleTexts } & InjectedFormProps) => (
  <View>
    <TravelerFields texts={words} />
    {renderFormUICountrySelect({
      name: 'country',
      label: words.country,
      options: countryOptionList(countries),
      icon: 'ARROW_DOWN',
      showFlags: true,
    })}
    {renderFormUICreditCard({ name: 'cardNumber', label: words.cardNumber, placeholder: '0000' })}
    {renderFormUIExpiryInput({ name: 'cardExpiry', label: words.expiry, placeholder: 'MM/AA' })}
    {renderSelectableGroup(words.gender, 'gender', getGenders(words))}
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
export const Forms = ({ texts }: { texts: SampleTexts }) => (
  <Section title={texts.forms}>
    <FormFields words={texts} />
  </Section>
);
