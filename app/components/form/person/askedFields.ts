/*
 * Lists for each field of a person how it is filled in, what it is called and which rule checks
 * it. Text settings, passports and visas are defined once and reused, so an edit to a shared part
 * reaches several fields. `rulesOf` takes the rules out of this table for the fields that a form
 * names. The `satisfies` at the end of the table requires an entry for each `PersonField` apart
 * from the excluded primary ones, so a new field doesn't compile until it is added here.
 */
import type { TranslationKey } from '#/config/texts/translationKeys';
import type { PaperSuffix, PersonField } from '#/models/person/PersonValues';

import { KeyboardTypes } from '../keyboardTypes';
import type { TextFieldProps } from '../text/textFieldProps';
import { LONGEST_EMAIL } from '../validation/contactValidators';
import { type FieldValidator, required } from '../validation/fieldValidator';
import { fieldValidators as rules } from '../validation/fieldValidators';

/**
 * `keyboardType` accepts more than `KeyboardTypes` lists, such as the 'number-pad' of
 * `corporateFrequentFlyerNumber`.
 */
type TextSettings = Pick<TextFieldProps, 'autoCapitalize' | 'autoCorrect' | 'keyboardType'> & {
  /**
   * Limits what can be typed; whether the text is right is up to `rule`.
   */
  maxLength?: number;
};

interface Question {
  label: TranslationKey;
  placeholder?: TranslationKey;
  /** Null where whatever is chosen is right. */
  rule: FieldValidator | null;
}

/** How a field is filled in, what it is called, and what is right for it, unless its page says otherwise. */
export type AskedField = Question &
  (
    | { kind: 'text'; settings?: TextSettings }
    | {
        /**
         * None of these kinds takes `settings`, so setting a `maxLength` on a phone, for example,
         * doesn't compile.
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

/** That a paper ends soon is told at its date; its number can be right all the same. */
const numberAlone =
  (validate: FieldValidator): FieldValidator =>
  (number) =>
    validate(number);

/**
 * Prefixes of text keys. `${FIELD}PASSPORT_ISSUER`, for instance, gives
 * NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_PASSPORT_ISSUER, so a search for the whole key finds
 * nothing here. `as const` on the entries keeps the joined strings as literal types, so that they
 * can be checked against `TranslationKey`.
 */
const FIELD = 'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_';
const DOCUMENT = 'NATIVE_PRO_APP_TRAVELDOCS_';
const TRUSTED = 'NATIVE_PASSENGER_INFO_SECTION_KTN_';
const CONTACT = 'NATIVE_EMERGENCY_LABEL_';

/**
 * Autocorrection is off because it could turn an unusual name into an ordinary word.
 */
const NAME: TextSettings = { maxLength: 50, autoCapitalize: 'words', autoCorrect: false };
/**
 * The limit has to follow the spread; before it, the 50 from `NAME` would win over the 30.
 */
const CONTACT_NAME: TextSettings = { ...NAME, maxLength: 30 };
/**
 * Shared by the numbers of passports and visas. The capitals are a hint to the keyboard, so the
 * text can still contain small letters.
 */
const PAPER_NUMBER: TextSettings = {
  maxLength: 20,
  autoCapitalize: 'characters',
  autoCorrect: false,
};

/**
 * Used as it is for `passportResidence`, where a country is required. `countryOfResidence` copies
 * it with another label and a null rule, so it may stay empty there.
 */
const residence = {
  kind: 'country',
  label: `${FIELD}PASSPORT_RESIDENCY`,
  placeholder: `${FIELD}PASSPORT_RESIDENCY_PLACEHOLDER`,
  rule: required,
} as const satisfies AskedField;

/**
 * The fields of the first passport, which the table reuses for the second under names ending in 2.
 * Those entries are the same objects, so a change here applies to both passports, and one function
 * checks both expiry dates. Only `passportNumber2` is a copy, as it has a rule of its own.
 */
const passport = {
  passportNumber: {
    kind: 'text',
    label: `${FIELD}PASSPORT`,
    placeholder: `${FIELD}PASSPORT_PLACEHOLDER`,
    settings: PAPER_NUMBER,
    rule: numberAlone(rules.passportNumber),
  },
  passportIssuer: {
    kind: 'country',
    label: `${FIELD}PASSPORT_ISSUER`,
    placeholder: `${FIELD}PASSPORT_ISSUER_PLACEHOLDER`,
    rule: rules.passportIssuer,
  },
  passportExpiry: {
    kind: 'paperDate',
    label: `${FIELD}PASSPORT_EXPIRY`,
    rule: rules.passportExpiry,
  },
  passportNationality: {
    kind: 'country',
    label: `${FIELD}PASSPORT_NATIONALITY`,
    placeholder: `${FIELD}PASSPORT_NATIONALITY_PLACEHOLDER`,
    rule: rules.passportNationality,
  },
  passportRecoverInCheckIn: {
    kind: 'tick',
    label: `${DOCUMENT}RECOVER_PASSPORT_IN_CKI`,
    rule: null,
  },
} as const satisfies Partial<Record<PersonField, AskedField>>;

/**
 * Reused for the second visa in the same way, with a copy only for the number, which has the rule
 * `profileVisaNumber2`. The number and the expiry date take the rules whose names start with
 * `profile`. The placeholder of the residence country is a passport text and is written out in
 * full, so a change to `FIELD` doesn't reach it.
 */
const visa = {
  visaNumber: {
    kind: 'text',
    label: `${DOCUMENT}VISA_NUMBER`,
    placeholder: 'NATIVE_TIMATIC_VISA_NUMBER_PLACEHOLDER',
    settings: PAPER_NUMBER,
    rule: numberAlone(rules.profileVisaNumber),
  },
  visaExpirationDate: {
    kind: 'paperDate',
    label: `${DOCUMENT}EXPIRATION_DATE`,
    rule: rules.profileVisaExpirationDate,
  },
  visaEmisionCountry: {
    kind: 'country',
    label: `${DOCUMENT}ISSUE_COUNTRY`,
    placeholder: 'NATIVE_TIMATIC_CITY_VISA_ISSUED_PLACEHOLDER',
    rule: rules.visaEmisionCountry,
  },
  visaResidenceCountry: {
    kind: 'country',
    label: `${DOCUMENT}PASSENGER_INFO_RESIDENCE_COUNTRY`,
    placeholder: 'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_PASSPORT_RESIDENCY_PLACEHOLDER',
    rule: rules.visaResidenceCountry,
  },
  visaRecoverInCheckIn: {
    kind: 'tick',
    label: `${DOCUMENT}OPT_IN_RECOVER_DATA_IN_CKI`,
    rule: null,
  },
} as const satisfies Partial<Record<PersonField, AskedField>>;

/** Every field of a person that a form can ask, but which paper is the main one. `PersonFields` draws them. */
export const askedFields = {
  firstName: {
    kind: 'text',
    label: `${FIELD}FIRSTNAME`,
    placeholder: `${FIELD}FIRSTNAME_PLACEHOLDER`,
    settings: NAME,
    rule: rules.firstName,
  },
  middleName: {
    kind: 'text',
    label: 'NATIVE_PASSENGER_DETAILS_FIELDS_MIDDLENAME',
    placeholder: 'NATIVE_PASSENGER_DETAILS_FIELDS_MIDDLENAME_PLACEHOLDER',
    settings: NAME,
    rule: rules.middleName,
  },
  lastName: {
    kind: 'text',
    label: `${FIELD}LASTNAME`,
    placeholder: `${FIELD}LASTNAME_PLACEHOLDER`,
    settings: NAME,
    rule: rules.lastName,
  },
  nickname: {
    kind: 'text',
    label: 'NATIVE_PASSENGER_DETAILS_FIELDS_NICKNAME',
    placeholder: 'NATIVE_PASSENGER_DETAILS_FIELDS_NICKNAME_PLACEHOLDER',
    settings: NAME,
    rule: required,
  },
  gender: { kind: 'gender', label: `${FIELD}GENDER_LABEL`, rule: rules.gender },
  dateOfBirth: { kind: 'birthDate', label: `${FIELD}BIRTHDAY`, rule: rules.dateOfBirth },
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
    rule: rules.email,
  },
  phone: {
    kind: 'phone',
    label: `${FIELD}CONTACT_NUMBER`,
    placeholder: `${FIELD}EMERGENCY_CONTACT_PHONE_PLACEHOLDER`,
    rule: rules.phoneNumber,
  },
  countryOfResidence: {
    ...residence,
    label: 'NATIVE_PASSENGER_PROFILE_RESIDENCE',
    rule: null,
  },
  passportResidence: residence,
  redressNumber: {
    kind: 'text',
    label: `${TRUSTED}REDRESS`,
    placeholder: `${TRUSTED}REDRESS_PLACEHOLDER`,
    rule: rules.redress,
  },
  ktn: {
    kind: 'text',
    label: `${TRUSTED}KTN`,
    placeholder: `${TRUSTED}KTN_PLACEHOLDER`,
    rule: rules.ktn,
  },
  frequentFlyerProgram: {
    kind: 'programme',
    label: `${FIELD}FREQUENT_FLYER_NUMBER_TITLE`,
    placeholder: `${FIELD}FREQUENT_FLYER_NUMBER_TITLE_PLACEHOLDER`,
    rule: null,
  },
  frequentFlyerNumber: {
    kind: 'programmeNumber',
    label: `${FIELD}FREQUENT_FLYER_NUMBER`,
    placeholder: `${FIELD}FREQUENT_FLYER_NUMBER_PLACEHOLDER`,
    rule: rules.frequentFlyerNumber,
  },
  corporateFrequentFlyerNumber: {
    kind: 'text',
    label: 'TRANSACT_PAX_CORPORATE_NUMBER',
    placeholder: `${FIELD}FREQUENT_FLYER_NUMBER_PLACEHOLDER`,
    settings: { keyboardType: 'number-pad' },
    rule: rules.loginAccountNumber,
  },
  ...passport,
  passportNumber2: { ...passport.passportNumber, rule: numberAlone(rules.passportNumber2) },
  passportIssuer2: passport.passportIssuer,
  passportExpiry2: passport.passportExpiry,
  passportNationality2: passport.passportNationality,
  passportRecoverInCheckIn2: passport.passportRecoverInCheckIn,
  ...visa,
  visaNumber2: { ...visa.visaNumber, rule: numberAlone(rules.profileVisaNumber2) },
  visaExpirationDate2: visa.visaExpirationDate,
  visaEmisionCountry2: visa.visaEmisionCountry,
  visaResidenceCountry2: visa.visaResidenceCountry,
  visaRecoverInCheckIn2: visa.visaRecoverInCheckIn,
  emergencyContactFirstName: {
    kind: 'text',
    label: `${CONTACT}FIRST_NAME`,
    placeholder: `${CONTACT}FIRST_NAME_PLACEHOLDER`,
    settings: CONTACT_NAME,
    rule: rules.emergencyContactFirstName,
  },
  emergencyContactLastName: {
    kind: 'text',
    label: `${CONTACT}LAST_NAME`,
    placeholder: `${CONTACT}LAST_NAME_PLACEHOLDER`,
    settings: CONTACT_NAME,
    rule: rules.emergencyContactLastName,
  },
  emergencyContactCountry: {
    kind: 'country',
    label: `${CONTACT}COUNTRY`,
    placeholder: `${CONTACT}COUNTRY_PLACEHOLDER`,
    rule: rules.emergencyContactCountry,
  },
  emergencyContactPhoneNumber: {
    kind: 'phone',
    label: `${FIELD}EMERGENCY_CONTACT_PHONE`,
    placeholder: `${FIELD}EMERGENCY_CONTACT_PHONE_PLACEHOLDER`,
    rule: rules.emergencyContactPhoneNumber,
  },
  emergencyContactRelationship: {
    kind: 'relationship',
    label: `${CONTACT}RELATIONSHIP`,
    placeholder: `${CONTACT}RELATIONSHIP_PLACEHOLDER`,
    rule: rules.emergencyContactRelationship,
  },
  specialServiceAvailable: {
    kind: 'tick',
    label: 'NATIVE_CKN_APP_SSWHEELCHAIR_REQUEST',
    rule: null,
  },
} as const satisfies Record<
  Exclude<PersonField, `${'passport' | 'visa'}Primary${PaperSuffix}`>,
  AskedField
>;

/** The fields that can be asked. */
export type DrawnField = keyof typeof askedFields;

/**
 * The rules of what a form asks, for its `createValidator`. Where the form wants something else, it says so behind them.
 */
export const rulesOf = (
  names: readonly DrawnField[],
  adapt = (rule: FieldValidator) => rule,
): Partial<Record<DrawnField, readonly FieldValidator[]>> =>
  Object.fromEntries(
    names.map((name) => {
      const { rule }: AskedField = askedFields[name];
      // A field without a rule keeps its name with an empty list, and `adapt` isn't called for it.
      // With the default `adapt`, `firstName` and `frequentFlyerProgram` give { firstName:
      // [rules.firstName], frequentFlyerProgram: [] }. For the number of a passport or visa,
      // `adapt` gets the rule already wrapped by `numberAlone`.
      return [name, rule ? [adapt(rule)] : []];
    }),
  );
