import { addDays } from '../network/clock';
import { createAirlineState } from '../airlineState';
import { farePrice, getFareTypes } from './fares';
import { lowestFare } from './lowestFare';
import { getTotal } from './money';
import { journeysOnSale } from './onSale';

test('the lowest fare is still on sale', () => {
  const now = Date.parse('2027-02-08T18:00:00Z');
  const state = createAirlineState(() => new Date(now));
  const route = { origin: 'MEX', destination: 'TIJ' };
  const days = Array.from({ length: 60 }, (_, index) => addDays('2027-02-08', index));
  const fares = days.flatMap((date) =>
    journeysOnSale(state.timetable, { ...route, date }, now).flatMap((journey) =>
      getFareTypes(journey)
        .filter(
          (fareType) => state.bookings.fareInventory.getAvailableSeats(1, journey, fareType) > 0,
        )
        .map((fareType) => ({
          price: getTotal(farePrice({ journey, fareType, currency: 'MXN', now })),
          date,
        })),
    ),
  );
  expect(fares).toContainEqual(lowestFare(state, 'MEX', 'TIJ', 'MXN'));
});
