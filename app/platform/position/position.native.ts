import * as Location from 'expo-location';

import { POSITION_TIME_LIMIT, type PositionService } from './PositionService';
import { withTimeLimit } from '#/platform/time-limit';

const OLDEST_FIX = 5000;

const findPosition = async () => {
  const fix =
    (await Location.getLastKnownPositionAsync({ maxAge: OLDEST_FIX })) ??
    (await Location.getCurrentPositionAsync({
      accuracy: Location.Accuracy.Balanced,
      // Android would ask each time to switch its positions on.
      mayShowUserSettingsDialog: false,
    }));
  return { latitude: fix.coords.latitude, longitude: fix.coords.longitude };
};

export const position: PositionService = {
  asksOverApp: true,
  checkPermission: async () => (await Location.getForegroundPermissionsAsync()).granted,
  requestPermission: async () => {
    const { granted, canAskAgain } = await Location.requestForegroundPermissionsAsync();
    return granted ? 'granted' : canAskAgain ? 'denied' : 'never_ask_again';
  },
  getPosition: (timeLimit = POSITION_TIME_LIMIT) => withTimeLimit(findPosition(), timeLimit),
  reverseGeocode: async (place) =>
    (await Location.reverseGeocodeAsync(place)).map((address) => ({
      countryCode: address.isoCountryCode ?? '',
      locality: address.city ?? '',
      adminArea: address.region ?? '',
    })),
};
