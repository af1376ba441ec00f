import { sumAmounts } from '../base/money';
import type { ChosenFare } from './FareChoiceUIModel';

/** What the flights of a booking cost for everyone, without seats and extras. */
export const getTotalBookingCartAndTaxes = (fareChoices: Iterable<ChosenFare> = []) => {
  const items = [...fareChoices].flatMap(({ legFare }) =>
    legFare && 'items' in legFare ? (legFare.items?.collection ?? []) : [],
  );
  return {
    totalWithoutTaxes: sumAmounts(
      items.map(({ totalFlightAndFeesForPassengersType }) => totalFlightAndFeesForPassengersType),
    ),
    totalTax: sumAmounts(items.map(({ totalTaxForPassengersType }) => totalTaxForPassengersType)),
  };
};
