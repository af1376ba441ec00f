import { keyMirror } from '../base/keyMirror';
import { FrequentFlyerProgramCodes } from '../forms/frequentFlyerPrograms';

export const CHECKIN_REQUIRED_FIELDS = keyMirror(
  'DATE_OF_BIRTH',
  'DESTINATION_ADDRESS',
  'EMERGENCY_CONTACT',
  'GENDER',
  'INFANT_DATE_OF_BIRTH',
  'INFANT_GENDER',
  'INFANT_TRAVEL_DOCUMENT',
  'TRAVEL_DOCUMENT',
  'COUNTRY_OF_RESIDENCE',
  'TIMATIC_STATUS_REQUIRED',
  'INFANT_TIMATIC_STATUS_REQUIRED',
  'VISA',
  'INFANT_VISA',
  'ONWARD_TRAVEL_DATE',
  'INFANT_ONWARD_TRAVEL_DATE',
  'ETA',
  'INFANT_ETA',
  'ESTA',
  'INFANT_ESTA',
  'NATIONALITY',
  'INFANT_NATIONALITY',
);
export type CheckinRequiredField = keyof typeof CHECKIN_REQUIRED_FIELDS;

export const SPECIAL_SERVICE_CODES = { WHEELCHAIR: 'WCHR' } as const;

export const SPECIAL_MEAL_CODES = keyMirror(
  'BBML',
  'BLML',
  'CHML',
  'DBML',
  'FPML',
  'GFML',
  'KSML',
  'LCML',
  'LFML',
  'LSML',
  'NLML',
  'NSML',
  'SFML',
  'VGML',
  'VLML',
);

export const CurrencyCodes = keyMirror('MXN');

/** The text key is "TRANSACT_" followed by `copyID`. */
interface FormOption {
  copyID: string;
  value: string;
}

const option = (copyID: string, value: string): FormOption => ({ copyID, value });
const programs = FrequentFlyerProgramCodes;
const meals = SPECIAL_MEAL_CODES;

export const PASSENGER_FORM_OPTIONS = {
  GENDER: [option('PAX_MALE', 'M'), option('PAX_FEMALE', 'F')],
  PHONE_TYPES: [
    option('PAX_MOBILE', 'mobile'),
    option('PAX_HOME', 'home'),
    option('PAX_OFFICE', 'office'),
  ],
  FREQUENT_FLYER_NONE: [option('FFP_NONE', '')],
  FREQUENT_FLYER_PROGRAMS: [
    option('FFP_NORVANE', programs.NORVANE),
    option('FFP_DELTA', programs.DELTA),
    option('FFP_AEROFLOT', programs.AEROFLOT),
    option('FFP_AEROLINEAS', programs.AEROLINEAS),
    option('FFP_AEROMAR', programs.AEROMAR),
    option('FFP_EUROPA', programs.EUROPA),
    option('FFP_FRANCE', programs.FRANCE),
    option('FFP_ALITALIA', programs.ALITALIA),
    option('FFP_ALASKA', programs.ALASKA),
    option('FFP_AVIANCA_BRASIL', programs.AVIANCA_BRASIL),
    option('FFP_MIDDLE_EAST', programs.MIDDLE_EAST),
    option('FFP_CHINA_AIRLINES', programs.CHINA),
    option('FFP_CHINA_EASTERN', programs.CHINA_EASTERN),
    option('FFP_CHINA_SOUTHERN', programs.CHINA_SOUTHERN),
    option('FFP_COPA', programs.COPA),
    option('FFP_CZECH', programs.CZECH),
    option('FFP_GARUDA', programs.GARUDA),
    option('FFP_GOL', programs.GOL),
    option('FFP_KLM', programs.KLM),
    option('FFP_KENYA', programs.KENYA),
    option('FFP_KOREAN', programs.KOREAN),
    option('FFP_SAUDIA', programs.SAUDIA),
    option('FFP_TAROM', programs.TAROM),
    option('FFP_VIETNAM', programs.VIETNAM),
    option('FFP_WESTJET', programs.WESTJET),
    option('FFP_XIAMEN', programs.XIAMEN),
  ],
  MEAL_PREFERENCES: [
    option('PAX_MEAL_NO_PREFERENCE', ''),
    option('PAX_MEAL_INFANT', meals.BBML),
    option('PAX_MEAL_SOFT', meals.BLML),
    option('PAX_MEAL_CHILD', meals.CHML),
    option('PAX_MEAL_DIABETIC', meals.DBML),
    option('PAX_MEAL_FRUIT', meals.FPML),
    option('PAX_MEAL_GLUTEN_FREE', meals.GFML),
    option('PAX_MEAL_KOSHER', meals.KSML),
    option('PAX_MEAL_LOW_CALORIE', meals.LCML),
    option('PAX_MEAL_LOW_FAT', meals.LFML),
    option('PAX_MEAL_LOW_SODIUM', meals.LSML),
    option('PAX_MEAL_NON_LACTOSE', meals.NLML),
    option('PAX_MEAL_NO_SALT', meals.NSML),
    option('PAX_MEAL_SEAFOOD', meals.SFML),
    option('PAX_MEAL_VEGAN', meals.VGML),
    option('PAX_MEAL_LACTO', meals.VLML),
  ],
};
