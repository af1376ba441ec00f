import { type FormSnapshot, useFormValue } from '#/components/form/engine/useFormSelector';
import { PersonFields } from '#/components/form/person/PersonFields';
import { renderCheckBox } from '#/components/form/renderFields';
import { Text, useTranslations } from '#/components/text';

import { usePassenger } from '../PassengerContext';
import { personFields, sections } from '../passengerFields';
import { FormSection } from './FormSection';
import { SectionSummary, type SummaryLine } from './SectionSummary';

const TEXT_PREFIX = 'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_';

const lines: readonly SummaryLine[] = [
  { field: 'emergencyContactFirstName', label: 'NATIVE_EMERGENCY_LABEL_FIRST_NAME' },
  { field: 'emergencyContactLastName', label: 'NATIVE_EMERGENCY_LABEL_LAST_NAME' },
  { field: 'emergencyContactPhoneNumber', label: `${TEXT_PREFIX}EMERGENCY_CONTACT_PHONE` },
  { field: 'emergencyContactRelationship', label: 'NATIVE_EMERGENCY_LABEL_RELATIONSHIP' },
];

const getMissingLines = ({ errors }: FormSnapshot) => lines.filter(({ field }) => errors[field]);

const LABELS = { emergencyContactPhoneNumber: `${TEXT_PREFIX}CONTACT_NUMBER` } as const;

export const EmergencyContactSection = () => {
  const t = useTranslations();
  const { isContactTracingUSA, isFirstOfSeveral, formOptions } = usePassenger();
  const isDeclined = Boolean(useFormValue('emergencyContactOptOut'));
  const hasContact = Boolean(useFormValue('emergencyContactLastName'));
  return (
    <FormSection
      section={sections.EMERGENCY_CONTACT}
      titleIcon={hasContact || isDeclined ? undefined : false}
      summary={<SectionSummary lines={getMissingLines} />}
    >
      {isContactTracingUSA && (
        <Text style={{ marginBottom: 12 }}>
          {t('NATIVE_EMERGENCY_LABEL_EMERGENCY_CONTACT_MESSAGE')}
        </Text>
      )}
      {(formOptions.canDeclineContact || isDeclined) &&
        renderCheckBox(
          t(
            isContactTracingUSA
              ? 'NATIVE_EMERGENCY_LABEL_EMERGENCY_CONTACT_USA'
              : 'NATIVE_EMERGENCY_LABEL_EMERGENCY_CONTACT',
          ),
          'emergencyContactOptOut',
          { checkMetaAndChanged: false },
        )}
      {isDeclined ? (
        <Text tone="secondary">{t('NATIVE_EMERGENCY_LABEL_EMERGENCY_CONTACT_NOT_PROVIDED')}</Text>
      ) : (
        <PersonFields names={personFields[sections.EMERGENCY_CONTACT]} labels={LABELS} />
      )}
      {isFirstOfSeveral &&
        renderCheckBox(t('NATIVE_EMERGENCY_LABEL_FOR_ALL_PAX'), 'emergencyContactForAllPax')}
    </FormSection>
  );
};
