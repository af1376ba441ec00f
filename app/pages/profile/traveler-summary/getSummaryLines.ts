import { asPhone } from '#/components/form/validation/fieldValidator';
import type { TranslationKey } from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';
import type { CountryInfo } from '#/models/forms/countries';
import { formatLongDate } from '#/models/forms/dateText';
import { getRelationshipLabel } from '#/models/forms/relationships';
import type { FormValues } from '#/models/forms/valuePath';
import type { PersonField } from '#/models/person/PersonValues';

import type { DocumentKind, ProfileSection } from '../shared/profileSections';

const FIELD_TEXT_PREFIX = 'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_';
const DOCUMENT = 'NATIVE_PRO_APP_TRAVELDOCS_';
const CONTACT = 'NATIVE_EMERGENCY_LABEL_';

type FormatValue = (value: unknown, countries: readonly CountryInfo[]) => string;

interface Line {
  field: PersonField;
  label: TranslationKey;
  /** Leave it out to show the stored text. */
  show?: FormatValue;
  /** Hidden while it is empty. */
  isOptional?: boolean;
}

const country: FormatValue = (value, countries) =>
  countries.find((each) => each.value === value)?.name ?? '';
const phone: FormatValue = (value) => asPhone(value).phoneNumber ?? '';
const phoneCountry: FormatValue = (value, countries) => country(asPhone(value).isoCode, countries);
const relationship: FormatValue = (value) => getRelationshipLabel(String(value ?? ''));
const gender: FormatValue = (value) =>
  value ? TranslateManager.get(value === 'M' ? 'TRANSACT_PAX_MALE' : 'TRANSACT_PAX_FEMALE') : '';

const lines: Record<Exclude<ProfileSection, `${DocumentKind}2`>, readonly Line[]> = {
  personal: [
    { field: 'firstName', label: `${FIELD_TEXT_PREFIX}FIRSTNAME` },
    { field: 'middleName', label: 'NATIVE_PASSENGER_DETAILS_FIELDS_MIDDLENAME', isOptional: true },
    { field: 'lastName', label: `${FIELD_TEXT_PREFIX}LASTNAME` },
    { field: 'nickname', label: 'NATIVE_PASSENGER_DETAILS_FIELDS_NICKNAME', isOptional: true },
    { field: 'gender', label: `${FIELD_TEXT_PREFIX}GENDER_LABEL`, show: gender },
    { field: 'dateOfBirth', label: `${FIELD_TEXT_PREFIX}BIRTHDAY`, show: formatLongDate },
    {
      field: 'countryOfResidence',
      label: `${FIELD_TEXT_PREFIX}PASSPORT_RESIDENCY`,
      show: country,
      isOptional: true,
    },
  ],
  contact: [
    { field: 'phone', label: `${CONTACT}COUNTRY`, show: phoneCountry },
    { field: 'phone', label: `${FIELD_TEXT_PREFIX}CONTACT_NUMBER`, show: phone },
  ],
  passport: [
    { field: 'passportNumber', label: `${DOCUMENT}PASSPORT_NUMBER` },
    { field: 'passportIssuer', label: `${DOCUMENT}ISSUE_COUNTRY`, show: country },
    { field: 'passportExpiry', label: `${DOCUMENT}EXPIRATION_DATE`, show: formatLongDate },
    { field: 'passportNationality', label: `${DOCUMENT}CITIZENSHIP`, show: country },
    {
      field: 'countryOfResidence',
      label: `${FIELD_TEXT_PREFIX}PASSPORT_RESIDENCY`,
      show: country,
    },
  ],
  visa: [
    { field: 'visaNumber', label: `${DOCUMENT}VISA_NUMBER` },
    { field: 'visaExpirationDate', label: `${DOCUMENT}EXPIRATION_DATE`, show: formatLongDate },
    { field: 'visaEmisionCountry', label: `${DOCUMENT}ISSUE_COUNTRY`, show: country },
    {
      field: 'visaResidenceCountry',
      label: `${DOCUMENT}PASSENGER_INFO_RESIDENCE_COUNTRY`,
      show: country,
    },
  ],
  emergencyContact: [
    { field: 'emergencyContactFirstName', label: `${CONTACT}FIRST_NAME` },
    { field: 'emergencyContactLastName', label: `${CONTACT}LAST_NAME` },
    { field: 'emergencyContactCountry', label: `${CONTACT}COUNTRY`, show: country },
    {
      field: 'emergencyContactPhoneNumber',
      label: `${FIELD_TEXT_PREFIX}EMERGENCY_CONTACT_PHONE`,
      show: phone,
    },
    {
      field: 'emergencyContactRelationship',
      label: `${CONTACT}RELATIONSHIP`,
      show: relationship,
    },
  ],
};

interface SummaryData {
  values: FormValues;
  errors: FormValues;
  countries: readonly CountryInfo[];
}

/** Returns no lines if the profile has no data for the section. */
export const getSummaryLines = (
  part: ProfileSection,
  { values, errors, countries }: SummaryData,
) => {
  const suffix = part.endsWith('2') ? '2' : '';
  const all = lines[part.replace(/2$/, '') as keyof typeof lines].map(
    ({ field, label, show, isOptional }) => {
      const name = field === 'countryOfResidence' ? field : `${field}${suffix}`;
      const value = values[name];
      return {
        textId: label,
        value: show ? show(value, countries) : value,
        error: errors[name],
        isOptional,
      };
    },
  );
  return all.some(({ value }) => value)
    ? all.filter(({ value, isOptional }) => value || !isOptional)
    : [];
};
