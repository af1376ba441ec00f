import type { BookedTraveler } from './BookedTraveler';

type Named = Pick<
  BookedTraveler,
  'firstName' | 'lastName' | 'hasInfant' | 'infantFirstName' | 'infantLastName'
>;

const join = (...names: (string | null | undefined)[]): string => names.filter(Boolean).join(' ');

export const getNamesWithInfant = (traveler: Named): string => {
  const name = join(traveler.firstName, traveler.lastName);
  const infant = join(traveler.infantFirstName, traveler.infantLastName);
  return traveler.hasInfant && infant ? `${name} + ${infant}` : name;
};
