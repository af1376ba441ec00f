import TranslateManager from '#/config/TranslateManager';
import {
  type CountryInfo,
  getCountryCodeIndex,
  getDialCodeText,
  getCountryAliases,
} from '#/models/forms/countries';
import { getDigits } from '#/models/forms/getDigits';
import { openPicker } from './openPicker';

interface ShownCountry {
  isoCode: string | null | undefined;
  storefront: string;
  startsEmpty: boolean;
  countryContent: readonly CountryInfo[];
}

export const findShownCountry = ({
  isoCode,
  storefront,
  startsEmpty,
  countryContent,
}: ShownCountry): string | null => {
  const countryCode = isoCode || (startsEmpty ? '' : storefront);
  return countryCode
    ? (countryContent[getCountryCodeIndex(countryCode, countryContent)]?.value ?? null)
    : null;
};

export const openDialCodePicker = (
  countryContent: readonly CountryInfo[],
  selected: string | null,
  originPageName: string,
  onPick: (isoCode: string) => void,
): void =>
  openPicker(
    {
      title: TranslateManager.get('NATIVE_COUNTRY_CODE'),
      originPageName,
      list: countryContent.map(({ code, name, value }) => ({
        key: code,
        text: `${name} ${getDialCodeText(value, countryContent)}`,
        value,
        otherNames: getCountryAliases(value),
      })),
      selected,
      showSearch: true,
    },
    (value) => onPick(String(value)),
  );

/** Countries to which most numbers with a shared dial code belong. */
const MAIN_COUNTRIES = ['US', 'GB', 'IT', 'RU', 'AU', 'NO', 'NZ', 'FI', 'MA'];

/**
 * Number of digits after a dial code from which on it is recognized. While the user types, "+1" can
 * still become another dial code.
 */
const MIN_NATIONAL_DIGITS = 6;

/**
 * Numbers of these countries have ten digits, and are often written with a 1 before them. In the
 * United States it is the prefix for long-distance calls. Mexican mobile numbers had it until 2019,
 * as in +52 1 55 1234 5678.
 */
const COUNTRIES_WITH_TRUNK_ONE = ['MX', 'US', 'CA'];
const TRUNK_ONE = /^\s*1[\s-]*(?=\(?(?:\d\D*){10}$)/;

/**
 * Splits a number that contains a dial code, such as a pasted one, into its country and the rest.
 * All other numbers belong to the current country.
 */
export const parsePhoneNumber = (
  text: string,
  currentCountry: string | null,
  countryContent: readonly CountryInfo[],
): { isoCode: string | null; phoneNumber: string } => {
  const [, internationalDigits] = /^[\s(]*(?:\+|00)\s*(\d.*)$/.exec(text) ?? [];
  const rank = ({ code, value }: CountryInfo) =>
    10 * code.length + (value === currentCountry ? 2 : MAIN_COUNTRIES.includes(value) ? 1 : 0);
  const [country] = countryContent
    .filter(({ code }) => internationalDigits?.startsWith(code))
    .sort((a, b) => rank(b) - rank(a));
  const nationalNumber =
    internationalDigits?.slice(country?.code.length).replace(/^[\s).-]+/, '') ?? '';
  const hasDialCode = country && getDigits(nationalNumber).length >= MIN_NATIONAL_DIGITS;
  const isoCode = hasDialCode ? country.value : currentCountry;
  const phoneNumber = hasDialCode ? nationalNumber : text;
  return {
    isoCode,
    phoneNumber: COUNTRIES_WITH_TRUNK_ONE.includes(isoCode ?? '')
      ? phoneNumber.replace(TRUNK_ONE, '')
      : phoneNumber,
  };
};

export const getDialCodeTexts = () => ({
  label: TranslateManager.get('NATIVE_COUNTRY_CODE'),
  placeholder: TranslateManager.get(
    'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_EMERGENCY_CONTACT_COUNTRY_PLACEHOLDER',
  ),
});
