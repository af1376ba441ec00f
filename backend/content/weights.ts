const WEIGHT = /(\d+) kg\b/g;
const POUNDS_PER_KILOGRAM = 2.2046;

const toPounds = (_text: string, kilograms: string): string =>
  `${Math.round(Number(kilograms) * POUNDS_PER_KILOGRAM)} lb`;

/** A text written in kilograms, as people of a market weigh. */
export const weighedIn = (store: string, text: string): string =>
  store === 'us' ? text.replace(WEIGHT, toPounds) : text;
