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

/** What a browser, and a phone without an address look-up of its own, cannot tell. A city is all that anybody needs. */
const fetchPostalAddresses = async ({
  latitude,
  longitude,
}: Position): Promise<PostalAddress[]> => {
  const query = new URLSearchParams({
    lat: latitude.toFixed(2),
    lng: longitude.toFixed(2),
    key: AppConfig.getVariable(VariableNames.GEOCODING_KEY),
  });
  const address = `${AppConfig.getURL(URLNames.GEOCODING_URL)}/addresses?${query}`;
  const answer = await withTimeout(fetch(address), TIMEOUT_MS);
  if (!answer.ok) throw new Error(`The address look-up answers ${answer.status}`);
  return (await answer.json()) as PostalAddress[];
};

/** The permission for the device's position, and what its owner must still do for it. */
export class _Geocoding {
  needsUserAction = true;
  granted: PermissionResult | undefined;

  async checkLocationPermissions(): Promise<boolean> {
    const isGranted = await position.checkPermission();
    if (isGranted) this._handleGranted('granted');
    return isGranted;
  }

  /** Asks the person; one who can no longer be asked is led to the app's system settings. */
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

/** Finds the postal address of the device. Creating one asks for the permission at once. */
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
    const place = await position.getPosition();
    const known = await position.reverseGeocode(place).catch(() => []);
    const address = this._prepareAddress(
      known.length > 0 ? known : await fetchPostalAddresses(place),
    );
    if (!address) throw new Error('No address found');
    return address;
  }

  _prepareAddress(found: PostalAddress | PostalAddress[]): PostalAddress | undefined {
    return Array.isArray(found) ? found[0] : found;
  }
}
