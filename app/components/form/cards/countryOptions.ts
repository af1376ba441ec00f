import type { CountryInfo } from '#/models/forms/countries';
import { countryOptionList, stateOptionList } from '../countryPicker';
import type { SelectOption } from '../FormikUIInputPicker';

/** The member's wallet takes cards that are billed in these countries. */
const WALLET_COUNTRIES: readonly string[] = ['MX', 'US'];

export const getCreditCardCountrySelectOptionList = (
  countryContent: readonly CountryInfo[],
): SelectOption[] =>
  countryOptionList(countryContent).filter(({ value }) => WALLET_COUNTRIES.includes(value));

export const getBillingStateOptions = (country: string): SelectOption[] =>
  WALLET_COUNTRIES.includes(country.toUpperCase()) ? stateOptionList(country) : [];
