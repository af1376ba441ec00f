import { type FormTraveler, isLapInfant } from '#/models/cart/BookedInfantUIModel';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';

/** What follows once a passenger is saved. */
export type NextScreen =
  | { kind: 'destination' | 'passenger'; passengerIndex: number }
  | { kind: 'stay' | 'visa' | 'partnerVisa' | 'flow' };

/** Who lives in the United States is not asked where to stay there, however often the airline notes it. */
const lacksDestination = (traveler: FormTraveler): boolean =>
  !isLapInfant(traveler) &&
  traveler.requiredDestinationAddress &&
  traveler.countryOfResidence !== 'US';

/** Reads off the saved cart what it still lacks: an address first, then the stay, the visa, and the others. */
export const findNextScreen = (cart: CartPNR, passengerIndex: number): NextScreen => {
  const list = cart.getTravelersListToTravelerForm();
  const current = list[passengerIndex];
  if (!current) return { kind: 'flow' };
  const homeless = list.findIndex(lacksDestination);
  if (homeless >= 0 && homeless !== passengerIndex && cart.seamlessCheckin) {
    return { kind: 'destination', passengerIndex: homeless };
  }
  if (lacksDestination(current)) return { kind: 'destination', passengerIndex };

  const adult = isLapInfant(current) ? (list[passengerIndex - 1] as BookedTraveler) : current;
  const [lacksStay, lacksVisa] = isLapInfant(current)
    ? [adult.shouldFillInfantTimaticInfo, adult.shouldFillInfantTimaticVisaInfo]
    : [adult.shouldFillTimaticInfo, adult.shouldFillTimaticVisaInfo];
  if (lacksStay) return { kind: 'stay' };
  if (lacksVisa) return { kind: cart.seamlessCheckin ? 'partnerVisa' : 'visa' };
  return passengerIndex < list.length - 1
    ? { kind: 'passenger', passengerIndex: passengerIndex + 1 }
    : { kind: 'flow' };
};
