import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

const isCheckedIn = ({ checkinStatus }: BookedTraveler) => Boolean(checkinStatus);

/**
 * Deselects travelers who cannot check in, and those who have already done so while others have
 * not.
 */
export const selectRemainingTravelers = (
  cart: CartPNR,
  { tsaRequired }: Pick<PNRUIModel, 'tsaRequired'>,
  restricted: ReadonlyMap<string, unknown>,
): CartPNR => {
  const travelers = cart.getAllTravelers().toArray();
  // Travelers who must provide more data go through the check-in again.
  const isPartlyDone = !tsaRequired && travelers.some(isCheckedIn) && !travelers.every(isCheckedIn);
  if (restricted.size === 0 && !isPartlyDone) return cart;
  return cart.updateCartTravelers(
    travelers.map((traveler) => {
      const { id = '', isEligibleToCheckin } = traveler;
      const isRemaining = !isPartlyDone || !isCheckedIn(traveler);
      return { id, status: isEligibleToCheckin && !restricted.has(id) && isRemaining };
    }),
  );
};
