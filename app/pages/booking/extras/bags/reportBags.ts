import { sendISBaggageCartEvents } from '#/analytics/cartEvents';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import type { ChosenExtra } from '#/models/booking/travelerExtras';
import { specialBaggageTypeArray } from '#/models/cart/ancillaryTypes';
import { retrieveISEvents } from '#/store/api/personalisationActions';
import type { AppDispatch } from '#/store/asyncActions';

/** Tells how many bags of each kind are chosen now, and how many travellers had one before. */
export const reportBags = (
  dispatch: AppDispatch,
  travelers: readonly BookingTravelerUIModel[],
  changes: readonly ChosenExtra[],
): void => {
  const bags = changes.filter(
    ({ ancillary: { type } }) => type && !specialBaggageTypeArray.includes(type),
  );
  const countChosen = (type: string | null) =>
    bags.filter(({ ancillary, quantity }) => ancillary.type === type && quantity > 0).length;
  const countHolders = (product: ChosenExtra['ancillary']) =>
    travelers.filter((traveler) => traveler.hasAncillary(product)).length;
  sendISBaggageCartEvents({
    currentAncillaries: Object.fromEntries(
      bags.map(({ ancillary }) => [ancillary.type, { total: countHolders(ancillary), ancillary }]),
    ),
    ancillariesToAdd: Object.fromEntries(
      bags.map(({ ancillary: { type } }) => [type, { total: countChosen(type) }]),
    ),
    ISFunction: (event) => dispatch(retrieveISEvents(event)),
  });
};
