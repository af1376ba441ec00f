import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import type { FormSnapshot } from '#/components/form/engine/useFormSelector';
import { PersonFields } from '#/components/form/person/PersonFields';
import { asPhone } from '#/components/form/validation/fieldValidator';
import { Notice } from '#/components/page/Notice';
import { Text, useTranslations } from '#/components/text';
import TranslateManager from '#/config/TranslateManager';
import { isLapInfant } from '#/models/cart/BookedInfantUIModel';
import { toNationalDigits } from '#/models/cart/transformPhoneData';
import { type CountryInfo, getDialCodeText } from '#/models/forms/countries';
import { formatLongDate } from '#/models/forms/dateText';
import { FrequentFlyerProgramCopyIds } from '#/models/forms/frequentFlyerPrograms';
import { getGenderLabel } from '#/models/forms/getGenderLabel';
import type { RootState } from '#/store/asyncActions';

import { listPersonalFields } from '../completeness';
import { usePassenger } from '../PassengerContext';
import { sections } from '../passengerFields';
import { FormSection } from './FormSection';
import { SectionSummary } from './SectionSummary';

const TEXT_PREFIX = 'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_';

const formatPhone = (phone: unknown, countries: readonly CountryInfo[]): string => {
  const { isoCode, phoneNumber } = asPhone(phone);
  if (!phoneNumber) return '';
  const national = toNationalDigits(phoneNumber, isoCode ?? undefined);
  return `${getDialCodeText(isoCode, countries)} ${national}`;
};

const getSummaryLines = ({ values }: FormSnapshot, countries: readonly CountryInfo[]) => {
  const { phone, gender, dateOfBirth, frequentFlyerProgram: program } = values;
  const programName = `TRANSACT_${FrequentFlyerProgramCopyIds[String(program)]}`;
  return [
    { field: 'email', label: `${TEXT_PREFIX}EMAIL` as const },
    {
      field: 'phone',
      label: `${TEXT_PREFIX}CONTACT_NUMBER` as const,
      text: formatPhone(phone, countries),
    },
    {
      field: 'gender',
      label: `${TEXT_PREFIX}GENDER_LABEL` as const,
      text: getGenderLabel(gender),
    },
    {
      field: 'dateOfBirth',
      label: `${TEXT_PREFIX}BIRTHDAY` as const,
      text: formatLongDate(dateOfBirth),
    },
    Boolean(program) && {
      field: 'frequentFlyerProgram',
      label: 'NATIVE_COMP_FLIGHTSEARCHFORM_CLUB_FF_PROGRAM' as const,
      text: TranslateManager.find(programName) ?? program,
    },
    Boolean(program) && {
      field: 'frequentFlyerNumber',
      label: `${TEXT_PREFIX}FREQUENT_FLYER_NUMBER` as const,
    },
  ];
};

const PersonalSummary = ({ names }: { names: readonly string[] }) => {
  const countries = useSelector(({ country }: RootState) => country.countryContent);
  return (
    <SectionSummary
      lines={(content) =>
        getSummaryLines(content, countries).filter((line) => line && names.includes(line.field))
      }
    />
  );
};

export const PersonalSection = () => {
  const t = useTranslations();
  const { lockedFields, traveler, formOptions } = usePassenger();
  const names = listPersonalFields(formOptions);
  const isKnown = 'email' in traveler && traveler.email && traveler.phones?.items.length;
  const locked = ['firstName', ...names.filter((name) => lockedFields.includes(name))] as const;
  return (
    <FormSection section={sections.PASSENGER_INFO} summary={<PersonalSummary names={names} />}>
      {isKnown && names.includes('email') && (
        <Notice title={t('NATIVE_PASSENGER_DETAILS_CONFIRMATION_BANNER_TITLE')}>
          {t('NATIVE_PASSENGER_DETAILS_CONFIRMATION_BANNER_DESCRIPTION')}
        </Notice>
      )}
      <PersonFields names={[names[0]!, 'firstName']} locked={locked} />
      <Text variant="caption" tone="secondary" style={styles.nameHint}>
        {t('NATIVE_PASSENGER_INFO_NAME_HINT')}
      </Text>
      <PersonFields
        names={names.slice(1)}
        locked={locked}
        extraProps={
          isLapInfant(traveler) ? { dateOfBirth: { hint: t('NATIVE_INFANT_AGE_HINT') } } : undefined
        }
      />
    </FormSection>
  );
};

/** A field leaves room for its error, and the name has none. */
const styles = StyleSheet.create({ nameHint: { marginTop: -28, marginBottom: 16 } });
