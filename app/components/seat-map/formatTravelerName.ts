interface Person {
  firstName?: string | null;
  lastName?: string | null;
}

export const formatTravelerName = ({ firstName, lastName }: Person, infant?: string): string => {
  const initial = lastName && `${lastName.charAt(0)}.`;
  return infant ? `${firstName} + ${infant}` : [firstName, initial].filter(Boolean).join(' ');
};
