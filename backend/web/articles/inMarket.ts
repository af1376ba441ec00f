import { measuredIn } from '../../content/measures';
import { currencyOf, fromPesos, moneyText } from '../../sales/money';

const PRICE = /\$(\d[\d,]*)/g;

/** Articles are written in pesos and kilograms; a country's site tells what holds there. */
export function inMarket(text: string, store: string): string {
  const currency = currencyOf(store);
  const priced = text.replace(PRICE, (_price, pesos: string) =>
    moneyText(fromPesos(Number(pesos.replaceAll(',', '')), currency), currency),
  );
  return measuredIn(store, priced);
}
