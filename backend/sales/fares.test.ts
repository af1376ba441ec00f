import { createFlight } from '../network/flight';
import { getRouteMarket, servesMeals } from '../network/market';
import { scheduledFlights } from '../network/routes';
import { getSeats } from '../seats/cabins';
import { segmentRecord } from '../trips/records';
import { FARES, getFareTypes } from './fares';

test('a fare with a better seat is sold only where the aircraft has such seats', () => {
  const fareTypesWithoutSeats = scheduledFlights.flatMap((line) => {
    const has = {
      DAZAVI: getSeats(line.aircraft, 'QV_PLUS').length > 0,
      ALTIVA: getSeats(line.aircraft, 'FIRST_CLASS').length > 0,
      CLASSIC: true,
      BASIC: true,
    };
    return getFareTypes([createFlight(line, '2027-02-08')])
      .filter((fareType) => !has[FARES[fareType].family])
      .map((fareType) => `${line.origin}-${line.destination} ${line.aircraft} ${fareType}`);
  });
  expect(fareTypesWithoutSeats).toEqual([]);
});

test('a meal that all fares of a market include is served on each of its flights', () => {
  const segmentsWithoutMeal = scheduledFlights
    .filter(({ origin, destination }) => servesMeals(getRouteMarket(origin, destination)))
    .map((line) => segmentRecord(createFlight(line, '2027-02-08')))
    .filter(({ amenitiesMainCabin }) =>
      ['HC', 'OC'].every((meal) => !amenitiesMainCabin.complimentaryFeatures.includes(meal)),
    );
  expect(segmentsWithoutMeal.map(({ segmentCode }) => segmentCode)).toEqual([]);
});
