import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { retrieveMultipleDestinationInfo } from '#/store/api/contentActions';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { getLanguage } from '#/store/sessionSelectors';

/** What the content service tells of destinations, their pictures too. One that is missing is asked for once. */
export const useDestinationPictures = (airportCodes: readonly string[]) => {
  const dispatch = useDispatch<AppDispatch>();
  const language = useSelector(getLanguage);
  const info = useSelector(({ destinations }: RootState) => destinations.destinationInfo);
  const missing = [...new Set(airportCodes)].filter((code) => !info[code]).join();
  useEffect(() => {
    if (missing) void dispatch(retrieveMultipleDestinationInfo(language, missing.split(',')));
  }, [missing, language, dispatch]);
  return info;
};
