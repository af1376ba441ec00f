import type { CountryInfo } from '#/models/forms/countries';
import { getDigits } from '#/models/forms/getDigits';
import type { PhoneRecord } from '#/models/trips/PhoneUIModel';

import { type PhoneFormValue, toNationalDigits, toPhoneFormValue } from './transformPhoneData';

/** Some records have the calling code in place of the country code. */
const toCountry = (
  country: string | undefined,
  countries: readonly CountryInfo[],
): CountryInfo | undefined =>
  countries.find(({ code, value }) => (Number(country) ? code : value) === country);

export const formatTravelerPhone = (
  phones: readonly PhoneRecord[] | undefined,
  countries: readonly CountryInfo[],
): PhoneFormValue | undefined => {
  const phone = phones?.at(-1);
  if (!phone?.number) return undefined;
  const country = toCountry(phone.country, countries);
  const isoCode = country?.value ?? (Number(phone.country) ? undefined : phone.country);
  const { phoneNumber } = toPhoneFormValue({ ...phone, country: isoCode }, country?.code);
  return { isoCode, phoneNumber: getDigits(phoneNumber) };
};

export const formatPhoneToSave = (
  phone: PhoneFormValue | null | undefined,
  countries: readonly CountryInfo[],
): PhoneFormValue | null | undefined => {
  if (!phone?.isoCode || !phone.phoneNumber) return phone;
  const { isoCode } = phone;
  const country = toCountry(isoCode, countries);
  const isDialCode = Boolean(Number(isoCode));
  const dialCode = isDialCode ? isoCode : (country?.code ?? '52');
  return {
    isoCode: isDialCode ? (country?.value ?? 'MX') : isoCode,
    phoneNumber: `${dialCode}${toNationalDigits(phone.phoneNumber, country?.value)}`,
  };
};
