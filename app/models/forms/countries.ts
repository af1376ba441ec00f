/**
 * Finds a country in a list supplied by the caller and provides its other names and its dial code
 * text. Entries are matched by value, the two-letter country code, whereas code holds the dial
 * code.
 */
export interface CountryInfo {
  code: string;
  name: string;
  value: string;
}

/**
 * The undefined in the type makes callers handle countries without aliases.
 */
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

/**
 * Returns -1 if the list does not contain the country. The European storefront ("eu") counts as
 * Spain.
 */
export const getCountryCodeIndex = (
  code: string | null | undefined,
  countryContent: readonly CountryInfo[],
): number => {
  // Only lowercase "eu" is mapped to Spain. A missing code becomes empty text instead of causing
  // an error.
  const countryCode = code === 'eu' ? 'ES' : (code ?? '').toUpperCase();
  return countryContent.findIndex(({ value }) => value === countryCode);
};

export const getDialCodeText = (
  code: string | null | undefined,
  countryContent: readonly CountryInfo[],
): string => {
  // For an unknown country the index is -1, which reads undefined from the array and so leads to
  // empty text.
  const country = countryContent[getCountryCodeIndex(code, countryContent)];
  return country ? `(+${country.code})` : '';
};
