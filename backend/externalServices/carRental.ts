/*
 * Offers a fixed list of rental cars for an airport and a period, priced in the currency of the
 * driver's market. The handler checks the place and times, counts the days, converts each peso
 * price and links to a web page that receives the airport and days.
 */
import countries from '../../app/static/seeds/countriesOfMarkets.json';
import { type LocalizedText, toLanguage } from '../content/language';
import { collection } from '../trips/records';
import { airports } from '../network/airports';
import { DAY } from '../network/clock';
import { getCurrency, fromPesos } from '../sales/money';
import { json, ApiError } from '../server/responses';
import type { Endpoint } from '../server/endpoints';

const CARS: [name: LocalizedText, pesosPerDay: number][] = [
  [{ es: 'Auto compacto', en: 'Compact car' }, 540],
  [{ es: 'Sedán', en: 'Sedan' }, 690],
  [{ es: 'SUV', en: 'SUV' }, 1150],
  [{ es: 'Camioneta de 7 lugares', en: 'Van with 7 seats' }, 1480],
];

/** European countries share one storefront. */
const getCarMarket = (country: string): string =>
  countries.eu.split(' ').includes(country) ? 'eu' : country;

export const carRental: Endpoint = {
  method: 'GET',
  path: '/api/v1/qv-titanium-api/vehicles/available',
  access: 'app',
  handler({ query, origin }) {
    const airport = query.get('pickUpLocationCode') ?? '';
    const [from, to] = [query.get('pickUpDateTime'), query.get('dropOffDateTime')].map((text) =>
      Date.parse(text ?? ''),
    );
    // A missing or unreadable time becomes NaN, and comparisons with NaN are false. The negated
    // form rejects it, while to <= from would let it through.
    if (!airports.has(airport) || !(to! > from!)) {
      throw new ApiError(400, 'CARS_UNKNOWN', 'No cars for this place and time.', 'CONTINUE');
    }
    // A started day counts in full, so 50 hours are 3 days.
    const days = Math.ceil((to! - from!) / DAY);
    // ES becomes eu, and a code outside the list, such as eu itself, passes unchanged.
    const currency = getCurrency(getCarMarket(query.get('driverCountryCode') ?? ''));
    const language = toLanguage(query.get('lang'));
    const page = language === 'es' ? 'es-mx/autos' : 'en-us/cars';
    return json({
      options: collection(
        'Vehicle',
        CARS.map(([name, pesos]) => {
          // The total multiplies this converted price, so it always agrees with the daily price
          // shown.
          const dailyPrice = fromPesos(pesos, currency);
          return {
            _meta: { class: 'Vehicle' },
            name: name[language],
            image: `${origin}/sites/default/files/car.png`,
            dailyPrice,
            totalPrice: dailyPrice * days,
            currency,
            deepLink: `${origin}/${page}?lugar=${airport}&dias=${days}`,
          };
        }),
      ),
    });
  },
};
