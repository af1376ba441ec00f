import { type CountryInfo, getCountryAliases } from '#/models/forms/countries';
import { StatesByCountry } from '#/models/forms/states';

import type { SelectOption } from './FormikUIInputPicker';

export const countryOptionList = (countryContent: readonly CountryInfo[]): SelectOption[] =>
  countryContent.map(({ code, name, value }) => ({
    key: code,
    text: name,
    value,
    otherNames: getCountryAliases(value),
  }));

export const addressStateList = (country: unknown): SelectOption[] =>
  country === 'US' || country === 'MX' ? stateOptionList(country) : [];

/** Returns an empty list for countries where the user enters the state as text. */
export const stateOptionList = (country: string): SelectOption[] =>
  (StatesByCountry[country.toUpperCase()] ?? [])
    .filter(({ value }) => value !== '')
    .map(({ value, name = '', otherNames }) => ({ key: name, text: name, value, otherNames }));
