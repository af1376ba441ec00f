import { sumAmounts } from '../base/money';

interface PricesOfKind {
  currencyValues?: readonly { base?: number; totalTax?: number }[];
}

/**
 * The fares of a reservation that is held, by kind of traveller: a price for each traveller and leg. An empty list
 * where the airline tells none.
 */
export type HeldFares = Readonly<Record<string, PricesOfKind | undefined>> | readonly [];

/** What the flights cost before taxes. */
export const getBaseFare = (fares?: HeldFares | null): number =>
  sumAmounts(
    Object.values(fares ?? {}).flatMap((prices) =>
      (prices?.currencyValues ?? []).map(({ base = 0 }) => base),
    ),
  );

/** What the flights cost the travellers of each kind, with taxes. */
export const getFareTotals = (fares?: HeldFares | null): { paxType: string; total: number }[] =>
  Object.entries(fares ?? {}).map(([paxType, prices]) => ({
    paxType,
    total: sumAmounts(
      (prices?.currencyValues ?? []).flatMap(({ base = 0, totalTax = 0 }) => [base, totalTax]),
    ),
  }));
