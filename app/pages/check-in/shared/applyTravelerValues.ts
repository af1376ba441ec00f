import { type FormTraveler, isLapInfant } from '#/models/cart/BookedInfantUIModel';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { PassengerFormValues } from '#/models/cart/passengerFormValues';

/**
 * Writes the values of a traveler's form into the cart. Those of an infant belong to the adult who
 * carries it.
 */
export const applyTravelerValues = (
  cart: CartPNR,
  traveler: FormTraveler,
  values: PassengerFormValues,
): CartPNR =>
  isLapInfant(traveler)
    ? cart.updateTravelerInCart(values, undefined, traveler.assignedTravelerId)
    : cart.updateTravelerInCart(values, traveler.id);
