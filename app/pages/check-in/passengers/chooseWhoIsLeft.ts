import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

const isDone = ({ checkinStatus }: BookedTraveler) => Boolean(checkinStatus);

/** Leaves out who cannot check in, and who has done so while others of the party have not. */
export const chooseWhoIsLeft = (
  cart: CartPNR,
  { tsaRequired }: Pick<PNRUIModel, 'tsaRequired'>,
  restricted: ReadonlyMap<string, unknown>,
): CartPNR => {
  const travelers = cart.getAllTravelers().toArray();
  // Those who owe data go through check-in again.
  const isPartlyDone = !tsaRequired && travelers.some(isDone) && !travelers.every(isDone);
  if (restricted.size === 0 && !isPartlyDone) return cart;
  return cart.updateCartTravelers(
    travelers.map((traveler) => {
      const { id = '', isEligibleToCheckin } = traveler;
      const isLeft = !isPartlyDone || !isDone(traveler);
      return { id, status: isEligibleToCheckin && !restricted.has(id) && isLeft };
    }),
  );
};
