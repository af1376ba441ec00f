import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { countryNameTransformer, countryOptionList } from '#/components/form/countryPicker';
import { type FieldReference, focusNextField } from '#/components/form/focusNextField';
import {
  renderFormUICountrySelect,
  renderFormUIFFProgram,
  renderFormUIInputPhone,
  renderFormUIInputText,
  renderFormUIMoreIntuitiveDateInput,
  renderFormUIRelationshipSelect,
  renderProfileInputDate,
  renderSelectableGroup,
} from '#/components/form/renderFields';
import { KeyboardTypes } from '#/components/form/keyboard-types';
import { Link } from '#/components/controls/link';
import { Text } from '#/components/text';
import type { KeyEnding } from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';
import type { FieldName } from '#/models/forms/FormFields';
import type { Country } from '#/reducers/country';

export interface SectionProps {
  countryContent: readonly Country[];
  storefront: string;
}

const { get } = TranslateManager;
type LabelKey = KeyEnding<'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_'>;
const labelOf = (field: LabelKey) => get(`NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_${field}`);

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <Text level={2} variant="heading" style={styles.heading}>
      {title}
    </Text>
    {children}
  </View>
);

/** Text fields among which the keyboard's "next" leads on. */
const useTextFields = () => {
  const [references] = useState<FieldReference[]>(() => []);
  return (name: FieldName, label: string) => ({
    name,
    label,
    referenceContainer: references,
    onSubmitEditing: (from: string) => focusNextField(references, from),
  });
};

export const PersonalSection = ({ countryContent, storefront }: SectionProps) => {
  const textField = useTextFields();
  return (
    <Section title={get('NATIVE_SETTINGS_PASSENGER_DETAILS_PASSENGER_INFORMATION')}>
      {renderFormUIInputText(textField('firstName', labelOf('FIRSTNAME')))}
      {renderSelectableGroup(labelOf('GENDER_LABEL'), 'gender', [
        { key: 'M', value: 'M', label: get('TRANSACT_PAX_MALE') },
        { key: 'F', value: 'F', label: get('TRANSACT_PAX_FEMALE') },
      ])}
      {renderFormUIMoreIntuitiveDateInput({ name: 'dateOfBirth', label: labelOf('BIRTHDAY') })}
      {renderFormUIInputText({
        ...textField('email', labelOf('EMAIL')),
        keyboardType: KeyboardTypes.EMAIL_ADDRESS,
        autoCapitalize: 'none',
      })}
      {renderFormUIInputPhone({
        ...textField('phone', labelOf('CONTACT_NUMBER')),
        countryContent,
        storefront,
        showRightIcons: true,
      })}
    </Section>
  );
};

interface FrequentFlyerProps {
  onPressBenefits: () => unknown;
}

export const FrequentFlyerSection = ({ onPressBenefits }: FrequentFlyerProps) => (
  <Section title={get('NATIVE_PAGETITLE_FREQUENT_FLYER_NUMBER')}>
    {renderFormUIFFProgram({
      name: 'frequentFlyerProgram',
      label: labelOf('FREQUENT_FLYER_NUMBER_TITLE'),
      icon: 'ARROW_DOWN',
    })}
    {renderFormUIInputText({
      name: 'frequentFlyerNumber',
      label: labelOf('FREQUENT_FLYER_NUMBER'),
    })}
    <Link underline onPress={onPressBenefits}>
      {get('NATIVE_SETTINGS_PASSENGER_DETAILS_BENEFITS')}
    </Link>
  </Section>
);

export const PassportSection = ({ countryContent }: SectionProps) => {
  const countryField = (name: FieldName, label: LabelKey) =>
    renderFormUICountrySelect({
      name,
      label: labelOf(label),
      icon: 'ARROW_DOWN',
      options: countryOptionList(countryContent),
      inputTransformer: countryNameTransformer(countryContent),
    });
  return (
    <Section title={get('NATIVE_SETTINGS_PASSENGER_DETAILS_PASSPORT_LABEL')}>
      {renderFormUIInputText({
        name: 'passportNumber',
        label: labelOf('PASSPORT'),
        autoCapitalize: 'characters',
      })}
      {renderProfileInputDate({ name: 'passportExpiry', label: labelOf('PASSPORT_EXPIRY') })}
      {countryField('passportIssuer', 'PASSPORT_ISSUER')}
      {countryField('passportNationality', 'PASSPORT_NATIONALITY')}
      {countryField('passportResidence', 'PASSPORT_RESIDENCY')}
      {renderFormUIInputText({
        name: 'ktn',
        label: get('NATIVE_PASSENGER_INFO_SECTION_KTN_KTN'),
      })}
    </Section>
  );
};

export const EmergencySection = ({ countryContent, storefront }: SectionProps) => {
  const textField = useTextFields();
  return (
    <Section title={labelOf('EMERGENCY_CONTACT_NAME')}>
      {renderFormUIInputText(
        textField('emergencyContactFirstName', get('NATIVE_EMERGENCY_LABEL_FIRST_NAME')),
      )}
      {renderFormUIInputText(
        textField('emergencyContactLastName', get('NATIVE_EMERGENCY_LABEL_LAST_NAME')),
      )}
      {renderFormUIInputPhone({
        ...textField('emergencyContactPhoneNumber', labelOf('EMERGENCY_CONTACT_PHONE')),
        countryContent,
        storefront,
        showRightIcons: true,
      })}
      {renderFormUIRelationshipSelect({
        name: 'emergencyContactRelationship',
        label: get('NATIVE_EMERGENCY_LABEL_RELATIONSHIP'),
        icon: 'ARROW_DOWN',
      })}
    </Section>
  );
};

const styles = StyleSheet.create({
  section: { gap: 8 },
  heading: { paddingBottom: 8 },
});
