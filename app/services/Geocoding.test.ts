import { openSettings } from '#/platform/open-url';
import { position } from '#/platform/position';

import { Geocoding, _Geocoding } from './Geocoding';

jest.mock('#/platform/open-url', () => ({ openSettings: jest.fn() }));
jest.mock('#/platform/position', () => ({
  position: {
    checkPermission: jest.fn(),
    requestPermission: jest.fn(),
    getPosition: jest.fn(async () => ({ latitude: 19.43261, longitude: -99.07124 })),
    reverseGeocode: jest.fn(),
  },
}));
const device = jest.mocked(position);

it('asks again after the user has declined, and opens the settings once the system does not ask any more', async () => {
  const permissions = new _Geocoding();
  device.requestPermission.mockResolvedValueOnce('denied').mockResolvedValueOnce('never_ask_again');
  expect(await permissions.requestLocationPermissions(true)).toBe(false);
  expect(await permissions.requestLocationPermissions()).toBe(false);
  expect(openSettings).not.toHaveBeenCalled();
  expect(await permissions.requestLocationPermissions()).toBe(false);
  expect(openSettings).toHaveBeenCalledTimes(1);
});

it('returns the first address of the position, once the user has given permission', async () => {
  device.requestPermission.mockResolvedValue('denied');
  device.checkPermission.mockResolvedValue(true);
  const geocoding = new Geocoding();
  await expect(geocoding.requestUserLocality()).rejects.toThrow('Needs permissions');

  expect(await geocoding.checkLocationPermissions()).toBe(true);
  const address = { countryCode: 'MX', locality: 'CDMX', adminArea: 'CDMX' };
  device.reverseGeocode.mockResolvedValueOnce([address, address]).mockResolvedValue([]);
  expect(await geocoding.requestUserLocality()).toBe(address);

  // The web service knows the address if the device does not. It only gets rounded coordinates.
  const respond = (list: object[]) => Promise.resolve(Response.json(list));
  const fetch = jest
    .fn()
    .mockReturnValueOnce(respond([address]))
    .mockReturnValueOnce(respond([]));
  global.fetch = fetch;
  expect(await geocoding.requestUserLocality()).toEqual(address);
  expect(fetch.mock.lastCall![0]).toContain('lat=19.43&lng=-99.07&');
  await expect(geocoding.requestUserLocality()).rejects.toThrow('No address found');
});
