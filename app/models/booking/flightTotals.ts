import { sumAmounts } from '../base/money';
import type { FareItem } from './FareChoiceUIModel';

type Amounts = Readonly<Record<string, number>>;

/** A leg as far as its price goes. An estimate, which has no items, costs nothing yet. */
interface PricedLeg {
  legFare: object | null;
}

/** What all passengers of one kind pay for their flights. */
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

const getFareItems = ({ legFare }: PricedLeg): readonly FareItem[] =>
  (legFare as { items?: { collection: readonly FareItem[] } | null } | null)?.items?.collection ??
  [];

/** The sums of each name, in the order in which the names come. */
const sumByName = (lists: readonly (object | null)[]): Amounts => {
  const sums: Record<string, number> = {};
  for (const [name, amount] of lists.flatMap((list) => Object.entries(list ?? {}))) {
    sums[name] = sumAmounts([sums[name], amount as number]);
  }
  return sums;
};

/** The same kind of passenger stands at the same place of every leg. */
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

/** What the flights of a booking cost for everyone, without seats and extras, and for each kind of passenger. */
export const getTotalBookingCartAndTaxes = (fareChoices: Iterable<PricedLeg> = []) => {
  const legs = [...fareChoices].map(getFareItems);
  const kinds = Math.max(0, ...legs.map(({ length }) => length));
  const passengers = Array.from({ length: kinds }, (_, place) =>
    sumPassengerTotals(legs.flatMap((items) => items[place] ?? [])),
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

/** The value-added tax, where it is not among the taxes that have a row of their own. */
export const getValueAddedTax = (kind: PassengerTotals): number => {
  const taxes = kind.totalTaxDetailsForPassengersType;
  if (taxes.VAT) return 0;
  return (
    taxes.IVA ?? sumAmounts([kind.totalTaxForPassengersType, -sumAmounts(Object.values(taxes))])
  );
};
