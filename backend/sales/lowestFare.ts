import { addDays, getDatePart } from '../network/clock';
import type { AirlineState } from '../airlineState';
import { farePrice, getFareTypes } from './fares';
import { type Currency, getTotal } from './money';
import { journeysOnSale } from './onSale';

/** Departure days, counted from today, for which promotions show a price. */
const DAYS_AHEAD = [15, 20, 25, 30, 35, 40, 45, 49];

/**
 * Returns the lowest price, with taxes, at which one adult can buy the route in the coming weeks.
 */
export function lowestFare(
  { timetable, bookings, now }: AirlineState,
  origin: string,
  destination: string,
  currency: Currency,
): { price: number; date: string } {
  const moment = now().getTime();
  const today = getDatePart(now().toISOString());
  const fares = DAYS_AHEAD.flatMap((days) => {
    const date = addDays(today, days);
    return journeysOnSale(timetable, { origin, destination, date }, moment).flatMap((journey) => {
      // Fare types are sorted by price. On a nearly full flight, the cheapest is sold out.
      const fareType = getFareTypes(journey).find(
        (type) => bookings.fareInventory.getAvailableSeats(1, journey, type) > 0,
      );
      if (!fareType) return [];
      return { price: getTotal(farePrice({ journey, fareType, currency, now: moment })), date };
    });
  });
  return fares.reduce((lowest, fare) => (fare.price < lowest.price ? fare : lowest));
}
