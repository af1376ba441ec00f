import { recordNonFatalError } from '#/config/recordNonFatalError';
import { PhoneUIModel, type PhoneRecord } from '#/models/trips/PhoneUIModel';
import { REGEX_PATTERNS } from '#/models/trips/regexPatterns';

type ParsePhoneNumber = typeof import('libphonenumber-js/min').parsePhoneNumberFromString;
type Region = Parameters<ParsePhoneNumber>[1];

let parsePhoneNumber: ParsePhoneNumber | undefined;

/**
 * Loads the library that knows the numbers of every country. It is heavy and only the answers of a
 * form need it, so a form asks for it when it opens.
 */
export async function loadPhoneNumberLibrary(): Promise<void> {
  try {
    parsePhoneNumber ??= (await import('libphonenumber-js/min')).parsePhoneNumberFromString;
  } catch (error) {
    recordNonFatalError('The phone-number library did not load', error);
  }
}

const getDigits = (text: string): string => text.replace(REGEX_PATTERNS.NON_NUMERALS, '');

const parse = (phoneNumber: string, isoCode?: string) =>
  parsePhoneNumber?.(phoneNumber, isoCode?.toUpperCase() as Region);

/** The digits of a number with its country's calling code; "" when it is no phone number. */
export function toInternationalDigits(phoneNumber: string, isoCode?: string): string {
  if (!parsePhoneNumber) return getDigits(phoneNumber);
  const parsed = parse(phoneNumber, isoCode);
  return parsed ? getDigits(parsed.formatInternational()) : '';
}

/** The digits within a country, without the 0 that many countries dial only at home. */
export const toNationalDigits = (phoneNumber: string, isoCode?: string): string =>
  String(parse(phoneNumber, isoCode)?.nationalNumber ?? getDigits(phoneNumber));

/** A phone as a form holds it: the country's code and what the person typed. */
export interface PhoneFormValue {
  phoneNumber?: string;
  isoCode?: string;
}

/** The longest number within most countries. */
const MAX_NATIONAL_DIGITS = 10;

const removeCallingCode = (digits: string, code?: string): string =>
  code && digits.length > MAX_NATIONAL_DIGITS && digits.startsWith(code)
    ? digits.slice(code.length)
    : digits;

/**
 * A phone as its form shows it. The calling code stands in a field of its own; `code` is that of the country, for as
 * long as the library has not loaded.
 */
export function toPhoneFormValue({ country, number }: PhoneRecord, code?: string) {
  const phoneNumber = String(number ?? '');
  const parsed = parse(phoneNumber, country);
  if (!parsed) return { isoCode: country, phoneNumber: removeCallingCode(phoneNumber, code) };
  const { nationalNumber, countryCallingCode } = parsed;
  // Numbers can begin with the same digits as their calling code. Records mostly have the code, so it is looked for first.
  const whole = parse(`+${getDigits(phoneNumber)}`);
  if (whole?.isValid() && whole.countryCallingCode === countryCallingCode) {
    return { isoCode: country, phoneNumber: String(whole.nationalNumber) };
  }
  return {
    isoCode: country,
    // Of a number that the library does not know, it leaves the calling code where it is.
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
