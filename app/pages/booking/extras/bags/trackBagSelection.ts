import { sendISBaggageCartEvents } from '#/analytics/cartEvents';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import type { AncillarySelection } from '#/models/booking/ancillarySelection';
import { specialBaggageTypeArray } from '#/models/cart/ancillaryTypes';
import { retrieveISEvents } from '#/store/api/personalizationActions';
import type { AppDispatch } from '#/store/asyncActions';

export const trackBagSelection = (
  dispatch: AppDispatch,
  travelers: readonly BookingTravelerUIModel[],
  changes: readonly AncillarySelection[],
): void => {
  const bags = changes.filter(
    ({ ancillary: { type } }) => type && !specialBaggageTypeArray.includes(type),
  );
  const countSelected = (type: string | null) =>
    bags.filter(({ ancillary, quantity }) => ancillary.type === type && quantity > 0).length;
  const countTravelersWith = (product: AncillarySelection['ancillary']) =>
    travelers.filter((traveler) => traveler.hasAncillary(product)).length;
  sendISBaggageCartEvents({
    currentAncillaries: Object.fromEntries(
      bags.map(({ ancillary }) => [
        ancillary.type,
        { total: countTravelersWith(ancillary), ancillary },
      ]),
    ),
    ancillariesToAdd: Object.fromEntries(
      bags.map(({ ancillary: { type } }) => [type, { total: countSelected(type) }]),
    ),
    ISFunction: (event) => dispatch(retrieveISEvents(event)),
  });
};
