import type { CountryInfo } from '#/models/forms/countries';
import type { PickerOption } from './openPicker';

/** All countries, as the country pickers of the store's forms offer them. */
export const countryOptionList = (countryContent: readonly CountryInfo[]): PickerOption[] =>
  countryContent.map(({ code, name, value }) => ({ key: code, text: name, value }));

/** Turns a stored country code into the country's name. */
export const countryNameTransformer =
  (countryContent: readonly CountryInfo[]) =>
  (code: unknown): string =>
    countryContent.find(({ value }) => value === code)?.name ?? '';
