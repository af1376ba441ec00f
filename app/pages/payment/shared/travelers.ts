import { PASSENGER_TYPES, type PassengerType } from '#/models/booking/passengerTypes';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';

export const isPassengerType = (paxType: string): paxType is PassengerType =>
  PASSENGER_TYPES.some((type) => type === paxType);

type TravelerWithInfantNames = Pick<
  BookedTraveler,
  'hasInfant' | 'infantFirstName' | 'infantLastName' | 'getTravelerName'
>;

const getInfantName = ({ infantFirstName, infantLastName }: TravelerWithInfantNames): string =>
  [infantFirstName, infantLastName].filter(Boolean).join(' ');

/** Returns the names of a traveler and the infant on their lap: "Ana Rivera + Leo Rivera". */
export const getNameWithInfant = (traveler: TravelerWithInfantNames): string =>
  [traveler.getTravelerName(), traveler.hasInfant && getInfantName(traveler)]
    .filter(Boolean)
    .join(' + ');

export const getTravelerNamesByType = (cart: CartPNR): Record<PassengerType, string[]> => {
  const namesByType: Record<PassengerType, string[]> = { ADULT: [], CHILD: [], INFANT: [] };
  for (const traveler of cart.getAllTravelers()) {
    const { paxType = '', hasInfant } = traveler;
    if (isPassengerType(paxType)) namesByType[paxType].push(traveler.getTravelerName());
    if (hasInfant) namesByType.INFANT.push(getInfantName(traveler));
  }
  return namesByType;
};
