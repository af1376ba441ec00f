import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';

/** How many travel of each kind is said by these texts. */
export const PEOPLE = {
  ADULT: 'NATIVE_NUMBER_OF_ADULTS',
  CHILD: 'NATIVE_NUMBER_OF_CHILDREN',
  INFANT: 'NATIVE_NUMBER_OF_INFANTS',
} as const;

type PersonType = keyof typeof PEOPLE;

export const PERSON_TYPES = Object.keys(PEOPLE) as PersonType[];

export const isKnownType = (paxType: string): paxType is PersonType => paxType in PEOPLE;

type Carrier = Pick<
  BookedTraveler,
  'hasInfant' | 'infantFirstName' | 'infantLastName' | 'getTravelerName'
>;

const nameInfant = ({ infantFirstName, infantLastName }: Carrier): string =>
  [infantFirstName, infantLastName].filter(Boolean).join(' ');

/** A traveller, and the infant on their lap: "Ana Rivera + Leo Rivera". */
export const nameWithInfant = (traveler: Carrier): string =>
  [traveler.getTravelerName(), traveler.hasInfant && nameInfant(traveler)]
    .filter(Boolean)
    .join(' + ');

/** The names of a trip's travellers, by kind. An infant on a lap comes with its adult. */
export const getPeople = (cart: CartPNR): Record<PersonType, string[]> => {
  const people: Record<PersonType, string[]> = { ADULT: [], CHILD: [], INFANT: [] };
  for (const traveler of cart.getAllTravelers()) {
    const { paxType = '', hasInfant } = traveler;
    if (isKnownType(paxType)) people[paxType].push(traveler.getTravelerName());
    if (hasInfant) people.INFANT.push(nameInfant(traveler));
  }
  return people;
};
