import { useMemo } from 'react';
import { useSelector } from 'react-redux';

import { findProfilePassenger, type Person } from '#/models/person/findProfilePassenger';
import { getMember } from '#/store/sessionSelectors';

export const useProfilePassenger = (traveler: Person) => {
  const member = useSelector(getMember);
  return useMemo(() => findProfilePassenger(member, traveler), [member, traveler]);
};
