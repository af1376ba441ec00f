import type { CountryInfo } from '#/models/forms/countries';
import { StatesByCountry } from '#/models/forms/states';
import type { SelectOption } from '../FormikUIInputPicker';

/** The countries in which a card can be billed. */
export const getCreditCardCountrySelectOptionList = (
  countryContent: readonly CountryInfo[],
): SelectOption[] =>
  countryContent
    .filter(({ value }) => value === 'MX' || value === 'US')
    .map(({ code, name, value }) => ({ key: code, text: name, value }));

/** The states of a billing country; none for countries in which no card can be billed. */
export const getBillingStateOptions = (country: string): SelectOption[] => {
  const code = country.toUpperCase();
  const states = code === 'MX' || code === 'US' ? (StatesByCountry[code] ?? []) : [];
  return states
    .filter(({ value }) => value !== '')
    .map(({ value, name = '' }) => ({ key: name, value, text: name }));
};
