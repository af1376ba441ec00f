import { sumAmounts } from '../base/money';

/** The fares of a reservation that is held, by kind of traveller: a price for each traveller and leg. */
export type HeldFares = Readonly<
  Record<string, { currencyValues?: readonly { base?: number; totalTax?: number }[] } | undefined>
>;

/** What the flights cost the travellers of each kind, with taxes. */
export const getFareTotals = (fares?: HeldFares | null): { paxType: string; total: number }[] =>
  Object.entries(fares ?? {}).map(([paxType, prices]) => ({
    paxType,
    total: sumAmounts(
      (prices?.currencyValues ?? []).flatMap(({ base = 0, totalTax = 0 }) => [base, totalTax]),
    ),
  }));
