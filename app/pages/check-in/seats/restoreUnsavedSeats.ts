import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';

/**
 * Adds the seats that were selected before, and not saved, to a reloaded cart. Skips seats that
 * have been paid since, and flights on which the traveler has been upgraded since.
 */
export const restoreUnsavedSeats = (
  cart: CartPNR,
  previousTravelers: readonly BookedTraveler[],
): CartPNR =>
  cart.changeTravelers((traveler) => {
    const previous = previousTravelers.find(({ id }) => id === traveler.id);
    if (!previous) return traveler;
    const unsavedSeats = previous.segmentChoices.items.filter((seat, flight) => {
      const currentSeat = traveler.getSegmentChoice(flight);
      const isPaid =
        currentSeat && 'isPaid' in currentSeat && currentSeat.getSeatCode() === seat.getSeatCode();
      const isUpgraded =
        traveler.isBookedInPremiumCabin(flight) && !previous.isBookedInPremiumCabin(flight);
      return 'seatSelectionFee' in seat && !isPaid && !isUpgraded;
    });
    return traveler.changeSeats((seats) => seats.set('items', seats.items.merge(unsavedSeats)));
  });
