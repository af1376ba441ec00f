import type { Market } from '../Market';

let market: Market = { storefront: 'mx', language: 'en' };
let applyMarket = (_market: Market): void => {};

/** The first screen has no dates, so this works before the date library has loaded. */
export const setDateLocale = (newMarket: Market): void => {
  market = newMarket;
  applyMarket(market);
};

export const watchDateLocale = (apply: (market: Market) => void): void => {
  applyMarket = apply;
  apply(market);
};

/**
 * True if users write the day before the month, and weeks begin on Monday: in Spanish, and in the
 * European market.
 */
export const isDayFirst = (): boolean => market.language === 'es' || market.storefront === 'eu';

/** Tells users in which order to enter a date: "DD/MM/AAAA", "DD/MM/YYYY", or "MM/DD/YYYY". */
export const getDateHint = (): string =>
  `${isDayFirst() ? 'DD/MM' : 'MM/DD'}/${market.language === 'es' ? 'AAAA' : 'YYYY'}`;
