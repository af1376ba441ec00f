import { AppConfig, URLNames, VariableNames } from '#/config/appConfig';
import { openSettings } from '#/platform/open-url';
import {
  type PermissionResult,
  type Position,
  type PostalAddress,
  position,
} from '#/platform/position';
import { withTimeout } from '#/platform/withTimeout';

const TIMEOUT_MS = 5000;

/**
 * For browsers, and for phones that cannot look up addresses. The coordinates are rounded, because
 * the app only needs the city.
 */
const fetchPostalAddresses = async ({
  latitude,
  longitude,
}: Position): Promise<PostalAddress[]> => {
  const query = new URLSearchParams({
    lat: latitude.toFixed(2),
    lng: longitude.toFixed(2),
    key: AppConfig.getVariable(VariableNames.GEOCODING_KEY),
  });
  const url = `${AppConfig.getURL(URLNames.GEOCODING_URL)}/addresses?${query}`;
  const response = await withTimeout(fetch(url), TIMEOUT_MS);
  if (!response.ok) throw new Error(`The address look-up answers ${response.status}`);
  return (await response.json()) as PostalAddress[];
};

export class _Geocoding {
  needsUserAction = true;
  granted: PermissionResult | undefined;

  async checkLocationPermissions(): Promise<boolean> {
    const isGranted = await position.checkPermission();
    if (isGranted) this._handleGranted('granted');
    return isGranted;
  }

  /**
   * Asks the user for the permission. If the system does not show its dialog any more, opens the
   * app's system settings instead.
   */
  async requestLocationPermissions(force = false): Promise<boolean> {
    if (!force && this.needsUserAction && this.granted !== 'denied') {
      this.openSettings();
      return false;
    }
    try {
      this._handleGranted(await position.requestPermission());
    } catch {
      this.needsUserAction = true;
    }
    return !this.needsUserAction;
  }

  _handleGranted(result: PermissionResult): void {
    this.granted = result;
    this.needsUserAction = result !== 'granted';
  }

  openSettings(): void {
    void openSettings();
  }
}

/** Finds the postal address of the device. The constructor asks for the permission. */
export class Geocoding {
  private readonly permissions = new _Geocoding();

  constructor() {
    void this.permissions.requestLocationPermissions(true);
  }

  get needsUserAction(): boolean {
    return this.permissions.needsUserAction;
  }

  checkLocationPermissions(): Promise<boolean> {
    return this.permissions.checkLocationPermissions();
  }

  requestLocationPermissions(): Promise<boolean> {
    return this.permissions.requestLocationPermissions();
  }

  async requestUserLocality(): Promise<PostalAddress> {
    if (this.needsUserAction) throw new Error('Needs permissions');
    const coordinates = await position.getPosition();
    const localAddresses = await position.reverseGeocode(coordinates).catch(() => []);
    const address = this._prepareAddress(
      localAddresses.length > 0 ? localAddresses : await fetchPostalAddresses(coordinates),
    );
    if (!address) throw new Error('No address found');
    return address;
  }

  _prepareAddress(addresses: PostalAddress | PostalAddress[]): PostalAddress | undefined {
    return Array.isArray(addresses) ? addresses[0] : addresses;
  }
}
