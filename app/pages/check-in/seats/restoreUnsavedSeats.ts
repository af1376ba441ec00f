import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';
import { isInfant } from '#/models/cart/CartSummary';

const restoreTravelerSeats = (
  reloaded: BookedTraveler,
  previous?: BookedTraveler,
): BookedTraveler => {
  return (previous?.seats() ?? []).reduce((traveler, choice) => {
    const { segmentCode = '' } = choice;
    const currentSeat = reloaded.getSegmentChoice(segmentCode);
    const isUpgraded =
      reloaded.isBookedInPremiumCabin(segmentCode) &&
      !previous?.isBookedInPremiumCabin(segmentCode);
    const isPaid =
      currentSeat && 'isPaid' in currentSeat && currentSeat.getSeatCode() === choice.getSeatCode();
    return isUpgraded || isPaid || !('seatSelectionFee' in choice)
      ? traveler
      : traveler.changeSeats((seats) =>
          seats.change({ items: seats.items.set(segmentCode, choice) }),
        );
  }, reloaded);
};

/**
 * Adds the seats that were selected before, and not saved, to a reloaded cart. Skips seats that
 * have been paid since, and flights on which the traveler has been upgraded since.
 */
export const restoreUnsavedSeats = (
  cart: CartPNR,
  previousTravelers: readonly BookedTraveler[],
): CartPNR =>
  cart.updateNonInfantTravelers(
    cart.travelerInfo
      .toArray()
      .filter((traveler) => !isInfant(traveler))
      .map((reloaded) =>
        restoreTravelerSeats(
          reloaded,
          previousTravelers.find(({ id }) => id === reloaded.id),
        ),
      ),
  );
