interface Translation {
  translation: { code: string; copy: string };
}

export interface LanguageBundleResponse {
  translations?: Translation[];
}

/** Omits entries whose text is of another type, because the component that shows it would crash. */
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

export interface DestinationInfo {
  color: string;
  id: string;
  locationKey: string;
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
  code: string;
  name: string;
  value: string;
}

const { compare } = new Intl.Collator();

export const sanitizeCountryList = (
  countries: { country: { cca2?: string; telephoneCode?: string; copy?: string } }[],
): Country[] =>
  countries
    .flatMap(({ country: { cca2, telephoneCode, copy = '' } }) =>
      cca2 && telephoneCode ? [{ code: telephoneCode, name: copy, value: cca2 }] : [],
    )
    .sort((first, second) => compare(first.name, second.name));
