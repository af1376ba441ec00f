import { View } from 'react-native';
import { useSelector } from 'react-redux';

import type { FormContent } from '#/components/form/engine/useFormContent';
import { PersonFields } from '#/components/form/person/PersonFields';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/components/text';
import type { TranslationKey } from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';
import type { PhoneFormValue } from '#/models/cart/transformPhoneData';
import { type CountryInfo, getDialCodeText } from '#/models/forms/countries';
import { showDate } from '#/models/forms/dateText';
import { FrequentFlyerProgramCopyIds } from '#/models/forms/frequentFlyerPrograms';
import type { RootState } from '#/store/asyncActions';

import { usePassenger } from '../PassengerContext';
import { sections } from '../passengerFields';
import { FormSection } from './FormSection';
import { Summary } from './Summary';

const FIELD = 'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_';

const GENDERS = { M: 'TRANSACT_PAX_MALE', F: 'TRANSACT_PAX_FEMALE' } as const;

/** "(+52) 5512345678" */
const toPhoneText = (
  phone: PhoneFormValue | undefined,
  countries: readonly CountryInfo[],
): string =>
  phone?.phoneNumber
    ? `${getDialCodeText(phone.isoCode, countries)} ${phone.phoneNumber}`.trim()
    : '';

/** With the countries, the contact too. */
const summarize =
  (countries?: readonly CountryInfo[]) =>
  ({ values }: FormContent) => {
    const { phone, gender, dateOfBirth, frequentFlyerProgram: program } = values;
    const programName =
      `TRANSACT_${FrequentFlyerProgramCopyIds[String(program)]}` as TranslationKey;
    return [
      countries !== undefined && { field: 'email', label: `${FIELD}EMAIL` as const },
      countries !== undefined && {
        field: 'phone',
        label: `${FIELD}CONTACT_NUMBER` as const,
        text: toPhoneText(phone as PhoneFormValue, countries),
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
        field: 'frequentFlyerNumber',
        label: programName,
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
] as const;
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
            lines={(content) => summarize()(content).filter((line) => line && !isFree(line.field))}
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
  const countries = useSelector(({ country }: RootState) => country.countryContent);
  return (
    <FormSection
      section={sections.PASSENGER_INFO}
      summary={<Summary lines={summarize(asksContact ? countries : undefined)} />}
    >
      <Fields asksContact={asksContact} />
    </FormSection>
  );
};
