import { sumAmounts } from '../base/money';

interface FarePrice {
  base?: number;
  totalTax?: number;
  taxDetails?: Readonly<Record<string, number>>;
}

interface PassengerTypePrices {
  currencyValues?: readonly FarePrice[];
}

/**
 * The fares of an unpaid reservation by passenger type, with a price for each traveler and leg. An
 * empty list if the server sends no fares.
 */
export type HoldFares = Readonly<Record<string, PassengerTypePrices | undefined>> | readonly [];

const listPrices = (fares?: HoldFares | null): FarePrice[] =>
  Object.values(fares ?? {}).flatMap((prices) => prices?.currencyValues ?? []);

export const getBaseFare = (fares?: HoldFares | null): number =>
  sumAmounts(listPrices(fares).map(({ base = 0 }) => base));

/** Returns only the taxes of the flights. The price of an ancillary includes its own taxes. */
export const getFareTaxes = (fares?: HoldFares | null) => {
  const prices = listPrices(fares);
  const names = new Set(prices.flatMap(({ taxDetails = {} }) => Object.keys(taxDetails)));
  const sumTax = (name: string) => sumAmounts(prices.map((price) => price.taxDetails?.[name] ?? 0));
  return {
    taxDetails: Object.fromEntries([...names].map((name) => [name, sumTax(name)])),
    totalTax: sumAmounts(prices.map(({ totalTax = 0 }) => totalTax)),
  };
};

export const getFareTotals = (fares?: HoldFares | null): { paxType: string; total: number }[] =>
  Object.entries(fares ?? {}).map(([paxType, prices]) => ({
    paxType,
    total: sumAmounts(
      (prices?.currencyValues ?? []).flatMap(({ base = 0, totalTax = 0 }) => [base, totalTax]),
    ),
  }));
