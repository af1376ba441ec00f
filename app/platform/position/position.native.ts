/*
 * Answers permission, position and address requests through expo-location, with one time limit for
 * the whole search for a position.
 */
import * as Location from 'expo-location';

import { POSITION_TIMEOUT_MS, type PositionService } from './PositionService';
import { withTimeout } from '#/platform/withTimeout';

const MAX_FIX_AGE_MS = 5000;

/**
 * A last known position of at most 5 seconds is enough. Without one the first call gives null, and
 * a new fix is requested.
 */
const findPosition = async () => {
  const fix =
    (await Location.getLastKnownPositionAsync({ maxAge: MAX_FIX_AGE_MS })) ??
    (await Location.getCurrentPositionAsync({
      accuracy: Location.Accuracy.Balanced,
      // Otherwise Android prompts the user each time to turn on the device's location.
      mayShowUserSettingsDialog: false,
    }));
  return { latitude: fix.coords.latitude, longitude: fix.coords.longitude };
};

export const position: PositionService = {
  promptCoversApp: true,
  checkPermission: async () => (await Location.getForegroundPermissionsAsync()).granted,
  requestPermission: async () => {
    const { granted, canAskAgain } = await Location.requestForegroundPermissionsAsync();
    // A refusal counts as final only when the system will not show its prompt again.
    return granted ? 'granted' : canAskAgain ? 'denied' : 'never_ask_again';
  },
  getPosition: (timeLimit = POSITION_TIMEOUT_MS) => withTimeout(findPosition(), timeLimit),
  // Missing parts of an address become empty strings, so callers never get null.
  reverseGeocode: async (coordinates) =>
    (await Location.reverseGeocodeAsync(coordinates)).map((address) => ({
      countryCode: address.isoCountryCode ?? '',
      locality: address.city ?? '',
      adminArea: address.region ?? '',
    })),
};
