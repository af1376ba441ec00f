/*
 * Builds a sample form that puts the app's field renderers on one screen. `withForm` wraps the
 * body once under the name `storybook`, supplies the initial values and injects `handleSubmit`,
 * which the button at the bottom calls. Each renderer is a plain function that receives a field
 * name, and that name ties the control to its form value. Labels arrive through `texts`, so a
 * language change reaches the fields as new props.
 */
import { View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { countryOptionList } from '#/components/form/countryOptions';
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

/**
 * Merges a `storybook` entry into the shared FormFields interface at type level, with no effect at
 * run time. The interface belongs to the augmented module, so it doesn't clash with the FormFields
 * component below.
 */
declare module '#/models/forms/FormFields' {
  interface FormFields {
    storybook: 'code' | 'password' | 'country' | 'cardNumber' | 'cardExpiry' | 'trip' | 'consent';
  }
}

/**
 * `code` holds the dialling prefix and `value` the country code. The form's initial country is
 * 'MX', which matches `value`, not '52'. The same list feeds the phone field and the country
 * select.
 */
const countries = [
  { code: '52', name: 'México', value: 'MX' },
  { code: '1', name: 'Estados Unidos', value: 'US' },
  { code: '34', name: 'España', value: 'ES' },
];

/**
 * A function instead of a constant because the labels depend on the language passed in. The values
 * stay 'F' and 'M', so the form's initial 'F' matches in either language.
 */
const getGenders = (texts: SampleTexts) => [
  { key: 'F', value: 'F', label: texts.woman },
  { key: 'M', value: 'M', label: texts.man },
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

/**
 * Wrapped at module level so the component type stays the same between renders; wrapping inside
 * Forms would remount the form and lose typed input. Initial values must equal an option's `value`
 * to show as selected: 'return' matches the second trip option. Two segmented inputs share the
 * name `trip`, the second drawn on the blue background with an extra `true` argument.
 */
const FormFields = withForm<{ texts: SampleTexts }>({
  form: 'storybook',
  initialValues: { code: 'K7TQ2M', gender: 'F', trip: 'return', country: 'MX' },
})(({ texts, handleSubmit }: { texts: SampleTexts } & InjectedFormProps) => (
  <View>
    <TravelerFields texts={texts} />
    {renderFormUICountrySelect({
      name: 'country',
      label: texts.country,
      options: countryOptionList(countries),
      icon: 'ARROW_DOWN',
      showFlags: true,
    })}
    {renderFormUICreditCard({ name: 'cardNumber', label: texts.cardNumber, placeholder: '0000' })}
    {renderFormUIExpiryInput({ name: 'cardExpiry', label: texts.expiry, placeholder: 'MM/AA' })}
    {renderSelectableGroup(texts.gender, 'gender', getGenders(texts))}
    {renderSegmentedInput(texts.trip, 'trip', [
      { value: 'oneWay', label: texts.oneWay },
      { value: 'return', label: texts.return },
    ])}
    <View style={styles.blue}>
      {renderSegmentedInput(
        '',
        'trip',
        [
          { value: 'oneWay', label: texts.oneWay },
          { value: 'return', label: texts.return },
        ],
        true,
      )}
    </View>
    {renderCheckBox(texts.consent, 'consent')}
    <ButtonGeneral onPress={handleSubmit}>{texts.continue}</ButtonGeneral>
  </View>
));

export const Forms = ({ texts }: { texts: SampleTexts }) => (
  <Section title={texts.forms}>
    <FormFields texts={texts} />
  </Section>
);
