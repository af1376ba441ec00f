import { type FormContent, useFormValue } from '#/components/form/engine/useFormContent';
import { PersonFields } from '#/components/form/person/PersonFields';
import { renderCheckBox } from '#/components/form/renderFields';
import { Text, useTexts } from '#/components/text';

import { usePassenger } from '../PassengerContext';
import { personFields, sections } from '../passengerFields';
import { FormSection } from './FormSection';
import { Summary, type SummaryLine } from './Summary';

const FIELD = 'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_';

const lines: readonly SummaryLine[] = [
  { field: 'emergencyContactFirstName', label: 'NATIVE_EMERGENCY_LABEL_FIRST_NAME' },
  { field: 'emergencyContactLastName', label: 'NATIVE_EMERGENCY_LABEL_LAST_NAME' },
  { field: 'emergencyContactPhoneNumber', label: `${FIELD}EMERGENCY_CONTACT_PHONE` },
  { field: 'emergencyContactRelationship', label: 'NATIVE_EMERGENCY_LABEL_RELATIONSHIP' },
];

/** Only what is missing: a contact that is there needs no second look. */
const findMissing = ({ errors }: FormContent) => lines.filter(({ field }) => errors[field]);

const LABELS = { emergencyContactPhoneNumber: `${FIELD}CONTACT_NUMBER` } as const;

/** Whom to call when something happens. Some countries leave the choice to the traveller. */
export const EmergencyContactSection = () => {
  const t = useTexts();
  const { isContactTracingUSA, isFirstOfSeveral, facts } = usePassenger();
  const isDeclined = Boolean(useFormValue('emergencyContactOptOut'));
  return (
    <FormSection section={sections.EMERGENCY_CONTACT} summary={<Summary lines={findMissing} />}>
      {isContactTracingUSA && (
        <Text style={{ marginBottom: 12 }}>
          {t('NATIVE_EMERGENCY_LABEL_EMERGENCY_CONTACT_MESSAGE')}
        </Text>
      )}
      {(facts.canDeclineContact || isDeclined) &&
        renderCheckBox(
          t(
            isContactTracingUSA
              ? 'NATIVE_EMERGENCY_LABEL_EMERGENCY_CONTACT_USA'
              : 'NATIVE_EMERGENCY_LABEL_EMERGENCY_CONTACT',
          ),
          'emergencyContactOptOut',
          false,
        )}
      {isDeclined ? (
        <Text tone="quiet">{t('NATIVE_EMERGENCY_LABEL_EMERGENCY_CONTACT_NOT_PROVIDED')}</Text>
      ) : (
        <PersonFields names={personFields[sections.EMERGENCY_CONTACT]} labels={LABELS} />
      )}
      {isFirstOfSeveral &&
        renderCheckBox(t('NATIVE_EMERGENCY_LABEL_FOR_ALL_PAX'), 'emergencyContactForAllPax')}
    </FormSection>
  );
};
