/** A country of the content service: dial code digits, name, and its code in two capitals. */
export interface CountryInfo {
  code: string;
  name: string;
  value: string;
}

/** What people look for, in both languages, when a country has another name in the list. */
const COUNTRY_ALIASES: Readonly<Record<string, readonly string[] | undefined>> = {
  US: ['US', 'USA', 'EE. UU.', 'EUA', 'Estados Unidos de América', 'United States of America'],
  GB: [
    'UK',
    'Inglaterra',
    'England',
    'Escocia',
    'Scotland',
    'Gales',
    'Wales',
    'Irlanda del Norte',
    'Northern Ireland',
    'Gran Bretaña',
    'Great Britain',
  ],
  NL: ['Holanda', 'Holland'],
  AE: ['UAE', 'EAU', 'Dubái'],
  BD: ['Bangladesh'],
  BH: ['Bahréin'],
  CI: ['Costa de Marfil', 'Ivory Coast'],
  CZ: ['República Checa', 'Czech Republic'],
  IQ: ['Iraq'],
  KE: ['Kenya'],
  MO: ['Macau'],
  PS: ['Palestina', 'Palestine'],
  QA: ['Qatar'],
  SZ: ['Suazilandia', 'Swaziland'],
  TR: ['Turkey'],
};

export const getCountryAliases = (code: string): readonly string[] | undefined =>
  COUNTRY_ALIASES[code];

/** The position of a country in the list, or -1. The European storefront ("eu") stands in Spain. */
export const getCountryCodeIndex = (
  code: string | null | undefined,
  countryContent: readonly CountryInfo[],
): number => {
  const wanted = code === 'eu' ? 'ES' : (code ?? '').toUpperCase();
  return countryContent.findIndex(({ value }) => value === wanted);
};

/** The dial code as people write it, such as "(+52)"; empty for a country that the list lacks. */
export const getDialCodeText = (
  code: string | null | undefined,
  countryContent: readonly CountryInfo[],
): string => {
  const country = countryContent[getCountryCodeIndex(code, countryContent)];
  return country ? `(+${country.code})` : '';
};
