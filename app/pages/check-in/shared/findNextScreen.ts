import { type FormTraveler, isLapInfant } from '#/models/cart/BookedInfantUIModel';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';
import { getEntryDocument } from '#/models/cart/timaticUpdates';

/**
 * The form that the traveler has just completed. It is not opened again, even if the server still
 * reports something as missing.
 */
export type CompletedForm = 'person' | 'stay' | 'visa';

type NextScreen =
  | { kind: 'passenger'; passengerIndex: number }
  | { kind: 'destination' | 'stay' | 'visa' | 'partnerVisa' | 'flow' };

/**
 * The server may require an address in the United States from its residents, too. They are not
 * asked for it.
 */
const lacksDestination = (traveler: FormTraveler): boolean =>
  !isLapInfant(traveler) &&
  traveler.requiredDestinationAddress &&
  traveler.countryOfResidence !== 'US';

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

/**
 * Returns the form that follows for this traveler, or the next traveler. Forms about the stay and
 * the visa open again with what the traveler has entered before, so that it can be corrected.
 * `country` is that of the arrival.
 */
export const findNextScreen = (
  cart: CartPNR,
  passengerIndex: number,
  completedForm: CompletedForm = 'person',
  country?: string,
): NextScreen => {
  const list = cart.getTravelersListToTravelerForm();
  const current = list[passengerIndex];
  if (!current) return { kind: 'flow' };
  if (completedForm === 'person' && lacksDestination(current)) return { kind: 'destination' };

  const { lacksStay, lacksVisa } = getMissingTravelInfo(cart, passengerIndex);
  const { timaticInfo } = current;
  // For Havana, the form begins with a question whose answer is not stored.
  const canCorrectStay = timaticInfo?.returnDate && !cart.toHavana;
  if (completedForm === 'person' && (lacksStay || canCorrectStay)) return { kind: 'stay' };
  // Without `timaticInfo`, this flight needs no visa.
  const hasDocument = timaticInfo && getEntryDocument(current, { isETA: cart.isETA, country });
  if (completedForm !== 'visa' && (lacksVisa || hasDocument)) {
    return { kind: cart.seamlessCheckin ? 'partnerVisa' : 'visa' };
  }
  return passengerIndex < list.length - 1
    ? { kind: 'passenger', passengerIndex: passengerIndex + 1 }
    : { kind: 'flow' };
};
