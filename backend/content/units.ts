const WEIGHT = /(\d+) kg\b/g;
const LENGTH = /(\d+(?: × \d+)*) cm\b/g;
const TEMPERATURE = /(\d+) °C/g;
const POUNDS_PER_KILOGRAM = 2.2046;
const CENTIMETERS_PER_INCH = 2.54;

/** Rounds down, because the result must not exceed the limit in kilograms. */
export const toPounds = (kilograms: number): number => Math.floor(kilograms * POUNDS_PER_KILOGRAM);

const toInches = (centimeters: string): string =>
  String(Math.round(Number(centimeters) / CENTIMETERS_PER_INCH));

const toFahrenheit = (celsius: string): number => Math.round(Number(celsius) * 1.8 + 32);

export const localizeUnits = (store: string, text: string): string =>
  store === 'us'
    ? text
        .replace(WEIGHT, (_, kilograms: string) => `${toPounds(Number(kilograms))} lb`)
        .replace(LENGTH, (_, sides: string) => `${sides.replace(/\d+/g, toInches)} in`)
        .replace(TEMPERATURE, (_, celsius: string) => `${toFahrenheit(celsius)} °F`)
    : text;
