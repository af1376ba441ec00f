import { type FormTraveler, isLapInfant } from '#/models/cart/BookedInfantUIModel';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { PassengerFormValues } from '#/models/cart/passengerFormValues';

/** The cart with what a traveller has answered. An infant's answers go to the adult who carries it. */
export const applyTravelerValues = (
  cart: CartPNR,
  traveler: FormTraveler,
  values: PassengerFormValues,
): CartPNR =>
  isLapInfant(traveler)
    ? cart.updateTravelerInCart(values, undefined, traveler.assignedTravelerId)
    : cart.updateTravelerInCart(values, traveler.id);
