/*
 * Holds what the forms need to know about each field of a person: the kind of input, the
 * translation keys and the validator. `PersonFields` reads the kind, the texts and the settings to
 * draw a field, while `getFieldValidators` reads the validators for the same names, so both sides
 * of a form come from one table. Passports and visas are defined once, spread into the table and
 * then reused for the second document. The `satisfies` after the table demands an entry for each
 * `PersonField` except the excluded primary ones, so a missing one is a compile error.
 */
import type { TranslationKey } from '#/config/texts/translationKeys';
import type { DocumentSuffix, PersonField } from '#/models/person/PersonValues';

import { KeyboardTypes } from '../keyboardTypes';
import type { TextFieldProps } from '../text/textFieldProps';
import { MAX_EMAIL_LENGTH } from '../validation/contactValidators';
import { type FieldValidator, required } from '../validation/fieldValidator';
import { fieldValidators as rules } from '../validation/fieldValidators';

/**
 * These are spread into the props of the text input by `PersonFields`, where a page's `extraProps`
 * can still replace them. `keyboardType` isn't limited to `KeyboardTypes`:
 * `corporateFrequentFlyerNumber` uses 'number-pad'.
 */
type TextSettings = Pick<TextFieldProps, 'autoCapitalize' | 'autoCorrect' | 'keyboardType'> & {
  maxLength?: number;
};

interface BaseDefinition {
  /**
   * `PersonFields` takes this key only if the page passes no label for the field.
   */
  label: TranslationKey;
  placeholder?: TranslationKey;
  /**
   * Null for a field that accepts any value, an empty one included; `getFieldValidators` then
   * returns an empty list.
   */
  validator: FieldValidator | null;
}

/**
 * `kind` selects the branch in `renderField`, which has no default, so a new kind needs a case
 * there.
 */
export type PersonFieldDefinition = BaseDefinition &
  (
    | { kind: 'text'; settings?: TextSettings }
    | {
        kind:
          | 'birthDate'
          | 'country'
          | 'gender'
          | 'documentDate'
          | 'phone'
          | 'program'
          | 'programNumber'
          | 'relationship'
          | 'checkbox';
      }
  );

/**
 * Ignores the expiry date of the document, which has an error of its own. Otherwise a valid number
 * would be marked, too.
 */
const validateNumberOnly =
  (validate: FieldValidator): FieldValidator =>
  (number) =>
    validate(number);

/**
 * Prefixes for translation keys. `${CONTACT_TEXT_PREFIX}COUNTRY` yields
 * NATIVE_EMERGENCY_LABEL_COUNTRY, so a search for that full key misses the field that uses it
 * here.
 */
const FIELD_TEXT_PREFIX = 'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_';
const DOCUMENT_TEXT_PREFIX = 'NATIVE_PRO_APP_TRAVELDOCS_';
const TRUSTED_TRAVELER_TEXT_PREFIX = 'NATIVE_PASSENGER_INFO_SECTION_KTN_';
const CONTACT_TEXT_PREFIX = 'NATIVE_EMERGENCY_LABEL_';

/**
 * Turns off autocorrection, which could replace a rare name without the user noticing.
 */
const NAME_SETTINGS: TextSettings = { maxLength: 50, autoCapitalize: 'words', autoCorrect: false };
/**
 * Overrides the 50 with 30 by its place after the spread; the rest follows `NAME_SETTINGS`.
 */
const CONTACT_NAME_SETTINGS: TextSettings = { ...NAME_SETTINGS, maxLength: 30 };
/**
 * The keyboard starts with capitals, but small letters remain possible, so validators can't rely
 * on capitals.
 */
const DOCUMENT_NUMBER_SETTINGS: TextSettings = {
  maxLength: 20,
  autoCapitalize: 'characters',
  autoCorrect: false,
};

/**
 * Requires a country. That holds for `passportResidence`, while `countryOfResidence` sets the
 * validator to null after the spread and so is optional.
 */
const residence = {
  kind: 'country',
  label: `${FIELD_TEXT_PREFIX}PASSPORT_RESIDENCY`,
  placeholder: `${FIELD_TEXT_PREFIX}PASSPORT_RESIDENCY_PLACEHOLDER`,
  validator: required,
} as const satisfies PersonFieldDefinition;

/**
 * Defines the first passport; entries ending in 2 reuse it. The issuer, expiry, nationality and
 * checkbox are the same objects, validators included. The number of the second passport is spread
 * into a new object, because it has a validator of its own: `rules.passportNumber2` replaces
 * `rules.passportNumber`, again inside `validateNumberOnly`, so that the second number isn't
 * marked for its expiry date either.
 */
const passport = {
  passportNumber: {
    kind: 'text',
    label: `${FIELD_TEXT_PREFIX}PASSPORT`,
    placeholder: `${FIELD_TEXT_PREFIX}PASSPORT_PLACEHOLDER`,
    settings: DOCUMENT_NUMBER_SETTINGS,
    validator: validateNumberOnly(rules.passportNumber),
  },
  passportIssuer: {
    kind: 'country',
    label: `${FIELD_TEXT_PREFIX}PASSPORT_ISSUER`,
    placeholder: `${FIELD_TEXT_PREFIX}PASSPORT_ISSUER_PLACEHOLDER`,
    validator: rules.passportIssuer,
  },
  passportExpiry: {
    kind: 'documentDate',
    label: `${FIELD_TEXT_PREFIX}PASSPORT_EXPIRY`,
    validator: rules.passportExpiry,
  },
  passportNationality: {
    kind: 'country',
    label: `${FIELD_TEXT_PREFIX}PASSPORT_NATIONALITY`,
    placeholder: `${FIELD_TEXT_PREFIX}PASSPORT_NATIONALITY_PLACEHOLDER`,
    validator: rules.passportNationality,
  },
  passportRecoverInCheckIn: {
    kind: 'checkbox',
    label: `${DOCUMENT_TEXT_PREFIX}RECOVER_PASSPORT_IN_CKI`,
    validator: null,
  },
} as const satisfies Partial<Record<PersonField, PersonFieldDefinition>>;

/**
 * Defines the first visa and is reused like `passport`, with `rules.profileVisaNumber2` for the
 * second number. The checkbox has no validator, as both of its states are valid.
 * `visaEmisionCountry` is spelled like this in `PersonField` and in the rules as well, so it can
 * only be renamed together with them.
 */
const visa = {
  visaNumber: {
    kind: 'text',
    label: `${DOCUMENT_TEXT_PREFIX}VISA_NUMBER`,
    placeholder: 'NATIVE_TIMATIC_VISA_NUMBER_PLACEHOLDER',
    settings: DOCUMENT_NUMBER_SETTINGS,
    validator: validateNumberOnly(rules.profileVisaNumber),
  },
  visaExpirationDate: {
    kind: 'documentDate',
    label: `${DOCUMENT_TEXT_PREFIX}EXPIRATION_DATE`,
    validator: rules.profileVisaExpirationDate,
  },
  visaEmisionCountry: {
    kind: 'country',
    label: 'NATIVE_TIMATIC_CITY_VISA_ISSUED_LABEL',
    placeholder: 'NATIVE_TIMATIC_CITY_VISA_ISSUED_PLACEHOLDER',
    validator: rules.visaEmisionCountry,
  },
  visaResidenceCountry: {
    kind: 'country',
    label: `${DOCUMENT_TEXT_PREFIX}PASSENGER_INFO_RESIDENCE_COUNTRY`,
    placeholder: 'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_PASSPORT_RESIDENCY_PLACEHOLDER',
    validator: rules.visaResidenceCountry,
  },
  visaRecoverInCheckIn: {
    kind: 'checkbox',
    label: `${DOCUMENT_TEXT_PREFIX}OPT_IN_RECOVER_DATA_IN_CKI`,
    validator: null,
  },
} as const satisfies Partial<Record<PersonField, PersonFieldDefinition>>;

/**
 * The validators are looked up once, when this module loads, so `fieldValidators` has to be
 * complete by then. `as const` keeps the exact kinds and keys, and `satisfies` checks them without
 * widening, which lets `PersonFormField` list just the names defined here.
 */
export const personFieldDefinitions = {
  firstName: {
    kind: 'text',
    label: `${FIELD_TEXT_PREFIX}FIRSTNAME`,
    placeholder: `${FIELD_TEXT_PREFIX}FIRSTNAME_PLACEHOLDER`,
    settings: NAME_SETTINGS,
    validator: rules.firstName,
  },
  middleName: {
    kind: 'text',
    label: 'NATIVE_PASSENGER_DETAILS_FIELDS_MIDDLENAME',
    placeholder: 'NATIVE_PASSENGER_DETAILS_FIELDS_MIDDLENAME_PLACEHOLDER',
    settings: NAME_SETTINGS,
    validator: rules.middleName,
  },
  lastName: {
    kind: 'text',
    label: `${FIELD_TEXT_PREFIX}LASTNAME`,
    placeholder: `${FIELD_TEXT_PREFIX}LASTNAME_PLACEHOLDER`,
    settings: NAME_SETTINGS,
    validator: rules.lastName,
  },
  nickname: {
    kind: 'text',
    label: 'NATIVE_PASSENGER_DETAILS_FIELDS_NICKNAME',
    placeholder: 'NATIVE_PASSENGER_DETAILS_FIELDS_NICKNAME_PLACEHOLDER',
    settings: NAME_SETTINGS,
    validator: required,
  },
  gender: { kind: 'gender', label: `${FIELD_TEXT_PREFIX}GENDER_LABEL`, validator: rules.gender },
  dateOfBirth: {
    kind: 'birthDate',
    label: `${FIELD_TEXT_PREFIX}BIRTHDAY`,
    validator: rules.dateOfBirth,
  },
  email: {
    kind: 'text',
    label: `${FIELD_TEXT_PREFIX}EMAIL`,
    placeholder: `${FIELD_TEXT_PREFIX}EMAIL_PLACEHOLDER`,
    settings: {
      maxLength: MAX_EMAIL_LENGTH,
      keyboardType: KeyboardTypes.EMAIL_ADDRESS,
      autoCapitalize: 'none',
      autoCorrect: false,
    },
    validator: rules.email,
  },
  phone: {
    kind: 'phone',
    label: `${FIELD_TEXT_PREFIX}CONTACT_NUMBER`,
    placeholder: `${FIELD_TEXT_PREFIX}EMERGENCY_CONTACT_PHONE_PLACEHOLDER`,
    validator: rules.phoneNumber,
  },
  countryOfResidence: {
    ...residence,
    label: 'NATIVE_PASSENGER_PROFILE_RESIDENCE',
    validator: null,
  },
  passportResidence: residence,
  redressNumber: {
    kind: 'text',
    label: `${TRUSTED_TRAVELER_TEXT_PREFIX}REDRESS`,
    placeholder: `${TRUSTED_TRAVELER_TEXT_PREFIX}REDRESS_PLACEHOLDER`,
    validator: rules.redress,
  },
  ktn: {
    kind: 'text',
    label: `${TRUSTED_TRAVELER_TEXT_PREFIX}KTN`,
    placeholder: `${TRUSTED_TRAVELER_TEXT_PREFIX}KTN_PLACEHOLDER`,
    validator: rules.ktn,
  },
  frequentFlyerProgram: {
    kind: 'program',
    label: `${FIELD_TEXT_PREFIX}FREQUENT_FLYER_NUMBER_TITLE`,
    placeholder: `${FIELD_TEXT_PREFIX}FREQUENT_FLYER_NUMBER_TITLE_PLACEHOLDER`,
    validator: null,
  },
  frequentFlyerNumber: {
    kind: 'programNumber',
    label: `${FIELD_TEXT_PREFIX}FREQUENT_FLYER_NUMBER`,
    placeholder: `${FIELD_TEXT_PREFIX}FREQUENT_FLYER_NUMBER_PLACEHOLDER`,
    validator: rules.frequentFlyerNumber,
  },
  corporateFrequentFlyerNumber: {
    kind: 'text',
    label: 'TRANSACT_PAX_CORPORATE_NUMBER',
    placeholder: `${FIELD_TEXT_PREFIX}FREQUENT_FLYER_NUMBER_PLACEHOLDER`,
    settings: { keyboardType: 'number-pad' },
    validator: rules.loginAccountNumber,
  },
  ...passport,
  passportNumber2: {
    ...passport.passportNumber,
    validator: validateNumberOnly(rules.passportNumber2),
  },
  passportIssuer2: passport.passportIssuer,
  passportExpiry2: passport.passportExpiry,
  passportNationality2: passport.passportNationality,
  passportRecoverInCheckIn2: passport.passportRecoverInCheckIn,
  ...visa,
  visaNumber2: { ...visa.visaNumber, validator: validateNumberOnly(rules.profileVisaNumber2) },
  visaExpirationDate2: visa.visaExpirationDate,
  visaEmisionCountry2: visa.visaEmisionCountry,
  visaResidenceCountry2: visa.visaResidenceCountry,
  visaRecoverInCheckIn2: visa.visaRecoverInCheckIn,
  emergencyContactFirstName: {
    kind: 'text',
    label: `${CONTACT_TEXT_PREFIX}FIRST_NAME`,
    placeholder: `${CONTACT_TEXT_PREFIX}FIRST_NAME_PLACEHOLDER`,
    settings: CONTACT_NAME_SETTINGS,
    validator: rules.emergencyContactFirstName,
  },
  emergencyContactLastName: {
    kind: 'text',
    label: `${CONTACT_TEXT_PREFIX}LAST_NAME`,
    placeholder: `${CONTACT_TEXT_PREFIX}LAST_NAME_PLACEHOLDER`,
    settings: CONTACT_NAME_SETTINGS,
    validator: rules.emergencyContactLastName,
  },
  emergencyContactCountry: {
    kind: 'country',
    label: `${CONTACT_TEXT_PREFIX}COUNTRY`,
    placeholder: `${CONTACT_TEXT_PREFIX}COUNTRY_PLACEHOLDER`,
    validator: rules.emergencyContactCountry,
  },
  emergencyContactPhoneNumber: {
    kind: 'phone',
    label: `${FIELD_TEXT_PREFIX}EMERGENCY_CONTACT_PHONE`,
    placeholder: `${FIELD_TEXT_PREFIX}EMERGENCY_CONTACT_PHONE_PLACEHOLDER`,
    validator: rules.emergencyContactPhoneNumber,
  },
  emergencyContactRelationship: {
    kind: 'relationship',
    label: `${CONTACT_TEXT_PREFIX}RELATIONSHIP`,
    placeholder: `${CONTACT_TEXT_PREFIX}RELATIONSHIP_PLACEHOLDER`,
    validator: rules.emergencyContactRelationship,
  },
  specialServiceAvailable: {
    kind: 'checkbox',
    label: 'NATIVE_CKN_APP_SSWHEELCHAIR_REQUEST',
    validator: null,
  },
} as const satisfies Record<
  Exclude<PersonField, `${'passport' | 'visa'}Primary${DocumentSuffix}`>,
  PersonFieldDefinition
>;

/**
 * Follows from the table, so that a name without a definition can't be passed to `PersonFields` or
 * `getFieldValidators`.
 */
export type PersonFormField = keyof typeof personFieldDefinitions;

/**
 * Returns the validators of the given fields for `createValidator`. A form can override some of
 * them by adding its own after these.
 */
export const getFieldValidators = (
  names: readonly PersonFormField[],
  adapt = (rule: FieldValidator) => rule,
): Partial<Record<PersonFormField, readonly FieldValidator[]>> =>
  Object.fromEntries(
    names.map((name) => {
      const { validator }: PersonFieldDefinition = personFieldDefinitions[name];
      // `adapt` is applied to the validator as the table holds it, so a document number arrives
      // already wrapped by `validateNumberOnly`. It isn't called for null. With the default
      // `adapt`, the names `gender` and `countryOfResidence` give { gender: [rules.gender],
      // countryOfResidence: [] }.
      return [name, validator ? [adapt(validator)] : []];
    }),
  );
