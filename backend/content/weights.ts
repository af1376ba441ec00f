const WEIGHT = /(\d+) kg\b/g;
const POUNDS_PER_KILOGRAM = 2.2046;

/** What a limit in kilograms is in pounds. Nobody is promised more than the limit. */
export const poundsOf = (kilograms: number): number => Math.floor(kilograms * POUNDS_PER_KILOGRAM);

/** A text written in kilograms, as people of a market weigh. */
export const weighedIn = (store: string, text: string): string =>
  store === 'us'
    ? text.replace(WEIGHT, (_, kilograms: string) => `${poundsOf(Number(kilograms))} lb`)
    : text;
