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
 * The fares of a reservation that is held, by kind of traveller: a price for each traveller and leg. An empty list
 * where the airline tells none.
 */
export type HoldFares = Readonly<Record<string, PassengerTypePrices | undefined>> | readonly [];

const listPrices = (fares?: HoldFares | null): FarePrice[] =>
  Object.values(fares ?? {}).flatMap((prices) => prices?.currencyValues ?? []);

/** What the flights cost before taxes. */
export const getBaseFare = (fares?: HoldFares | null): number =>
  sumAmounts(listPrices(fares).map(({ base = 0 }) => base));

/** The taxes of the flights alone: the price of an extra holds its own. */
export const getFareTaxes = (fares?: HoldFares | null) => {
  const prices = listPrices(fares);
  const names = new Set(prices.flatMap(({ taxDetails = {} }) => Object.keys(taxDetails)));
  const sumTax = (name: string) => sumAmounts(prices.map((price) => price.taxDetails?.[name] ?? 0));
  return {
    taxDetails: Object.fromEntries([...names].map((name) => [name, sumTax(name)])),
    totalTax: sumAmounts(prices.map(({ totalTax = 0 }) => totalTax)),
  };
};

/** What the flights cost the travellers of each kind, with taxes. */
export const getFareTotals = (fares?: HoldFares | null): { paxType: string; total: number }[] =>
  Object.entries(fares ?? {}).map(([paxType, prices]) => ({
    paxType,
    total: sumAmounts(
      (prices?.currencyValues ?? []).flatMap(({ base = 0, totalTax = 0 }) => [base, totalTax]),
    ),
  }));
