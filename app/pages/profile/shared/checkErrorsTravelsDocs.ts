import type { TranslationKey } from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';

const TEXT_PREFIX = 'NATIVE_PRO_APP_TRAVELDOCS_';

export const ErrorActionsCodesVisas = {
  SAVE_VISA_ERROR: '25530707',
  VISA_ERROR_UPDATE: '25530708',
  SAVE_VISA_ERROR_TWO: '25530709',
  VISA_ERROR_UPDATE_2: '25530710',
  VISA_ERROR_DELETE: '25530711',
  VISA_ERROR_DELETE_2: '25530712',
} as const;

export const ErrorActionsCodesPassports = {
  SAVE_PASSPORT_ERROR: '25530713',
  PASSPORT_ERROR_UPDATE: '25530714',
  SAVE_PASSPORT_ERROR_2: '25530715',
  PASSPORT_ERROR_UPDATE_2: '25530716',
  PASSPORT_ERROR_DELETE: '25530717',
  PASSPORT_ERROR_DELETE_2: '25530718',
} as const;

const visas = ErrorActionsCodesVisas;
const passports = ErrorActionsCodesPassports;

const texts: Readonly<Record<string, TranslationKey | undefined>> = {
  [visas.SAVE_VISA_ERROR]: `${TEXT_PREFIX}ERROR_SAVE_VISA_ERROR_CODE`,
  [visas.SAVE_VISA_ERROR_TWO]: `${TEXT_PREFIX}ERROR_SAVE_VISA_ERROR_CODE`,
  [visas.VISA_ERROR_UPDATE]: `${TEXT_PREFIX}VISA_ERROR_UPDATE_CODE`,
  [visas.VISA_ERROR_UPDATE_2]: `${TEXT_PREFIX}VISA_ERROR_UPDATE_CODE`,
  [visas.VISA_ERROR_DELETE]: `${TEXT_PREFIX}VISA_ERROR_DELETE_CODE`,
  [visas.VISA_ERROR_DELETE_2]: `${TEXT_PREFIX}VISA_ERROR_DELETE_CODE`,
  [passports.SAVE_PASSPORT_ERROR]: `${TEXT_PREFIX}ERROR_SAVE_PASSPORT_ERROR_CODE`,
  [passports.SAVE_PASSPORT_ERROR_2]: `${TEXT_PREFIX}ERROR_SAVE_PASSPORT_ERROR_CODE`,
  [passports.PASSPORT_ERROR_UPDATE]: `${TEXT_PREFIX}PASSPORT_ERROR_UPDATE_CODE`,
  [passports.PASSPORT_ERROR_UPDATE_2]: `${TEXT_PREFIX}PASSPORT_ERROR_UPDATE_CODE`,
  [passports.PASSPORT_ERROR_DELETE]: `${TEXT_PREFIX}PASSPORT_ERROR_DELETE_CODE`,
  [passports.PASSPORT_ERROR_DELETE_2]: `${TEXT_PREFIX}PASSPORT_ERROR_DELETE_CODE`,
  '500004': 'NATIVE_TRAVELER_GONE',
  '500005': `${TEXT_PREFIX}ERROR_UPDATE_INFO_GENERAL`,
  '500006': 'NATIVE_TRAVELER_NICKNAME_TAKEN',
  '500007': 'NATIVE_TRAVELER_NICKNAME_SHARED',
  '500010': 'NATIVE_TRAVELER_CHANGES_NEED_SIGN_IN',
};

export const checkIfCodeErrorVisaExist = (code: string): boolean =>
  Object.values<string>(ErrorActionsCodesVisas).includes(code);

export const checkErrorsTravelsDocs = (code: string): string => {
  const key = texts[code];
  return key
    ? TranslateManager.get(key, { codeError: code })
    : TranslateManager.get(`${TEXT_PREFIX}ERROR_SYSTEM_NOT_AVAILABLE_ERROR_CODE`);
};
