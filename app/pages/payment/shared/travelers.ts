import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';

/** How many travel of each kind is said by these texts. */
export const PEOPLE = {
  ADULT: 'NATIVE_NUMBER_OF_ADULTS',
  CHILD: 'NATIVE_NUMBER_OF_CHILDREN',
  INFANT: 'NATIVE_NUMBER_OF_INFANTS',
} as const;

type PassengerType = keyof typeof PEOPLE;

export const PASSENGER_TYPES = Object.keys(PEOPLE) as PassengerType[];

export const isPassengerType = (paxType: string): paxType is PassengerType => paxType in PEOPLE;

type TravelerWithInfantNames = Pick<
  BookedTraveler,
  'hasInfant' | 'infantFirstName' | 'infantLastName' | 'getTravelerName'
>;

const getInfantName = ({ infantFirstName, infantLastName }: TravelerWithInfantNames): string =>
  [infantFirstName, infantLastName].filter(Boolean).join(' ');

/** A traveller, and the infant on their lap: "Ana Rivera + Leo Rivera". */
export const getNameWithInfant = (traveler: TravelerWithInfantNames): string =>
  [traveler.getTravelerName(), traveler.hasInfant && getInfantName(traveler)]
    .filter(Boolean)
    .join(' + ');

/** The names of a trip's travellers, by kind. An infant on a lap comes with its adult. */
export const getTravelerNamesByType = (cart: CartPNR): Record<PassengerType, string[]> => {
  const people: Record<PassengerType, string[]> = { ADULT: [], CHILD: [], INFANT: [] };
  for (const traveler of cart.getAllTravelers()) {
    const { paxType = '', hasInfant } = traveler;
    if (isPassengerType(paxType)) people[paxType].push(traveler.getTravelerName());
    if (hasInfant) people.INFANT.push(getInfantName(traveler));
  }
  return people;
};
