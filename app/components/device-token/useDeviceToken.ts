import { useEffect, useState } from 'react';

import { getEngagementPlatformsIds } from '#/services/pushRegistration';

/** The device's push token: empty until it is known, and where there is none. */
export const useDeviceToken = (): string => {
  const [token, setToken] = useState('');
  useEffect(() => {
    void getEngagementPlatformsIds().then((ids) => setToken(ids.marketingCloudDeviceToken));
  }, []);
  return token;
};
