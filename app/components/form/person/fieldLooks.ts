/*
 * Describes for each field in its table how it is filled in and what it is called, without rules
 * for its value. The `kind` decides the way of input, and only the kind 'text' can carry settings
 * for the keyboard and the length. Passports and visas are each described once and stand in the
 * table twice, the second time under names ending in 2. The closing `satisfies` is on a `Partial`,
 * so it rejects a wrong entry but accepts a table that lacks a field.
 */
import type { TranslationKey } from '#/config/texts/translationKeys';
import type { PersonField } from '#/models/person/PersonValues';

import { KeyboardTypes } from '../keyboardTypes';
import type { TextFieldProps } from '../text/textFieldProps';
import { LONGEST_EMAIL } from '../validation/contactValidators';

/**
 * Settings of the text input that a field may change; a field without them, such as `ktn`, leaves
 * them to the input.
 */
type TextSettings = Pick<TextFieldProps, 'autoCapitalize' | 'autoCorrect' | 'keyboardType'> & {
  maxLength?: number;
};

interface Words {
  label: TranslationKey;
  /**
   * Missing where there is no text to show in an empty field, as for dates, ticks and the gender.
   */
  placeholder?: TranslationKey;
}

/** How a field is filled in, and what it is called unless its page says otherwise. */
export type FieldLook = Words &
  (
    | { kind: 'text'; settings?: TextSettings }
    | {
        /**
         * These kinds have no `settings`, so such a property on one of them is a type error.
         */
        kind:
          | 'birthDate'
          | 'country'
          | 'gender'
          | 'paperDate'
          | 'phone'
          | 'programme'
          | 'programmeNumber'
          | 'relationship'
          | 'tick';
      }
  );

/**
 * Beginnings of the translation keys. `${DOCUMENT}VISA_NUMBER` becomes
 * NATIVE_PRO_APP_TRAVELDOCS_VISA_NUMBER, for example. Changing a prefix changes each key built
 * from it, so the texts must have the new keys as well.
 */
const FIELD = 'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_';
const DOCUMENT = 'NATIVE_PRO_APP_TRAVELDOCS_';
const TRUSTED = 'NATIVE_PASSENGER_INFO_SECTION_KTN_';
const CONTACT = 'NATIVE_EMERGENCY_LABEL_';

/**
 * Capitalizes each word and leaves the spelling alone, as names are often not in a dictionary.
 */
const NAME: TextSettings = { maxLength: 50, autoCapitalize: 'words', autoCorrect: false };
/**
 * Same as `NAME` but with 30 characters instead of 50, since the later property replaces the one
 * from the spread.
 */
const CONTACT_NAME: TextSettings = { ...NAME, maxLength: 30 };
/**
 * For passport and visa numbers alike. It sets up the keyboard and limits input to 20 characters,
 * but doesn't check the number.
 */
const PAPER_NUMBER: TextSettings = {
  maxLength: 20,
  autoCapitalize: 'characters',
  autoCorrect: false,
};

/**
 * `passportResidence` uses this very object, while `countryOfResidence` takes a copy with its own
 * label. The placeholder stays the same in both.
 */
const residence = {
  kind: 'country',
  label: `${FIELD}PASSPORT_RESIDENCY`,
  placeholder: `${FIELD}PASSPORT_RESIDENCY_PLACEHOLDER`,
} as const satisfies FieldLook;

/**
 * Both passports share these objects, `passportNumber2` included, so a change to the issuer's
 * label here shows for the second passport, too. A look that should differ needs a copy, as
 * `countryOfResidence` has.
 */
const passport = {
  passportNumber: {
    kind: 'text',
    label: `${FIELD}PASSPORT`,
    placeholder: `${FIELD}PASSPORT_PLACEHOLDER`,
    settings: PAPER_NUMBER,
  },
  passportIssuer: {
    kind: 'country',
    label: `${FIELD}PASSPORT_ISSUER`,
    placeholder: `${FIELD}PASSPORT_ISSUER_PLACEHOLDER`,
  },
  passportExpiry: { kind: 'paperDate', label: `${FIELD}PASSPORT_EXPIRY` },
  passportNationality: {
    kind: 'country',
    label: `${FIELD}PASSPORT_NATIONALITY`,
    placeholder: `${FIELD}PASSPORT_NATIONALITY_PLACEHOLDER`,
  },
  passportRecoverInCheckIn: { kind: 'tick', label: `${DOCUMENT}RECOVER_PASSPORT_IN_CKI` },
} as const satisfies Partial<Record<PersonField, FieldLook>>;

/**
 * The second visa points to the same objects. Some keys here are written out because they don't
 * start with `DOCUMENT`; the residence country borrows its placeholder from the passport.
 */
const visa = {
  visaNumber: {
    kind: 'text',
    label: `${DOCUMENT}VISA_NUMBER`,
    placeholder: 'NATIVE_TIMATIC_VISA_NUMBER_PLACEHOLDER',
    settings: PAPER_NUMBER,
  },
  visaExpirationDate: { kind: 'paperDate', label: `${DOCUMENT}EXPIRATION_DATE` },
  visaEmisionCountry: {
    kind: 'country',
    label: `${DOCUMENT}ISSUE_COUNTRY`,
    placeholder: 'NATIVE_TIMATIC_CITY_VISA_ISSUED_PLACEHOLDER',
  },
  visaResidenceCountry: {
    kind: 'country',
    label: `${DOCUMENT}PASSENGER_INFO_RESIDENCE_COUNTRY`,
    placeholder: 'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_PASSPORT_RESIDENCY_PLACEHOLDER',
  },
  visaRecoverInCheckIn: { kind: 'tick', label: `${DOCUMENT}OPT_IN_RECOVER_DATA_IN_CKI` },
} as const satisfies Partial<Record<PersonField, FieldLook>>;

/** Every field that `PersonFields` can draw. */
export const fieldLooks = {
  firstName: {
    kind: 'text',
    label: `${FIELD}FIRSTNAME`,
    placeholder: `${FIELD}FIRSTNAME_PLACEHOLDER`,
    settings: NAME,
  },
  middleName: {
    kind: 'text',
    label: 'NATIVE_PASSENGER_DETAILS_FIELDS_MIDDLENAME',
    placeholder: 'NATIVE_PASSENGER_DETAILS_FIELDS_MIDDLENAME_PLACEHOLDER',
    settings: NAME,
  },
  lastName: {
    kind: 'text',
    label: `${FIELD}LASTNAME`,
    placeholder: `${FIELD}LASTNAME_PLACEHOLDER`,
    settings: NAME,
  },
  nickname: {
    kind: 'text',
    label: 'NATIVE_PASSENGER_DETAILS_FIELDS_NICKNAME',
    placeholder: 'NATIVE_PASSENGER_DETAILS_FIELDS_NICKNAME_PLACEHOLDER',
    settings: NAME,
  },
  gender: { kind: 'gender', label: `${FIELD}GENDER_LABEL` },
  dateOfBirth: { kind: 'birthDate', label: `${FIELD}BIRTHDAY` },
  email: {
    kind: 'text',
    label: `${FIELD}EMAIL`,
    placeholder: `${FIELD}EMAIL_PLACEHOLDER`,
    settings: {
      maxLength: LONGEST_EMAIL,
      keyboardType: KeyboardTypes.EMAIL_ADDRESS,
      autoCapitalize: 'none',
      autoCorrect: false,
    },
  },
  phone: {
    kind: 'phone',
    label: `${FIELD}CONTACT_NUMBER`,
    placeholder: `${FIELD}EMERGENCY_CONTACT_PHONE_PLACEHOLDER`,
  },
  countryOfResidence: { ...residence, label: 'NATIVE_PASSENGER_PROFILE_RESIDENCE' },
  passportResidence: residence,
  redressNumber: {
    kind: 'text',
    label: `${TRUSTED}REDRESS`,
    placeholder: `${TRUSTED}REDRESS_PLACEHOLDER`,
  },
  ktn: { kind: 'text', label: `${TRUSTED}KTN`, placeholder: `${TRUSTED}KTN_PLACEHOLDER` },
  frequentFlyerProgram: {
    kind: 'programme',
    label: `${FIELD}FREQUENT_FLYER_NUMBER_TITLE`,
    placeholder: `${FIELD}FREQUENT_FLYER_NUMBER_TITLE_PLACEHOLDER`,
  },
  frequentFlyerNumber: {
    kind: 'programmeNumber',
    label: `${FIELD}FREQUENT_FLYER_NUMBER`,
    placeholder: `${FIELD}FREQUENT_FLYER_NUMBER_PLACEHOLDER`,
  },
  ...passport,
  passportNumber2: passport.passportNumber,
  passportIssuer2: passport.passportIssuer,
  passportExpiry2: passport.passportExpiry,
  passportNationality2: passport.passportNationality,
  passportRecoverInCheckIn2: passport.passportRecoverInCheckIn,
  ...visa,
  visaNumber2: visa.visaNumber,
  visaExpirationDate2: visa.visaExpirationDate,
  visaEmisionCountry2: visa.visaEmisionCountry,
  visaResidenceCountry2: visa.visaResidenceCountry,
  visaRecoverInCheckIn2: visa.visaRecoverInCheckIn,
  emergencyContactFirstName: {
    kind: 'text',
    label: `${CONTACT}FIRST_NAME`,
    placeholder: `${CONTACT}FIRST_NAME_PLACEHOLDER`,
    settings: CONTACT_NAME,
  },
  emergencyContactLastName: {
    kind: 'text',
    label: `${CONTACT}LAST_NAME`,
    placeholder: `${CONTACT}LAST_NAME_PLACEHOLDER`,
    settings: CONTACT_NAME,
  },
  emergencyContactCountry: {
    kind: 'country',
    label: `${CONTACT}COUNTRY`,
    placeholder: `${CONTACT}COUNTRY_PLACEHOLDER`,
  },
  emergencyContactPhoneNumber: {
    kind: 'phone',
    label: `${FIELD}EMERGENCY_CONTACT_PHONE`,
    placeholder: `${FIELD}EMERGENCY_CONTACT_PHONE_PLACEHOLDER`,
  },
  emergencyContactRelationship: {
    kind: 'relationship',
    label: `${CONTACT}RELATIONSHIP`,
    placeholder: `${CONTACT}RELATIONSHIP_PLACEHOLDER`,
  },
  specialServiceAvailable: { kind: 'tick', label: 'NATIVE_CKN_APP_SSWHEELCHAIR_REQUEST' },
} as const satisfies Partial<Record<PersonField, FieldLook>>;
