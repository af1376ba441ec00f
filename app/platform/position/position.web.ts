import { withTimeout } from '#/platform/withTimeout';

import { POSITION_TIMEOUT_MS, type Position, type PositionService } from './PositionService';

const permissionState = async (): Promise<PermissionState> => {
  try {
    return (await navigator.permissions.query({ name: 'geolocation' })).state;
  } catch {
    return 'prompt';
  }
};

const findPosition = (timeLimit: number): Promise<Position> =>
  new Promise((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(
      // Chrome never responds to a position request that starts in the callback of another one.
      ({ coords: { latitude, longitude } }) => setTimeout(resolve, 0, { latitude, longitude }),
      reject,
      { maximumAge: 5000, timeout: timeLimit },
    ),
  );

export const position: PositionService = {
  promptCoversApp: false,
  checkPermission: async () => (await permissionState()) === 'granted',
  // Browsers prompt when the page first requests a position, so request one.
  requestPermission: async () => {
    if ((await permissionState()) === 'denied') return 'never_ask_again';
    try {
      await position.getPosition();
      return 'granted';
    } catch {
      return (await permissionState()) === 'denied' ? 'never_ask_again' : 'denied';
    }
  },
  // The browser's own timeout does not run while its permission prompt is open. This one does.
  getPosition: (timeLimit = POSITION_TIMEOUT_MS) => withTimeout(findPosition(timeLimit), timeLimit),
  reverseGeocode: async () => [],
};
