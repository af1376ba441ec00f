import storefronts from '../../app/static/seeds/storefronts.json';

export type Currency = 'MXN' | 'USD' | 'EUR';

const PESOS_PER_UNIT: Record<Currency, number> = { MXN: 1, USD: 18, EUR: 20 };

const currencies = new Map(
  storefronts.storefronts.map(({ storefront }) => [
    storefront.code,
    storefront.currency as Currency,
  ]),
);

/** Accepts "mx", "MX" and "es-mx". */
export const parseStoreCode = (text: string | null | undefined): string =>
  text?.toLowerCase().split('-').at(-1) || 'mx';

export const getCurrency = (store: string | null | undefined): Currency =>
  currencies.get(parseStoreCode(store)) ?? 'MXN';

export const roundMoney = (amount: number): number => Math.round(amount * 100) / 100;

/** Only prices in dollars have cents. */
export const roundPrice = (amount: number, currency: Currency): number =>
  currency === 'USD' ? roundMoney(amount) : Math.round(amount);

/** Prices are set in pesos. In other currencies they are rounded to whole units. */
export const fromPesos = (pesos: number, currency: Currency): number =>
  Math.round(pesos / PESOS_PER_UNIT[currency]);

/** Unlike prices, taxes in dollars keep their cents. */
export const taxFromPesos = (pesos: number, currency: Currency): number =>
  roundPrice(pesos / PESOS_PER_UNIT[currency], currency);

export const toPesos = (amount: number, currency: Currency): number =>
  roundMoney(amount * PESOS_PER_UNIT[currency]);

const PESOS_PER_POINT = 0.25;
export const toPoints = (amount: number, currency: Currency): number =>
  Math.round(toPesos(amount, currency) / PESOS_PER_POINT);

/**
 * TUA is the airport fee, IVA the value-added tax, XT other taxes, and PRO the fee for paying in
 * cash.
 */
export type Taxes = Partial<Record<'TUA' | 'IVA' | 'XT' | 'PRO', number>>;

export interface Price {
  base: number;
  taxes: Taxes;
}

const VALUE_ADDED_TAX = 0.16;

export function priceWithTax(total: number): Price {
  const base = roundMoney(total / (1 + VALUE_ADDED_TAX));
  return { base, taxes: { IVA: roundMoney(total - base) } };
}

export const getTaxTotal = ({ taxes }: Price): number =>
  roundMoney(Object.values(taxes).reduce((sum, tax) => sum + tax, 0));

export const getTotal = (price: Price): number => roundMoney(price.base + getTaxTotal(price));

export function addPrices(prices: Price[]): Price {
  const sum: Price = { base: 0, taxes: {} };
  for (const { base, taxes } of prices) {
    sum.base = roundMoney(sum.base + base);
    for (const [code, tax] of Object.entries(taxes) as [keyof Taxes, number][]) {
      sum.taxes[code] = roundMoney((sum.taxes[code] ?? 0) + tax);
    }
  }
  return sum;
}

export const subtractPrice = (a: Price, b: Price): Price => ({
  base: roundMoney(a.base - b.base),
  taxes: Object.fromEntries(
    Object.entries(a.taxes).map(([code, tax]) => [
      code,
      roundMoney(tax - (b.taxes[code as keyof Taxes] ?? 0)),
    ]),
  ),
});

const mapPrice = ({ base, taxes }: Price, change: (amount: number) => number): Price => ({
  base: change(base),
  taxes: Object.fromEntries(Object.entries(taxes).map(([code, tax]) => [code, change(tax)])),
});

export const convertPrice = (price: Price, from: Currency, to: Currency): Price =>
  from === to
    ? price
    : mapPrice(price, (amount) => roundMoney((amount * PESOS_PER_UNIT[from]) / PESOS_PER_UNIT[to]));

export const multiplyPrice = (price: Price, quantity: number): Price =>
  addPrices(Array.from({ length: quantity }, () => price));

/** `subTotal` excludes the airport fee. */
export function moneyRecord(price: Price, currencyCode: Currency) {
  const total = getTotal(price);
  return {
    _meta: { class: 'CurrencyValue' },
    currencyCode,
    base: price.base,
    equivalentBase: price.base,
    equivalentTotal: total,
    equivalentCurrencyCode: currencyCode,
    fees: {},
    taxDetails: price.taxes,
    totalTax: getTaxTotal(price),
    totalLQPoints: toPoints(total, currencyCode),
    total,
    subTotal: roundMoney(total - (price.taxes.TUA ?? 0)),
  };
}

export const ZERO_PRICE: Price = { base: 0, taxes: {} };

/** Returns a text such as "$1,240 MXN", with cents only if the amount has any. */
export const formatMoney = (amount: number, currency: Currency): string => {
  const digits = Number.isInteger(amount) ? 0 : 2;
  const number = amount.toLocaleString('en-US', { minimumFractionDigits: digits });
  return `${currency === 'EUR' ? '€' : '$'}${number} ${currency}`;
};
