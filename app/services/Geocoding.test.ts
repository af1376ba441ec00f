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

it('asks again after a refusal, and opens the settings when it may not ask', async () => {
  const permissions = new _Geocoding();
  device.requestPermission.mockResolvedValueOnce('denied').mockResolvedValueOnce('never_ask_again');
  expect(await permissions.requestLocationPermissions(true)).toBe(false);
  expect(await permissions.requestLocationPermissions()).toBe(false);
  expect(openSettings).not.toHaveBeenCalled();
  expect(await permissions.requestLocationPermissions()).toBe(false);
  expect(openSettings).toHaveBeenCalledTimes(1);
});

it('finds the first address of a place, once it may', async () => {
  device.requestPermission.mockResolvedValue('denied');
  device.checkPermission.mockResolvedValue(true);
  const geocoding = new Geocoding();
  await expect(geocoding.requestUserLocality()).rejects.toThrow('Needs permissions');

  expect(await geocoding.checkLocationPermissions()).toBe(true);
  const address = { countryCode: 'MX', locality: 'CDMX', adminArea: 'CDMX' };
  device.reverseGeocode.mockResolvedValueOnce([address, address]).mockResolvedValue([]);
  expect(await geocoding.requestUserLocality()).toBe(address);

  // The web knows it where the device does not, and is told no more than the town.
  const answer = (list: object[]) => Promise.resolve(Response.json(list));
  const fetch = jest
    .fn()
    .mockReturnValueOnce(answer([address]))
    .mockReturnValueOnce(answer([]));
  global.fetch = fetch;
  expect(await geocoding.requestUserLocality()).toEqual(address);
  expect(fetch.mock.lastCall![0]).toContain('lat=19.43&lng=-99.07&');
  await expect(geocoding.requestUserLocality()).rejects.toThrow('No address found');
});
