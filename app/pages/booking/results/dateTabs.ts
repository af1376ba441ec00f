import { toDate } from '#/config/dates/dateLibrary';
import { isFlexFare } from '#/models/booking/brandedFares';
import type { DetailedFaresUIModel } from '#/models/booking/DetailedFaresUIModel';
import type { Leg } from '#/models/booking/Leg';

import { type FareCriteria, getMinimumPriceFareForLeg, getEstimatedPrice } from './fares';

interface DateTab {
  /** YYYY-MM-DD */
  date: string;
  /** The lowest one of the day, where it is known. */
  price: number | null;
  disabled: boolean;
}

interface DateTabsOptions {
  legIndex: number;
  departing: string;
  /** Of a round trip. */
  returning?: string | null;
  legs: readonly Leg[];
  alternateDates: DetailedFaresUIModel['alternateDates'];
  /** Prices hold the airport fee. */
  withFee: boolean;
  fareCriteria: FareCriteria;
}

/** The searched day stands in the middle of the dates around it, from 0. */
const SEARCHED_DAY_INDEX = 3;

const moveDay = (date: string, days: number): string =>
  toDate(date).add(days, 'day').format('YYYY-MM-DD');

/** The searched day between its neighbours. The trip neither begins in the past nor ends before it begins. */
export const getDateTabs = (
  search: DateTabsOptions,
): [before: DateTab, searched: DateTab, after: DateTab] => {
  const { legIndex, departing, returning, legs, alternateDates, withFee, fareCriteria } = search;
  const isFirstLeg = legIndex === 0;
  const date = isFirstLeg ? departing : (returning ?? departing);
  const priceBeside = (days: number) => {
    const fare = alternateDates?.collection[legIndex]?.collection[SEARCHED_DAY_INDEX + days]?.fare;
    // The way out has become flexible since the search: nobody can have this price any more.
    const isGone = fareCriteria.isFlexible && !isFlexFare(fare?.fareType);
    return isGone ? null : getEstimatedPrice(fare, withFee);
  };
  const prices = legs.flatMap(
    (leg) => getEstimatedPrice(getMinimumPriceFareForLeg(leg, fareCriteria), withFee) ?? [],
  );
  const priceBefore = priceBeside(-1);
  // Far from here it can still be yesterday: the airline then has a price for it.
  const isFirstDay = isFirstLeg
    ? date <= toDate().format('YYYY-MM-DD') && priceBefore === null
    : date <= departing;
  const latest = isFirstLeg ? returning : null;
  return [
    { date: moveDay(date, -1), price: priceBefore, disabled: isFirstDay },
    { date, price: prices.length > 0 ? Math.min(...prices) : null, disabled: true },
    {
      date: moveDay(date, 1),
      price: priceBeside(1),
      disabled: Boolean(latest && date >= latest),
    },
  ];
};
