import { AirportsMapUIModel } from '#/models/trips/AirportsMapUIModel';
import { sanitizeCountryList } from '#/services/content/sanitizers';
import { normalizeStorefronts } from '#/services/content/storefrontData';
import airports from '#/static/seeds/airports.json';
import countries from '#/static/seeds/countries.json';
import routes from '#/static/seeds/routes.json';
import storefronts from '#/static/seeds/storefronts.json';
import { ActionTypes } from '#/store/asyncActions';

// What the app knows before it has ever reached the network, as the answers that would bring it.

type Language = keyof typeof airports;

const toLanguage = (language: string): Language => (language === 'en' ? 'en' : 'es');

export const createStorefrontsAnswer = () => ({
  type: ActionTypes.RETRIEVE_STOREFRONT_CONFIG.SUCCESS,
  result: {
    storefronts: normalizeStorefronts(storefronts.storefronts),
    storeFrontsAPIResponse: storefronts,
    geoInfo: { country: 'MX' },
  },
});

export const createCountriesAnswer = (language: string) => ({
  type: ActionTypes.RETRIEVE_CMS_COUNTRIES.SUCCESS,
  result: sanitizeCountryList(countries[toLanguage(language)].countries),
});

export const createAirportsAnswer = (language: string) => ({
  type: ActionTypes.RETRIEVE_AIRPORTS.SUCCESS,
  results: [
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
    { type: ActionTypes.RETRIEVE_CMS_AIRPORTS.SUCCESS, result: airports[toLanguage(language)] },
  ],
});
