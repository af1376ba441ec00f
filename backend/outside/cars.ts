import { collection } from '../trips/records';
import { airports } from '../network/airports';
import { DAY } from '../network/clock';
import { json, Refusal } from '../server/answers';
import type { Endpoint } from '../server/endpoints';

const CARS: [name: string, pesosPerDay: number][] = [
  ['Compacto', 540],
  ['Sedán', 690],
  ['SUV', 1150],
  ['Camioneta de 7 lugares', 1480],
];

/** Cars at an airport for the days of a trip. The address already holds a query. */
export const carRental: Endpoint = {
  method: 'GET',
  path: '/api/v1/qv-titanium-api/vehicles/available',
  access: 'app',
  answer({ query, origin }) {
    const place = query.get('pickUpLocationCode') ?? '';
    const [from, to] = [query.get('pickUpDateTime'), query.get('dropOffDateTime')].map((text) =>
      Date.parse(text ?? ''),
    );
    if (!airports.has(place) || !(to! > from!)) {
      throw new Refusal(400, 'CARS_UNKNOWN', 'No cars for this place and time.', 'CONTINUE');
    }
    const days = Math.ceil((to! - from!) / DAY);
    return json({
      options: collection(
        'Vehicle',
        CARS.map(([name, pesos]) => ({
          _meta: { class: 'Vehicle' },
          name,
          image: `${origin}/sites/default/files/car.png`,
          dailyPrice: pesos,
          totalPrice: pesos * days,
          currency: 'MXN',
          deepLink: `${origin}/es-mx/autos?lugar=${place}&dias=${days}`,
        })),
      ),
    });
  },
};
