import { addDays } from '../network/clock';
import { createWorld } from '../world';
import { farePrice, fareTypesOf } from './fares';
import { lowestFare } from './lowestFare';
import { totalOf } from './money';
import { journeysOnSale } from './onSale';

test('the lowest price is one at which somebody can still buy a seat', () => {
  const now = Date.parse('2027-02-08T18:00:00Z');
  const world = createWorld(() => new Date(now));
  const route = { origin: 'MEX', destination: 'TIJ' };
  const days = Array.from({ length: 60 }, (_, index) => addDays('2027-02-08', index));
  const fares = days.flatMap((date) =>
    journeysOnSale(world.timetable, { ...route, date }, now).flatMap((journey) =>
      fareTypesOf(journey)
        .filter((fareType) => world.bookings.stock.seatsFor(1, journey, fareType) > 0)
        .map((fareType) => ({
          price: totalOf(farePrice({ journey, fareType, currency: 'MXN', now })),
          date,
        })),
    ),
  );
  expect(fares).toContainEqual(lowestFare(world, 'MEX', 'TIJ', 'MXN'));
});
