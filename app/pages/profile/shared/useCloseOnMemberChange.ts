import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';

import { Navigation, useScreenId } from '#/platform/navigation';
import type { RootState } from '#/store/asyncActions';
import { getMember } from '#/store/sessionSelectors';

const getNumber = (state: RootState) => getMember(state)?.ffNumber;

/** Closes a page as soon as somebody else is signed in: what was typed there is not for the profile of that member. */
export const useCloseOnMemberChange = (): void => {
  const componentId = useScreenId();
  const number = useSelector(getNumber);
  const [owner] = useState(number);
  const isOthers = number !== undefined && number !== owner;
  useEffect(() => {
    if (isOthers) void Navigation.closeScreen(componentId);
  }, [componentId, isOthers]);
};
