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

// What the app knows before it has ever reached the network, as the services would answer it.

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

/** A row for each airport that a picture stands for. */
export const getAirportImagesData = (entries: typeof airportImages): AirportImage[] =>
  entries.flatMap(({ image, media, airports: list }) => {
    const shown: { code: string }[] = JSON.parse(list);
    return shown.map(({ code }) => ({
      airportCode: code,
      image,
      media: JSON.parse(media),
      results: shown.length,
    }));
  });

export const offerBuiltInData = (wanted: string) => {
  const language = wanted === 'en' ? 'en' : 'es';
  return {
    type: OFFER_BUILT_IN_DATA,
    airports: createAirports(language),
    airportImages: getAirportImagesData(airportImages),
    countries: sanitizeCountryList(countries[language].countries),
  };
};
