import { useEffect, useState } from 'react';

import { getEngagementPlatformsIds } from '#/services/pushRegistration';

/** The device's push token: nothing until it is known, and empty where there is none. */
export const useDeviceToken = (): string | undefined => {
  const [token, setToken] = useState<string>();
  useEffect(() => {
    void getEngagementPlatformsIds().then((ids) => setToken(ids.marketingCloudDeviceToken));
  }, []);
  return token;
};
