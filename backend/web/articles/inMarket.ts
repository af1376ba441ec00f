import { currencyOf, fromPesos, moneyText } from '../../sales/money';

const PRICE = /(?:MXN |\$)(\d[\d,]*)/g;
const WEIGHT = /(\d+) kg\b/g;
const POUNDS_PER_KILOGRAM = 2.2046;

const toPounds = (_text: string, kilograms: string): string =>
  `${Math.round(Number(kilograms) * POUNDS_PER_KILOGRAM)} lb`;

/** Articles are written in pesos and kilograms; a country's site tells what holds there. */
export function inMarket(text: string, store: string): string {
  const currency = currencyOf(store);
  const priced =
    currency === 'MXN'
      ? text
      : text.replace(PRICE, (_price, pesos: string) =>
          moneyText(fromPesos(Number(pesos.replaceAll(',', '')), currency), currency),
        );
  return store === 'us' ? priced.replace(WEIGHT, toPounds) : priced;
}
