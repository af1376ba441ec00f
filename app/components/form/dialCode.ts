import TranslateManager from '#/config/TranslateManager';
import { type CountryInfo, getCountryCodeIndex, getDialCodeText } from '#/models/forms/countries';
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
  onPick: (isoCode: string) => void,
): void =>
  openPicker(
    {
      originPageName,
      list: countryContent.map(({ code, name, value }) => ({
        key: code,
        text: `${name} ${getDialCodeText(value, countryContent)}`,
        value,
      })),
      selected,
      showSearch: true,
    },
    (value) => onPick(String(value)),
  );

/** Takes the dial code that is shown already off a number that was pasted or filled in with it. */
export const withoutDialCode =
  (dialCodeText: string) =>
  (text: string): string => {
    const dialCode = dialCodeText.replace(/[()]/g, '');
    return dialCode && text.trimStart().startsWith(dialCode)
      ? text.trimStart().slice(dialCode.length).trimStart()
      : text;
  };

/** What both phone fields say of their country. */
export const getDialCodeTexts = () => ({
  label: TranslateManager.get('NATIVE_COUNTRY_CODE'),
  placeholder: TranslateManager.get(
    'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_EMERGENCY_CONTACT_COUNTRY_PLACEHOLDER',
  ),
});
