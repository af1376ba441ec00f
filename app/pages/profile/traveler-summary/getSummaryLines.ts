import { asPhone } from '#/components/form/validation/fieldValidator';
import type { TranslationKey } from '#/config/texts/translationKeys';
import type { CountryInfo } from '#/models/forms/countries';
import { formatLongDate } from '#/models/forms/dateText';
import { getGenderLabel } from '#/models/forms/getGenderLabel';
import { getRelationshipLabel } from '#/models/forms/relationships';
import type { FormValues } from '#/models/forms/valuePath';
import type { PersonField } from '#/models/person/PersonValues';

import type { DocumentKind, ProfileSection } from '../shared/profileSections';

const FIELD_TEXT_PREFIX = 'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_';
const DOCUMENT_TEXT_PREFIX = 'NATIVE_PRO_APP_TRAVELDOCS_';
const CONTACT_TEXT_PREFIX = 'NATIVE_EMERGENCY_LABEL_';

type FormatValue = (value: unknown, countries: readonly CountryInfo[]) => string;

interface Line {
  field: PersonField;
  label: TranslationKey;
  format?: FormatValue;
  isOptional?: boolean;
}

const country: FormatValue = (value, countries) =>
  countries.find((each) => each.value === value)?.name ?? '';
const phone: FormatValue = (value) => asPhone(value).phoneNumber ?? '';
const phoneCountry: FormatValue = (value, countries) => country(asPhone(value).isoCode, countries);
const relationship: FormatValue = (value) => getRelationshipLabel(String(value ?? ''));

const lines: Record<Exclude<ProfileSection, `${DocumentKind}2`>, readonly Line[]> = {
  personal: [
    { field: 'firstName', label: `${FIELD_TEXT_PREFIX}FIRSTNAME` },
    { field: 'middleName', label: 'NATIVE_PASSENGER_DETAILS_FIELDS_MIDDLENAME', isOptional: true },
    { field: 'lastName', label: `${FIELD_TEXT_PREFIX}LASTNAME` },
    { field: 'nickname', label: 'NATIVE_PASSENGER_DETAILS_FIELDS_NICKNAME', isOptional: true },
    { field: 'gender', label: `${FIELD_TEXT_PREFIX}GENDER_LABEL`, format: getGenderLabel },
    { field: 'dateOfBirth', label: `${FIELD_TEXT_PREFIX}BIRTHDAY`, format: formatLongDate },
    {
      field: 'countryOfResidence',
      label: `${FIELD_TEXT_PREFIX}PASSPORT_RESIDENCY`,
      format: country,
      isOptional: true,
    },
  ],
  contact: [
    { field: 'phone', label: `${CONTACT_TEXT_PREFIX}COUNTRY`, format: phoneCountry },
    { field: 'phone', label: `${FIELD_TEXT_PREFIX}CONTACT_NUMBER`, format: phone },
  ],
  passport: [
    { field: 'passportNumber', label: `${DOCUMENT_TEXT_PREFIX}PASSPORT_NUMBER` },
    { field: 'passportIssuer', label: `${DOCUMENT_TEXT_PREFIX}ISSUE_COUNTRY`, format: country },
    {
      field: 'passportExpiry',
      label: `${DOCUMENT_TEXT_PREFIX}EXPIRATION_DATE`,
      format: formatLongDate,
    },
    { field: 'passportNationality', label: `${DOCUMENT_TEXT_PREFIX}CITIZENSHIP`, format: country },
    {
      field: 'countryOfResidence',
      label: `${FIELD_TEXT_PREFIX}PASSPORT_RESIDENCY`,
      format: country,
    },
  ],
  visa: [
    { field: 'visaNumber', label: `${DOCUMENT_TEXT_PREFIX}VISA_NUMBER` },
    {
      field: 'visaExpirationDate',
      label: `${DOCUMENT_TEXT_PREFIX}EXPIRATION_DATE`,
      format: formatLongDate,
    },
    {
      field: 'visaEmisionCountry',
      label: 'NATIVE_TIMATIC_CITY_VISA_ISSUED_LABEL',
      format: country,
    },
    {
      field: 'visaResidenceCountry',
      label: `${DOCUMENT_TEXT_PREFIX}PASSENGER_INFO_RESIDENCE_COUNTRY`,
      format: country,
    },
  ],
  emergencyContact: [
    { field: 'emergencyContactFirstName', label: `${CONTACT_TEXT_PREFIX}FIRST_NAME` },
    { field: 'emergencyContactLastName', label: `${CONTACT_TEXT_PREFIX}LAST_NAME` },
    { field: 'emergencyContactCountry', label: `${CONTACT_TEXT_PREFIX}COUNTRY`, format: country },
    {
      field: 'emergencyContactPhoneNumber',
      label: `${FIELD_TEXT_PREFIX}EMERGENCY_CONTACT_PHONE`,
      format: phone,
    },
    {
      field: 'emergencyContactRelationship',
      label: `${CONTACT_TEXT_PREFIX}RELATIONSHIP`,
      format: relationship,
    },
  ],
};

interface SummaryData {
  values: FormValues;
  errors: FormValues;
  countries: readonly CountryInfo[];
}

export const getSummaryLines = (
  section: ProfileSection,
  { values, errors, countries }: SummaryData,
) => {
  const suffix = section.endsWith('2') ? '2' : '';
  const all = lines[section.replace(/2$/, '') as keyof typeof lines].map(
    ({ field, label, format, isOptional }) => {
      const name = field === 'countryOfResidence' ? field : `${field}${suffix}`;
      const value = values[name];
      return {
        textId: label,
        value: format ? format(value, countries) : value,
        error: errors[name],
        isOptional,
      };
    },
  );
  return all.some(({ value }) => value)
    ? all.filter(({ value, isOptional }) => value || !isOptional)
    : [];
};
