import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';
import { isInfant } from '#/models/cart/CartSummary';

const restoreTravelerSeats = (now: BookedTraveler, before?: BookedTraveler): BookedTraveler => {
  return (before?.seats() ?? []).reduce((traveler, choice) => {
    const { segmentCode = '' } = choice;
    const held = now.getSegmentChoice(segmentCode);
    const isSettled = now.isBookedInPremiumCabin(segmentCode) || (held && 'isPaid' in held);
    return isSettled || !('seatSelectionFee' in choice)
      ? traveler
      : traveler.changeSeats((seats) =>
          seats.change({ items: seats.items.set(segmentCode, choice) }),
        );
  }, now);
};

/**
 * A cart that was read anew, with the seats that were chosen before and not saved. Who sits at the front
 * of a flight since then chooses there, and what was paid meanwhile stays.
 */
export const restoreUnsavedSeats = (cart: CartPNR, before: readonly BookedTraveler[]): CartPNR =>
  cart.updateNonInfantTravelers(
    cart.travelerInfo
      .toArray()
      .filter((traveler) => !isInfant(traveler))
      .map((now) =>
        restoreTravelerSeats(
          now,
          before.find(({ id }) => id === now.id),
        ),
      ),
  );
