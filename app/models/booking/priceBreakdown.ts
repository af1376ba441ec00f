import { sumAmounts } from '../base/money';
import { travelInsuranceAncillaries } from '../cart/ancillaryTypes';
import type { BookingShoppingCartUIModel } from './BookingShoppingCartUIModel';
import { getTotalBookingCartAndTaxes } from './flightTotals';
import type { BookingTravelerUIModel } from './BookingTravelerUIModel';
import { getAncillaryPrice, isIncludedInFullKit } from './ancillaryPrices';
import { sumSeatPrices } from './seatPrices';
import { getAncillaryType, isSelected } from './ancillarySelection';
import type { TravelerAncillaryUIModel } from './TravelerAncillaryUIModel';

export type PriceCategory = 'flights' | 'seats' | 'insurance' | 'extras';

/** Returns the selected insurances, without those that a full kit includes. */
const getTravelerInsurances = (traveler: BookingTravelerUIModel): TravelerAncillaryUIModel[] =>
  traveler.getAncillaries().filter((item) => {
    const type = getAncillaryType(item) ?? '';
    return (
      isSelected(item) && type in travelInsuranceAncillaries && !isIncludedInFullKit(traveler, type)
    );
  });

export const getPaidInsurances = (cart: BookingShoppingCartUIModel): TravelerAncillaryUIModel[] =>
  (cart.getTravelersCollection() ?? []).flatMap(getTravelerInsurances);

/**
 * Splits the total of a booking into categories, without those that cost nothing. `includedFee` is
 * the cash payment fee in the total, which belongs to no category.
 */
export function getPriceBreakdown(
  cart: BookingShoppingCartUIModel,
  includedFee = 0,
): { kind: PriceCategory; amount: number }[] {
  const travelers = cart.getTravelersCollection() ?? [];
  const { totalWithoutTaxes, totalTax } = getTotalBookingCartAndTaxes(cart.fareChoices?.collection);
  const flights = sumAmounts([totalWithoutTaxes, totalTax]);
  const seats = sumSeatPrices(travelers);
  const insurance = sumAmounts(
    travelers.flatMap((traveler) =>
      getTravelerInsurances(traveler).map((item) => getAncillaryPrice(item, traveler)),
    ),
  );
  const total = cart.meta?.total?.currency?.total;
  const extras = sumAmounts([total, -includedFee, -flights, -seats, -insurance]);
  return Object.entries({ flights, seats, insurance, extras })
    .filter(([, amount]) => amount !== 0)
    .map(([kind, amount]) => ({ kind: kind as PriceCategory, amount }));
}
