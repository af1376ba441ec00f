import { ancillaryTypes, travelInsuranceAncillaries } from './ancillaryTypes';
import type { BookedTraveler } from './BookedTraveler';
import type { CartPNR } from './CartPNR';

const { SVI } = ancillaryTypes;
const { SDE, SEP } = travelInsuranceAncillaries;

/** What somebody has bought beside the seat, or is buying. */
export const getHeldExtras = (traveler: BookedTraveler) =>
  traveler.ancillaries.extras().filter(({ isPaid, quantity }) => isPaid || quantity > 0);

/** There is something to insure: a bag of the fare, or one that is bought. */
export const hasBags = (traveler: BookedTraveler): boolean =>
  (traveler.freeBaggageAllowance?.checked ?? 0) > 0 ||
  getHeldExtras(traveler).some((item) => item.getgroupCode() === 'BG');

/**
 * Takes out what nobody can use any more, and would pay all the same: covers for bags that were given up,
 * and the insurance of people whom the insurer no longer takes.
 */
export const dropUselessInsurance = (cart: CartPNR, canBeInsured: boolean): CartPNR =>
  cart.travelerInfo.toArray().reduce((tidied, traveler, who) => {
    const useless = [...(hasBags(traveler) ? [] : [SDE, SEP]), ...(canBeInsured ? [] : [SVI])];
    return getHeldExtras(traveler)
      .filter((item) => !item.isPaid && useless.some((type) => type === item.getType()))
      .reduce((next, item) => next.removeTravelerAncillary(item.getType(), '', who), tidied);
  }, cart);
