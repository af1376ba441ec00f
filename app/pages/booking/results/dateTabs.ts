import { toDate } from '#/config/dates/dateLibrary';
import { isFlexFare } from '#/models/booking/brandedFares';
import type { DetailedFaresUIModel } from '#/models/booking/DetailedFaresUIModel';
import type { Leg } from '#/models/booking/Leg';

import { getEstimatedPrice } from '../shared/fares';
import { type FareCriteria, getMinimumPriceFareForLeg } from './fares';

interface DateTab {
  /** YYYY-MM-DD */
  date: string;
  price: number | null;
  disabled: boolean;
}

interface DateTabsOptions {
  legIndex: number;
  departing: string;
  returning?: string | null;
  legs: readonly Leg[];
  alternateDates: DetailedFaresUIModel['alternateDates'];
  withFee: boolean;
  fareCriteria: FareCriteria;
}

/** Position of the searched date among the alternate dates in the response, from 0. */
const SEARCHED_DAY_INDEX = 3;

const addDays = (date: string, days: number): string =>
  toDate(date).add(days, 'day').format('YYYY-MM-DD');

/**
 * Returns the searched date between its neighbors. A neighbor is disabled if it lies in the past,
 * or if the trip would end before it begins.
 */
export const getDateTabs = (
  search: DateTabsOptions,
): [before: DateTab, searched: DateTab, after: DateTab] => {
  const { legIndex, departing, returning, legs, alternateDates, withFee, fareCriteria } = search;
  const isFirstLeg = legIndex === 0;
  const date = isFirstLeg ? departing : (returning ?? departing);
  const getNeighborPrice = (days: number) => {
    const fare = alternateDates?.collection[legIndex]?.collection[SEARCHED_DAY_INDEX + days]?.fare;
    // The outbound fare was made flexible after the search, so only flexible return fares are left.
    const isUnavailable = fareCriteria.isFlexible && !isFlexFare(fare?.fareType);
    return isUnavailable ? null : getEstimatedPrice(fare, withFee);
  };
  const prices = legs.flatMap(
    (leg) => getEstimatedPrice(getMinimumPriceFareForLeg(leg, fareCriteria), withFee) ?? [],
  );
  const priceBefore = getNeighborPrice(-1);
  // At an airport far west of the device it may still be yesterday. Then the response has a price
  // for that date.
  const isFirstDay = isFirstLeg
    ? date <= toDate().format('YYYY-MM-DD') && priceBefore === null
    : date <= departing;
  const lastDate = isFirstLeg ? returning : null;
  return [
    { date: addDays(date, -1), price: priceBefore, disabled: isFirstDay },
    { date, price: prices.length > 0 ? Math.min(...prices) : null, disabled: true },
    {
      date: addDays(date, 1),
      price: getNeighborPrice(1),
      disabled: Boolean(lastDate && date >= lastDate),
    },
  ];
};
