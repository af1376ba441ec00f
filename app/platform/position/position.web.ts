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
      // Chrome never answers a look that begins inside the answer to another one.
      ({ coords: { latitude, longitude } }) => setTimeout(resolve, 0, { latitude, longitude }),
      reject,
      { maximumAge: 5000, timeout: timeLimit },
    ),
  );

export const position: PositionService = {
  promptCoversApp: false,
  checkPermission: async () => (await permissionState()) === 'granted',
  // A browser asks by itself when a position is first wanted, so asking means looking once.
  requestPermission: async () => {
    if ((await permissionState()) === 'denied') return 'never_ask_again';
    try {
      await position.getPosition();
      return 'granted';
    } catch {
      return (await permissionState()) === 'denied' ? 'never_ask_again' : 'denied';
    }
  },
  // The browser's own limit does not run while its permission prompt is open; ours does.
  getPosition: (timeLimit = POSITION_TIMEOUT_MS) => withTimeout(findPosition(timeLimit), timeLimit),
  reverseGeocode: async () => [],
};
