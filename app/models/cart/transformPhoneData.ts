import { recordNonFatalError } from '#/config/recordNonFatalError';
import { getDigits } from '#/models/forms/getDigits';
import { PhoneUIModel, type PhoneRecord } from '#/models/trips/PhoneUIModel';

type ParsePhoneNumber = typeof import('libphonenumber-js/min').parsePhoneNumberFromString;
type Region = Parameters<ParsePhoneNumber>[1];

let parsePhoneNumber: ParsePhoneNumber | undefined;

/**
 * Loads the library that knows the phone number formats of all countries. It is large, and only
 * forms need it, so each form loads it when it opens.
 */
export async function loadPhoneNumberLibrary(): Promise<void> {
  try {
    parsePhoneNumber ??= (await import('libphonenumber-js/min')).parsePhoneNumberFromString;
  } catch (error) {
    recordNonFatalError('The phone-number library did not load', error);
  }
}

const parse = (phoneNumber: string, isoCode?: string) =>
  parsePhoneNumber?.(phoneNumber, isoCode?.toUpperCase() as Region);

export function toInternationalDigits(phoneNumber: string, isoCode?: string): string {
  if (!parsePhoneNumber) return getDigits(phoneNumber);
  const parsed = parse(phoneNumber, isoCode);
  return parsed ? getDigits(parsed.formatInternational()) : '';
}

/**
 * Returns the digits without the calling code, and without the leading 0 that many countries use
 * for domestic calls.
 */
export const toNationalDigits = (phoneNumber: string, isoCode?: string): string =>
  String(parse(phoneNumber, isoCode)?.nationalNumber ?? getDigits(phoneNumber));

export interface PhoneFormValue {
  phoneNumber?: string;
  isoCode?: string;
}

const MAX_NATIONAL_DIGITS = 10;

const removeCallingCode = (digits: string, code?: string): string =>
  code && digits.length > MAX_NATIONAL_DIGITS && digits.startsWith(code)
    ? digits.slice(code.length)
    : digits;

/**
 * Returns a phone number as its form shows it, without the calling code. `code` is the country's
 * calling code; it is used until the library has loaded.
 */
export function toPhoneFormValue({ country, number }: PhoneRecord, code?: string) {
  const phoneNumber = String(number ?? '');
  const parsed = parse(phoneNumber, country);
  if (!parsed) return { isoCode: country, phoneNumber: removeCallingCode(phoneNumber, code) };
  const { nationalNumber, countryCallingCode } = parsed;
  // Numbers can begin with the same digits as their calling code. Most saved numbers include the
  // calling code, so try that first.
  const withCallingCode = parse(`+${getDigits(phoneNumber)}`);
  if (withCallingCode?.isValid() && withCallingCode.countryCallingCode === countryCallingCode) {
    return { isoCode: country, phoneNumber: String(withCallingCode.nationalNumber) };
  }
  return {
    isoCode: country,
    // The library does not remove the calling code from a number that it considers invalid.
    phoneNumber: parsed.isValid()
      ? String(nationalNumber)
      : removeCallingCode(nationalNumber, countryCallingCode),
  };
}

export function transformPhoneData(
  { phoneNumber = '', isoCode }: PhoneFormValue,
  type?: string,
  force = false,
): PhoneUIModel {
  const digits = force || phoneNumber !== '' ? toInternationalDigits(phoneNumber, isoCode) : '';
  return new PhoneUIModel({ country: isoCode, number: digits && parseInt(digits, 10), type });
}
