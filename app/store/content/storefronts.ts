import { createSelector } from 'reselect';

import { AppConfig, VariableNames } from '#/config/appConfig';
import type { Market } from '#/config/Market';
import type { StorefrontConfig } from '#/reducers/storefront';
import countriesOfMarkets from '#/static/seeds/countriesOfMarkets.json';
import type { RootState } from '#/store/asyncActions';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';

const DEFAULT_STOREFRONT = 'mx';
const DEFAULT_LANGUAGE = 'es';

const MAIN_LANGUAGES: Readonly<Record<string, string | undefined>> = {
  mx: 'es',
  us: 'en',
  eu: 'en',
};

export const getMainLanguage = (storefront: string): string =>
  MAIN_LANGUAGES[storefront] ?? DEFAULT_LANGUAGE;

/** Finds the market for a region, such as Europe, by the ISO 3166 code of one of its countries. */
export const findRegionalStorefront = (country: string): string | undefined =>
  Object.entries(countriesOfMarkets).find(([, countries]) =>
    countries.split(' ').includes(country),
  )?.[0];

const FIRST_STOREFRONTS = ['mx', 'eu'];

const getAvailableStorefronts = () => AppConfig.getVariable(VariableNames.AVAILABLE_STOREFRONTS);

export const isStorefrontAvailable = (storefront: string): boolean =>
  Object.hasOwn(getAvailableStorefronts(), storefront);

export const isStorefrontAndLanguageAvailable = (storefront: string, language: string): boolean =>
  isStorefrontAvailable(storefront) && getAvailableStorefronts()[storefront]!.includes(language);

export const filterStoresInStorefrontConfig = (config: StorefrontConfig): StorefrontConfig =>
  Object.fromEntries(
    Object.entries(config)
      .filter(([storefront]) => isStorefrontAvailable(storefront))
      .map(([storefront, languages]) => [
        storefront,
        Object.fromEntries(
          Object.entries(languages).filter(([language]) =>
            isStorefrontAndLanguageAvailable(storefront, language),
          ),
        ),
      ]),
  );

export function resolveStorefrontAndLanguage(
  config: StorefrontConfig,
  storefront?: string | null,
  language?: string | null,
): Market {
  if (!storefront) return { storefront: DEFAULT_STOREFRONT, language: DEFAULT_LANGUAGE };
  const market = storefront.toLowerCase();
  const languages = filterStoresInStorefrontConfig(config)[market];
  if (!languages) return { storefront: DEFAULT_STOREFRONT, language: DEFAULT_LANGUAGE };
  const offered = Object.keys(languages);
  const isOffered = (code?: string) => code !== undefined && offered.includes(code);
  const offeredLanguage = [language?.toLowerCase(), getMainLanguage(market)].find(isOffered);
  return { storefront: market, language: offeredLanguage ?? offered[0] ?? DEFAULT_LANGUAGE };
}

export interface AvailableLanguage {
  key: string;
  text: string;
  image: string;
  code: string;
  languageCode: string;
  isCurrentLanguage: boolean;
}

const getRank = ({ code }: AvailableLanguage): number => {
  const rank = FIRST_STOREFRONTS.indexOf(code);
  return rank < 0 ? FIRST_STOREFRONTS.length : rank;
};

const compareForPicker = (a: AvailableLanguage, b: AvailableLanguage): number =>
  getRank(a) - getRank(b) || (a.key < b.key ? 1 : -1);

export const getAvailableLanguages = createSelector(
  [(state: RootState) => state.storefront.storefrontConfig, getStorefront, getLanguage],
  (config, currentStorefront, currentLanguage): AvailableLanguage[] =>
    Object.entries(config)
      .filter(([storefront]) => isStorefrontAvailable(storefront))
      .flatMap(([, languages]) => Object.values(languages))
      .map(({ code, languageCode, name, languageName }) => ({
        key: `${code}-${languageCode}`,
        text: `${name} - ${languageName}`,
        image: code.toUpperCase(),
        code,
        languageCode,
        isCurrentLanguage: code === currentStorefront && languageCode === currentLanguage,
      }))
      .sort(compareForPicker),
);

/** True if the seat map shows the highest price of a section, as it does in every market. */
export const getShouldShowHighestSectionPrice = (_state: RootState): boolean => true;
