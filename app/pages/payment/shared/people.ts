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

/** The names of a trip's travellers, by kind. An infant on a lap comes with its adult. */
export const getPeople = (cart: CartPNR): Record<PersonType, string[]> => {
  const people: Record<PersonType, string[]> = { ADULT: [], CHILD: [], INFANT: [] };
  for (const traveler of cart.getAllTravelers()) {
    const { paxType = '', hasInfant, infantFirstName, infantLastName } = traveler;
    if (isKnownType(paxType)) people[paxType].push(traveler.getTravelerName());
    if (hasInfant) people.INFANT.push([infantFirstName, infantLastName].filter(Boolean).join(' '));
  }
  return people;
};
