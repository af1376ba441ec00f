import { type CountryInfo, getCountryAliases } from '#/models/forms/countries';
import { StatesByCountry } from '#/models/forms/states';

import type { SelectOption } from './FormikUIInputPicker';

/** All countries, as the country pickers of the store's forms offer them. */
export const countryOptionList = (countryContent: readonly CountryInfo[]): SelectOption[] =>
  countryContent.map(({ code, name, value }) => ({
    key: code,
    text: name,
    value,
    otherNames: getCountryAliases(value),
  }));

/** The states that an address abroad can have, in the countries where it is not typed. */
export const addressStateList = (country: unknown): SelectOption[] =>
  country === 'US' || country === 'MX' ? stateOptionList(country) : [];

/** The states of a country, as the state pickers offer them; none where a state is typed. */
export const stateOptionList = (country: string): SelectOption[] =>
  (StatesByCountry[country.toUpperCase()] ?? [])
    .filter(({ value }) => value !== '')
    .map(({ value, name = '', otherNames }) => ({ key: name, text: name, value, otherNames }));
