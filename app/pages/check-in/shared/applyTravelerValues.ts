import { type FormTraveler, isLapInfant } from '#/models/cart/BookedInfantUIModel';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { PassengerFormValues } from '#/models/cart/passengerFormValues';

export const applyTravelerValues = (
  cart: CartPNR,
  traveler: FormTraveler,
  values: PassengerFormValues,
): CartPNR =>
  isLapInfant(traveler)
    ? cart.updateTravelerInCart(values, undefined, traveler.assignedTravelerId)
    : cart.updateTravelerInCart(values, traveler.id);
