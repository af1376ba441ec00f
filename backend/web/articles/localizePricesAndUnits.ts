import { localizeUnits } from '../../content/units';
import { getCurrency, fromPesos, formatMoney } from '../../sales/money';

const PRICE = /\$(\d[\d,]*)/g;

/** Articles contain prices in pesos, and metric units. */
export function localizePricesAndUnits(text: string, store: string): string {
  const currency = getCurrency(store);
  const priced = text.replace(PRICE, (_price, pesos: string) =>
    formatMoney(fromPesos(Number(pesos.replaceAll(',', '')), currency), currency),
  );
  return localizeUnits(store, priced);
}
