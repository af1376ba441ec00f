const WEIGHT = /(\d+) kg\b/g;
const LENGTH = /(\d+(?: × \d+)*) cm\b/g;
const TEMPERATURE = /(\d+) °C/g;
const POUNDS_PER_KILOGRAM = 2.2046;
const CENTIMETERS_PER_INCH = 2.54;

/** What a limit in kilograms is in pounds. Nobody is promised more than the limit. */
export const toPounds = (kilograms: number): number => Math.floor(kilograms * POUNDS_PER_KILOGRAM);

const toInches = (centimetres: string): string =>
  String(Math.round(Number(centimetres) / CENTIMETERS_PER_INCH));

const toFahrenheit = (celsius: string): number => Math.round(Number(celsius) * 1.8 + 32);

/** A text written in kilograms, centimetres and degrees Celsius, as people of a market measure. */
export const localizeUnits = (store: string, text: string): string =>
  store === 'us'
    ? text
        .replace(WEIGHT, (_, kilograms: string) => `${toPounds(Number(kilograms))} lb`)
        .replace(LENGTH, (_, sides: string) => `${sides.replace(/\d+/g, toInches)} in`)
        .replace(TEMPERATURE, (_, celsius: string) => `${toFahrenheit(celsius)} °F`)
    : text;
