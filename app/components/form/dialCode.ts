import TranslateManager from '#/config/TranslateManager';
import {
  type CountryInfo,
  getCountryCodeIndex,
  getDialCodeText,
  getCountryAliases,
} from '#/models/forms/countries';
import { openPicker } from './openPicker';

interface ShownCountry {
  /** The country that the form holds. It always goes first. */
  isoCode: string | null | undefined;
  storefront: string;
  startsEmpty: boolean;
  countryContent: readonly CountryInfo[];
}

/** The country whose dial code a phone field shows, or nothing. */
export const findShownCountry = ({
  isoCode,
  storefront,
  startsEmpty,
  countryContent,
}: ShownCountry): string | null => {
  const wanted = isoCode || (startsEmpty ? '' : storefront);
  return wanted
    ? (countryContent[getCountryCodeIndex(wanted, countryContent)]?.value ?? null)
    : null;
};

export const openDialCodePicker = (
  countryContent: readonly CountryInfo[],
  selected: string | null,
  originPageName: string,
  /** The same country again changes nothing. */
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
    (value) => {
      if (value !== selected) onPick(String(value));
    },
  );

/** Of countries that share a dial code, the one that most numbers belong to. */
const MAIN_COUNTRIES = ['US', 'GB', 'IT', 'RU', 'AU', 'NO', 'NZ', 'FI', 'MA'];

/** Digits behind a dial code from which on it is taken for one: while one types, "+1" may still become "+1..". */
const MIN_NATIONAL_DIGITS = 6;

/**
 * Here numbers have ten digits. Many people write a 1 before them: it leads out of town in the United States, and until
 * 2019 mobile phones of Mexico had one, as in +52 1 55 1234 5678.
 */
const COUNTRIES_WITH_TRUNK_ONE = ['MX', 'US', 'CA'];
const TRUNK_ONE = /^\s*1[\s-]*(?=\(?(?:\d\D*){10}$)/;

/**
 * Splits a number that was pasted, filled in or typed with its dial code into its country and the rest, whatever
 * country is shown. Any other number stays as it is.
 */
export const parsePhoneNumber = (
  text: string,
  shown: string | null,
  countryContent: readonly CountryInfo[],
): { isoCode: string | null; phoneNumber: string } => {
  const [, international] = /^[\s(]*(?:\+|00)\s*(\d.*)$/.exec(text) ?? [];
  const rank = ({ code, value }: CountryInfo) =>
    10 * code.length + (value === shown ? 2 : MAIN_COUNTRIES.includes(value) ? 1 : 0);
  const [country] = countryContent
    .filter(({ code }) => international?.startsWith(code))
    .sort((one, other) => rank(other) - rank(one));
  const national = international?.slice(country?.code.length).replace(/^[\s).-]+/, '') ?? '';
  const isWhole = country && national.replace(/\D/g, '').length >= MIN_NATIONAL_DIGITS;
  const isoCode = isWhole ? country.value : shown;
  const phoneNumber = isWhole ? national : text;
  return {
    isoCode,
    phoneNumber: COUNTRIES_WITH_TRUNK_ONE.includes(isoCode ?? '')
      ? phoneNumber.replace(TRUNK_ONE, '')
      : phoneNumber,
  };
};

/** What both phone fields say of their country. */
export const getDialCodeTexts = () => ({
  label: TranslateManager.get('NATIVE_COUNTRY_CODE'),
  placeholder: TranslateManager.get(
    'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_EMERGENCY_CONTACT_COUNTRY_PLACEHOLDER',
  ),
});
