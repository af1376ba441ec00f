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
export async function preparePhoneNumbers(): Promise<void> {
  try {
    parsePhoneNumber ??= (await import('libphonenumber-js/min')).parsePhoneNumberFromString;
  } catch (error) {
    recordNonFatalError('The phone-number library did not load', error);
  }
}

const digitsOf = (text: string): string => text.replace(REGEX_PATTERNS.NON_NUMERALS, '');

const parse = (phoneNumber: string, isoCode?: string) =>
  parsePhoneNumber?.(phoneNumber, isoCode?.toUpperCase() as Region);

/** The digits of a number with its country's calling code; "" when it is no phone number. */
export function toInternationalDigits(phoneNumber: string, isoCode?: string): string {
  if (!parsePhoneNumber) return digitsOf(phoneNumber);
  const parsed = parse(phoneNumber, isoCode);
  return parsed ? digitsOf(parsed.formatInternational()) : '';
}

/** The digits within a country, without the 0 that many countries dial only at home. */
export const toNationalDigits = (phoneNumber: string, isoCode?: string): string =>
  String(parse(phoneNumber, isoCode)?.nationalNumber ?? digitsOf(phoneNumber));

/** A phone as a form holds it: the country's code and what the person typed. */
export interface PhoneFormValue {
  phoneNumber?: string;
  isoCode?: string;
}

/** The longest number within most countries. */
export const NATIONAL_DIGITS = 10;

/** A phone as its form shows it. The calling code stands in a field of its own. */
export function toPhoneFormValue({ country, number }: PhoneRecord) {
  const phoneNumber = String(number ?? '');
  const parsed = parse(phoneNumber, country);
  if (!parsed) return { isoCode: country, phoneNumber };
  const { nationalNumber, countryCallingCode: code } = parsed;
  // Of a number that the library does not know, it leaves the calling code where it is.
  const isUnknown = nationalNumber.length > NATIONAL_DIGITS && !parsed.isValid();
  const hasCode = isUnknown && nationalNumber.startsWith(code);
  return {
    isoCode: country,
    phoneNumber: hasCode ? nationalNumber.slice(code.length) : String(nationalNumber),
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
