import { sumAmounts } from '../base/money';
import type { FareItem } from './FareChoiceUIModel';

type Amounts = Readonly<Record<string, number>>;

/** A fare that is only an estimate has no items and counts as 0. */
interface PricedLeg {
  legFare: object | null;
}

export interface PassengerTotals {
  paxType: string | null;
  quantity: number;
  totalBaseForPassengersType: number;
  totalFeesForPassengersType: Amounts;
  totalTaxDetailsForPassengersType: Amounts;
  totalFlightAndFeesForPassengersType: number;
  totalTaxForPassengersType: number;
  totalForPassengersType: number;
}

export const getFareItems = ({ legFare }: PricedLeg): readonly FareItem[] =>
  (legFare as { items?: { collection: readonly FareItem[] } | null } | null)?.items?.collection ??
  [];

const sumByName = (lists: readonly (object | null)[]): Amounts => {
  const sums: Record<string, number> = {};
  for (const [name, amount] of lists.flatMap((list) => Object.entries(list ?? {}))) {
    sums[name] = sumAmounts([sums[name], amount as number]);
  }
  return sums;
};

/**
 * `items` has one entry per leg for the same passenger type: the server lists the types in the same
 * order on every leg.
 */
const sumPassengerTotals = (items: readonly FareItem[]): PassengerTotals => {
  const sum = (read: (item: FareItem) => number | null) => sumAmounts(items.map(read));
  return {
    paxType: items[0]?.item?.paxType ?? null,
    quantity: items.at(-1)?.quantity ?? 0,
    totalBaseForPassengersType: sum((item) => item.totalBaseForPassengersType),
    totalFeesForPassengersType: sumByName(items.map((item) => item.totalFeesForPassengersType)),
    totalTaxDetailsForPassengersType: sumByName(
      items.map((item) => item.totalTaxDetailsForPassengersType),
    ),
    totalFlightAndFeesForPassengersType: sum((item) => item.totalFlightAndFeesForPassengersType),
    totalTaxForPassengersType: sum((item) => item.totalTaxForPassengersType),
    totalForPassengersType: sum((item) => item.totalForPassengersType),
  };
};

export const getTotalBookingCartAndTaxes = (fareChoices: Iterable<PricedLeg> = []) => {
  const legs = [...fareChoices].map(getFareItems);
  const typeCount = Math.max(0, ...legs.map(({ length }) => length));
  const passengers = Array.from({ length: typeCount }, (_, index) =>
    sumPassengerTotals(legs.flatMap((items) => items[index] ?? [])),
  );
  return {
    passengers,
    totalWithoutTaxes: sumAmounts(
      passengers.map((kind) => kind.totalFlightAndFeesForPassengersType),
    ),
    totalTax: sumAmounts(passengers.map((kind) => kind.totalTaxForPassengersType)),
  };
};

export const getTotalWithoutTaxes = (fareChoices: Iterable<PricedLeg>): number =>
  getTotalBookingCartAndTaxes(fareChoices).totalWithoutTaxes;

/**
 * Returns the value-added tax (IVA). If the server does not itemize it, it is the part of the total
 * that the itemized taxes do not cover. Returns 0 if there is a VAT, which has its own row.
 */
export const getValueAddedTax = (kind: PassengerTotals): number => {
  const taxes = kind.totalTaxDetailsForPassengersType;
  if (taxes.VAT) return 0;
  return (
    taxes.IVA ?? sumAmounts([kind.totalTaxForPassengersType, -sumAmounts(Object.values(taxes))])
  );
};
