import { useEffect, useState } from 'react';

import { getEngagementPlatformsIds } from '#/services/pushRegistration';

/** Returns undefined until the push token is known, and an empty string if the device has none. */
export const useDeviceToken = (): string | undefined => {
  const [token, setToken] = useState<string>();
  useEffect(() => {
    void getEngagementPlatformsIds().then((ids) => setToken(ids.marketingCloudDeviceToken));
  }, []);
  return token;
};
