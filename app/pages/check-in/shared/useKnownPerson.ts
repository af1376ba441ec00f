import { useMemo } from 'react';
import { useSelector } from 'react-redux';

import { findKnownPerson, type Person } from '#/models/person/findKnownPerson';
import { getMember } from '#/store/sessionSelectors';

/** Who of the member's people the traveller is. A key press in a form does not look for them again. */
export const useKnownPerson = (traveler: Person) => {
  const member = useSelector(getMember);
  return useMemo(() => findKnownPerson(member, traveler), [member, traveler]);
};
