import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';

import { Navigation, useScreenId } from '#/platform/navigation';
import type { RootState } from '#/store/asyncActions';
import { getMember } from '#/store/sessionSelectors';

const getMemberNumber = (state: RootState) => getMember(state)?.ffNumber;

/** The page may contain input that must not be saved in the profile of another member. */
export const useCloseOnMemberChange = (): void => {
  const componentId = useScreenId();
  const number = useSelector(getMemberNumber);
  const [initialNumber] = useState(number);
  const hasChanged = number !== undefined && number !== initialNumber;
  useEffect(() => {
    if (hasChanged) void Navigation.closeScreen(componentId);
  }, [componentId, hasChanged]);
};
