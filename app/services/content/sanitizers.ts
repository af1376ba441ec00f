interface Translation {
  translation: { code: string; copy: string };
}

/** A language bundle as the content service answers it. */
export interface LanguageBundleResponse {
  translations?: Translation[];
}

/** What of a bundle is text. Anything else would end the rendering of whoever shows it. */
export const sanitizeTranslations = ({ translations }: LanguageBundleResponse): Translation[] =>
  Array.isArray(translations)
    ? translations.filter((entry) => typeof entry?.translation?.copy === 'string')
    : [];

export const convertLanguageJsonToApiBundle = (
  table: Readonly<Record<string, string>>,
): Required<LanguageBundleResponse> => ({
  translations: Object.entries(table).map(([code, copy]) => ({ translation: { code, copy } })),
});

export interface UpdateVersionsApp {
  forceUpdateLater: boolean | string;
  iconLogo: string;
  news: { icon?: string; title?: string; description?: string }[];
  subtitle: string;
  title: string;
  updateLaterText: string;
  updateText: string;
}

/** What the update modal shows. */
export const sanatizeUpdateVersionsApp = ({
  forceUpdateLater = false,
  iconLogo = '',
  news = [],
  subtitle = '',
  title = '',
  updateLaterText = '',
  updateText = '',
}: Partial<UpdateVersionsApp>): UpdateVersionsApp => ({
  forceUpdateLater,
  iconLogo,
  news,
  subtitle,
  title,
  updateLaterText,
  updateText,
});

/** What the content service knows of a destination city. */
export interface DestinationInfo {
  color: string;
  id: string;
  locationKey: string;
  /** Path of the destination's picture. */
  secondaryImage: string;
  urlAlias: string;
}

export const sanitizeDestinationInfo = ({
  color = '',
  id = '',
  locationKey = '',
  secondaryImage = '',
  urlAlias = '',
}: Partial<DestinationInfo>): DestinationInfo => ({
  color,
  id,
  locationKey,
  secondaryImage,
  urlAlias,
});

interface TravelerAdvisory {
  description?: string;
  infoURL?: string;
  isSevere: boolean;
  textURL?: string;
  title?: string;
}

export const sanitizeTravelerAdvisories = ({
  travelerAdvisories,
}: {
  travelerAdvisories: {
    travelerAdvisory: Omit<TravelerAdvisory, 'isSevere'> & { isSevere?: string };
  }[];
}): TravelerAdvisory[] =>
  travelerAdvisories.map(
    ({ travelerAdvisory: { description, infoURL, isSevere, textURL, title } }) => ({
      description,
      infoURL,
      isSevere: isSevere === 'true',
      textURL,
      title,
    }),
  );

export interface Country {
  /** Dialling code. */
  code: string;
  name: string;
  /** Two-letter code. */
  value: string;
}

const { compare } = new Intl.Collator();

/** The countries that have both codes, by name. */
export const sanitizeCountryList = (
  countries: { country: { cca2?: string; telephoneCode?: string; copy?: string } }[],
): Country[] =>
  countries
    .flatMap(({ country: { cca2, telephoneCode, copy = '' } }) =>
      cca2 && telephoneCode ? [{ code: telephoneCode, name: copy, value: cca2 }] : [],
    )
    .sort((first, second) => compare(first.name, second.name));
