/*
 * Arranges the travel details fields in four titled sections: person, frequent flyer program,
 * passport and emergency contact. The field names come from `passengerDetailFields`, which the
 * validation reads too, so a name added to a list there is both shown and validated.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import Link from '#/components/controls/link/Link';
import { PersonFields } from '#/components/form/person/PersonFields';
import { Text, useTranslations } from '#/components/text';
import type { TranslationKey } from '#/config/texts/translationKeys';

import { passengerDetailFields } from './passengerDetailValidation';

/**
 * Takes a translation key rather than a finished text, so the typing rejects a title without a
 * translation key. The heading level lets a screen reader jump from section to section.
 */
const Section = ({ title, children }: { title: TranslationKey; children: ReactNode }) => {
  const t = useTranslations();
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

/**
 * No values or handlers pass through here: the fields get names alone, so they have to be rendered
 * inside the form. The benefits link belongs to the program section and leaves the choice of
 * screen to the caller.
 */
export const PassengerDetailsSections = ({ onPressBenefits }: Props) => {
  const t = useTranslations();
  return (
    <>
      <Section title="NATIVE_SETTINGS_PASSENGER_DETAILS_PASSENGER_INFORMATION">
        <PersonFields names={passengerDetailFields.person} />
      </Section>
      <Section title="NATIVE_PAGETITLE_FREQUENT_FLYER_NUMBER">
        <PersonFields names={passengerDetailFields.program} />
        <Link underline onPress={onPressBenefits}>
          {t('NATIVE_SETTINGS_PASSENGER_DETAILS_BENEFITS')}
        </Link>
      </Section>
      <Section title="NATIVE_SETTINGS_PASSENGER_DETAILS_PASSPORT_LABEL">
        <PersonFields names={passengerDetailFields.passport} />
      </Section>
      <Section title="NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_EMERGENCY_CONTACT_NAME">
        <PersonFields names={passengerDetailFields.contact} />
      </Section>
    </>
  );
};

const styles = StyleSheet.create({
  section: { gap: 8 },
  heading: { paddingBottom: 8 },
});
