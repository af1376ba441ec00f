import { type FormTraveler, isLapInfant } from '#/models/cart/BookedInfantUIModel';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';

/** What a traveller has just answered. Nothing leads back to it, whatever the airline makes of the answer. */
export type CompletedForm = 'person' | 'stay' | 'visa';

/** What follows once a passenger is saved. */
type NextScreen =
  | { kind: 'destination' | 'passenger'; passengerIndex: number }
  | { kind: 'stay' | 'visa' | 'partnerVisa' | 'flow' };

/** Who lives in the United States is not asked where to stay there, however often the airline notes it. */
const lacksDestination = (traveler: FormTraveler): boolean =>
  !isLapInfant(traveler) &&
  traveler.requiredDestinationAddress &&
  traveler.countryOfResidence !== 'US';

const findTravelerWithoutAddress = (cart: CartPNR, passengerIndex: number): number | undefined => {
  const list = cart.getTravelersListToTravelerForm();
  const first = list.findIndex(lacksDestination);
  if (first >= 0 && cart.seamlessCheckin) return first;
  const current = list[passengerIndex];
  return current && lacksDestination(current) ? passengerIndex : undefined;
};

/** Whether the airline has to hear more of the stay, and of the paper with which this traveller enters the country. */
export const getMissingTravelInfo = (cart: CartPNR, passengerIndex: number) => {
  const list = cart.getTravelersListToTravelerForm();
  const current = list[passengerIndex];
  const isInfant = current !== undefined && isLapInfant(current);
  const adult = list[isInfant ? passengerIndex - 1 : passengerIndex] as BookedTraveler | undefined;
  return isInfant
    ? {
        lacksStay: adult?.shouldFillInfantTimaticInfo,
        lacksVisa: adult?.shouldFillInfantTimaticVisaInfo,
      }
    : { lacksStay: adult?.shouldFillTimaticInfo, lacksVisa: adult?.shouldFillTimaticVisaInfo };
};

/** Reads off the saved cart what it still lacks: an address first, then the stay, the visa, and the others. */
export const findNextScreen = (
  cart: CartPNR,
  passengerIndex: number,
  answered: CompletedForm = 'person',
): NextScreen => {
  const list = cart.getTravelersListToTravelerForm();
  const current = list[passengerIndex];
  if (!current) return { kind: 'flow' };
  const homeless =
    answered === 'person' ? findTravelerWithoutAddress(cart, passengerIndex) : undefined;
  if (homeless !== undefined) return { kind: 'destination', passengerIndex: homeless };

  const { lacksStay, lacksVisa } = getMissingTravelInfo(cart, passengerIndex);
  if (lacksStay && answered === 'person') return { kind: 'stay' };
  if (lacksVisa && answered !== 'visa') {
    return { kind: cart.seamlessCheckin ? 'partnerVisa' : 'visa' };
  }
  return passengerIndex < list.length - 1
    ? { kind: 'passenger', passengerIndex: passengerIndex + 1 }
    : { kind: 'flow' };
};
