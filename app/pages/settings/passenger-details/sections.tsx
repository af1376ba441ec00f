import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Link } from '#/components/controls/link';
import { PersonFields } from '#/components/form/person/PersonFields';
import { Text, useTexts } from '#/components/text';
import type { TranslationKey } from '#/config/texts/translationKeys';

import { noted } from './passengerDetailValidation';

const Section = ({ title, children }: { title: TranslationKey; children: ReactNode }) => {
  const t = useTexts();
  return (
    <View style={styles.section}>
      <Text level={2} variant="heading" style={styles.heading}>
        {t(title)}
      </Text>
      {children}
    </View>
  );
};

interface Props {
  onPressBenefits: () => unknown;
}

/** All that a guest can note. */
export const Sections = ({ onPressBenefits }: Props) => {
  const t = useTexts();
  return (
    <>
      <Section title="NATIVE_SETTINGS_PASSENGER_DETAILS_PASSENGER_INFORMATION">
        <PersonFields names={noted.person} />
      </Section>
      <Section title="NATIVE_PAGETITLE_FREQUENT_FLYER_NUMBER">
        <PersonFields names={noted.programme} />
        <Link underline onPress={onPressBenefits}>
          {t('NATIVE_SETTINGS_PASSENGER_DETAILS_BENEFITS')}
        </Link>
      </Section>
      <Section title="NATIVE_SETTINGS_PASSENGER_DETAILS_PASSPORT_LABEL">
        <PersonFields names={noted.passport} />
      </Section>
      <Section title="NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_EMERGENCY_CONTACT_NAME">
        <PersonFields names={noted.contact} />
      </Section>
    </>
  );
};

const styles = StyleSheet.create({
  section: { gap: 8 },
  heading: { paddingBottom: 8 },
});
