import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { retrieveMultipleDestinationInfo } from '#/store/api/contentActions';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { getLanguage } from '#/store/sessionSelectors';
import { useIsOnline } from '#/store/storeHooks';

/**
 * Returns what the content service knows of destinations, including their images. Missing ones are
 * requested once, and again when the device is back online.
 */
export const useDestinationInfo = (airportCodes: readonly string[]) => {
  const dispatch = useDispatch<AppDispatch>();
  const language = useSelector(getLanguage);
  const isOnline = useIsOnline();
  const info = useSelector(({ destinations }: RootState) => destinations.destinationInfo);
  const missing = [...new Set(airportCodes)].filter((code) => !info[code]).join();
  useEffect(() => {
    if (!missing || !isOnline) return;
    void dispatch(retrieveMultipleDestinationInfo(language, missing.split(',')));
  }, [missing, language, isOnline, dispatch]);
  return info;
};
