import { asPhone } from '#/components/form/validation/fieldValidator';
import type { TranslationKey } from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';
import type { CountryInfo } from '#/models/forms/countries';
import { spellDate } from '#/models/forms/dateText';
import { showRelationship } from '#/models/forms/relationships';
import type { FormValues } from '#/models/forms/valuePath';
import type { PersonField } from '#/models/person/PersonValues';

import type { PaperKind, TravelerPart } from '../shared/travelerParts';

const FIELD = 'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_';
const DOCUMENT = 'NATIVE_PRO_APP_TRAVELDOCS_';
const CONTACT = 'NATIVE_EMERGENCY_LABEL_';

type Show = (value: unknown, countries: readonly CountryInfo[]) => string;

interface Line {
  field: PersonField;
  label: TranslationKey;
  /** As people read it; a text as it is stored otherwise. */
  show?: Show;
  /** Left out while it is empty. */
  isOptional?: boolean;
}

const country: Show = (value, countries) =>
  countries.find((each) => each.value === value)?.name ?? '';
const phone: Show = (value) => asPhone(value).phoneNumber ?? '';
const phoneCountry: Show = (value, countries) => country(asPhone(value).isoCode, countries);
const relationship: Show = (value) => showRelationship(String(value ?? ''));
const gender: Show = (value) =>
  value ? TranslateManager.get(value === 'M' ? 'TRANSACT_PAX_MALE' : 'TRANSACT_PAX_FEMALE') : '';

const lines: Record<Exclude<TravelerPart, `${PaperKind}2`>, readonly Line[]> = {
  personal: [
    { field: 'firstName', label: `${FIELD}FIRSTNAME` },
    { field: 'middleName', label: 'NATIVE_PASSENGER_DETAILS_FIELDS_MIDDLENAME', isOptional: true },
    { field: 'lastName', label: `${FIELD}LASTNAME` },
    { field: 'nickname', label: 'NATIVE_PASSENGER_DETAILS_FIELDS_NICKNAME', isOptional: true },
    { field: 'gender', label: `${FIELD}GENDER_LABEL`, show: gender },
    { field: 'dateOfBirth', label: `${FIELD}BIRTHDAY`, show: spellDate },
    {
      field: 'countryOfResidence',
      label: `${FIELD}PASSPORT_RESIDENCY`,
      show: country,
      isOptional: true,
    },
  ],
  contact: [
    { field: 'phone', label: `${CONTACT}COUNTRY`, show: phoneCountry },
    { field: 'phone', label: `${FIELD}CONTACT_NUMBER`, show: phone },
  ],
  passport: [
    { field: 'passportNumber', label: `${DOCUMENT}PASSPORT_NUMBER` },
    { field: 'passportIssuer', label: `${DOCUMENT}ISSUE_COUNTRY`, show: country },
    { field: 'passportExpiry', label: `${DOCUMENT}EXPIRATION_DATE`, show: spellDate },
    { field: 'passportNationality', label: `${DOCUMENT}CITIZENSHIP`, show: country },
    {
      field: 'countryOfResidence',
      label: `${FIELD}PASSPORT_RESIDENCY`,
      show: country,
    },
  ],
  visa: [
    { field: 'visaNumber', label: `${DOCUMENT}VISA_NUMBER` },
    { field: 'visaExpirationDate', label: `${DOCUMENT}EXPIRATION_DATE`, show: spellDate },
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
      label: `${FIELD}EMERGENCY_CONTACT_PHONE`,
      show: phone,
    },
    {
      field: 'emergencyContactRelationship',
      label: `${CONTACT}RELATIONSHIP`,
      show: relationship,
    },
  ],
};

interface Known {
  values: FormValues;
  errors: FormValues;
  countries: readonly CountryInfo[];
}

/** What the profile knows of a part, a line a field; nothing while it knows none of it. */
export const getSummaryLines = (part: TravelerPart, { values, errors, countries }: Known) => {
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
