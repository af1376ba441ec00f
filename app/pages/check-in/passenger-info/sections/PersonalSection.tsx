import { View } from 'react-native';

import type { FormContent } from '#/components/form/engine/useFormContent';
import { PersonFields } from '#/components/form/person/PersonFields';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/components/text';
import TranslateManager from '#/config/TranslateManager';
import type { PhoneFormValue } from '#/models/cart/transformPhoneData';
import { showDate } from '#/models/forms/dateText';
import { FrequentFlyerProgramCopyIds } from '#/models/forms/frequentFlyerPrograms';
import type { BookedField } from '#/models/person/PersonValues';

import { usePassenger } from '../PassengerContext';
import { sections } from '../passengerFields';
import { FormSection } from './FormSection';
import { Summary } from './Summary';

const FIELD = 'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_';

const GENDERS = { M: 'TRANSACT_PAX_MALE', F: 'TRANSACT_PAX_FEMALE' } as const;

/** "(MX) 5512345678" */
const toPhoneText = ({ isoCode, phoneNumber }: Partial<PhoneFormValue> = {}): string =>
  phoneNumber ? `(${isoCode}) ${phoneNumber}` : '';

const summarize =
  (hasContact: boolean) =>
  ({ values }: FormContent) => {
    const { phone, gender, dateOfBirth, frequentFlyerProgram: program } = values;
    const programName = `TRANSACT_${FrequentFlyerProgramCopyIds[String(program)]}`;
    return [
      hasContact && { field: 'email', label: `${FIELD}EMAIL` as const },
      hasContact && {
        field: 'phone',
        label: `${FIELD}CONTACT_NUMBER` as const,
        text: toPhoneText((phone ?? undefined) as PhoneFormValue | undefined),
      },
      {
        field: 'gender',
        label: `${FIELD}GENDER_LABEL` as const,
        text: gender && TranslateManager.get(GENDERS[gender === 'F' ? 'F' : 'M']),
      },
      {
        field: 'dateOfBirth',
        label: `${FIELD}BIRTHDAY` as const,
        text: showDate(String(dateOfBirth ?? '')),
      },
      Boolean(program) && {
        field: 'frequentFlyerProgram',
        label: 'NATIVE_COMP_FLIGHTSEARCHFORM_CLUB_FF_PROGRAM' as const,
        text: TranslateManager.find(programName),
      },
      Boolean(program) && {
        field: 'frequentFlyerNumber',
        label: `${FIELD}FREQUENT_FLYER_NUMBER` as const,
      },
    ];
  };

const FIELDS = [
  'gender',
  'email',
  'phone',
  'dateOfBirth',
  'frequentFlyerProgram',
  'frequentFlyerNumber',
] as const satisfies readonly BookedField[];
const CONTACT: readonly string[] = ['email', 'phone'];
const PROGRAMME: readonly string[] = ['frequentFlyerProgram', 'frequentFlyerNumber'];

const Fields = ({ asksContact }: { asksContact: boolean }) => {
  const t = useTexts();
  const { lockedFields, traveler, facts } = usePassenger();
  const isFree = (name: string) => !lockedFields.includes(name);
  const isKnown = 'email' in traveler && traveler.email && traveler.phones?.items.length;
  const names = FIELDS.filter(
    (name) =>
      isFree(name) &&
      (asksContact || !CONTACT.includes(name)) &&
      (!facts.isInfant || !PROGRAMME.includes(name)),
  );
  return (
    <>
      {lockedFields.length > 0 && (
        <View style={{ marginBottom: 16 }}>
          <Summary
            lines={(content) =>
              summarize(false)(content).filter((line) => line && !isFree(line.field))
            }
          />
        </View>
      )}
      {asksContact && isKnown && (
        <Notice title={t('NATIVE_PASSENGER_DETAILS_CONFIRMATION_BANNER_TITLE')}>
          {t('NATIVE_PASSENGER_DETAILS_CONFIRMATION_BANNER_DESCRIPTION')}
        </Notice>
      )}
      <PersonFields names={names} />
    </>
  );
};

/** Who the traveller is and how to reach them. What the booking knows is settled. */
export const PersonalSection = () => {
  const { facts } = usePassenger();
  const asksContact = !facts.isInfant && !facts.isManageBooking;
  return (
    <FormSection
      section={sections.PASSENGER_INFO}
      summary={<Summary lines={summarize(asksContact)} />}
    >
      <Fields asksContact={asksContact} />
    </FormSection>
  );
};
