import type { CountryInfo } from '#/models/forms/countries';
import { StatesByCountry } from '#/models/forms/states';

import type { SelectOption } from './FormikUIInputPicker';
import type { PickerOption } from './openPicker';

/** All countries, as the country pickers of the store's forms offer them. */
export const countryOptionList = (countryContent: readonly CountryInfo[]): SelectOption[] =>
  countryContent.map(({ code, name, value }) => ({ key: code, text: name, value }));

/** Turns a stored country code into the country's name. */
export const countryNameTransformer =
  (countryContent: readonly CountryInfo[]) =>
  (code: unknown): string =>
    countryContent.find(({ value }) => value === code)?.name ?? '';

/** The states of a country, as the state pickers offer them; none where a state is typed. */
export const stateOptionList = (country: string): SelectOption[] =>
  (StatesByCountry[country.toUpperCase()] ?? [])
    .filter(({ value }) => value !== '')
    .map(({ value, name = '' }) => ({ key: name, text: name, value }));

/** Turns a stored state code into the state's name. */
export const stateNameTransformer =
  (options: readonly PickerOption[]) =>
  (code: unknown): string | undefined =>
    options.find(({ value }) => value === code)?.text;
