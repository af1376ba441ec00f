import { AirportsMapUIModel } from '#/models/trips/AirportsMapUIModel';
import type { AirportResults } from '#/reducers/airport';
import { OFFER_BUILT_IN_DATA } from '#/reducers/builtInActionTypes';
import type { AirportImage } from '#/reducers/kx/kx';
import { sanitizeCountryList } from '#/services/content/sanitizers';
import airportImages from '#/static/seeds/airportImages.json';
import airports from '#/static/seeds/airports.json';
import countries from '#/static/seeds/countries.json';
import routes from '#/static/seeds/routes.json';
import { ActionTypes } from '#/store/asyncActions';

const createAirports = (language: keyof typeof airports): AirportResults => [
  {
    type: ActionTypes.RETRIEVE_API_AIRPORTS.SUCCESS,
    result: new AirportsMapUIModel(
      Object.fromEntries(
        Object.entries(routes).map(([airportCode, destinations]) => [
          airportCode,
          { airportCode, fliesToAirportCode: destinations.split(',') },
        ]),
      ),
    ),
  },
  { type: ActionTypes.RETRIEVE_CMS_AIRPORTS.SUCCESS, result: airports[language] },
];

export const getAirportImagesData = (entries: typeof airportImages): AirportImage[] =>
  entries.flatMap(({ image, media, airports: list }) => {
    const imageAirports: { code: string }[] = JSON.parse(list);
    return imageAirports.map(({ code }) => ({
      airportCode: code,
      image,
      media: JSON.parse(media),
      results: imageAirports.length,
    }));
  });

export const offerBuiltInData = (requestedLanguage: string) => {
  const language = requestedLanguage === 'en' ? 'en' : 'es';
  return {
    type: OFFER_BUILT_IN_DATA,
    airports: createAirports(language),
    airportImages: getAirportImagesData(airportImages),
    countries: sanitizeCountryList(countries[language].countries),
  };
};
