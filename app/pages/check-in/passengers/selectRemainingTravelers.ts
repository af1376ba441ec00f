import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

const isCheckedIn = ({ checkinStatus }: BookedTraveler) => Boolean(checkinStatus);

/** Leaves out who cannot check in, and who has done so while others of the party have not. */
export const selectRemainingTravelers = (
  cart: CartPNR,
  { tsaRequired }: Pick<PNRUIModel, 'tsaRequired'>,
  restricted: ReadonlyMap<string, unknown>,
): CartPNR => {
  const travelers = cart.getAllTravelers().toArray();
  // Those who owe data go through check-in again.
  const isPartlyDone = !tsaRequired && travelers.some(isCheckedIn) && !travelers.every(isCheckedIn);
  if (restricted.size === 0 && !isPartlyDone) return cart;
  return cart.updateCartTravelers(
    travelers.map((traveler) => {
      const { id = '', isEligibleToCheckin } = traveler;
      const isLeft = !isPartlyDone || !isCheckedIn(traveler);
      return { id, status: isEligibleToCheckin && !restricted.has(id) && isLeft };
    }),
  );
};
