/*
 * Checks that a subscription survives refreshes that overlap or follow it. The test holds back the
 * answer to a refresh, subscribes in the meantime, then releases the old answer and looks at the
 * flight in the store.
 */
import { createTestStore } from '#/components/page/pageTestUtils';
import { BaseModel } from '#/models/base/BaseModel';
import { FlightStatusCollectionUIModel } from '#/models/trips/FlightStatusCollectionUIModel';
import { segmentRecord } from '#/models/trips/fixtures';
import { device } from '#/platform/device';
import { externalServices } from '#/platform/external-services';
import { ApiService } from '#/services/ApiService';
import { retrieveFlightStatus } from '#/store/api/flightActions';

import { setFlightSubscription } from '../shared/list/setFlightSubscription';
import { refreshResults } from './refreshResults';

test('a subscription made during a refresh stays, even if the subscribed flights cannot be loaded', async () => {
  jest.replaceProperty(device, 'isEmulator', false);
  jest.spyOn(externalServices.marketing, 'getSystemToken').mockResolvedValue('phone');
  jest.spyOn(ApiService, 'addTripCentralFlight').mockResolvedValue(new BaseModel({}));
  // This failure means the subscription cannot be confirmed from the list of subscribed flights.
  jest.spyOn(ApiService, 'retrieveTripCentralFlights').mockRejectedValue({ code: 500 });
  const result = new FlightStatusCollectionUIModel({
    segments: [{ segments: [{ segment: segmentRecord() }] }],
  });
  const getFlightStatus = jest.spyOn(ApiService, 'getFlightStatus').mockResolvedValue(result);
  const { dispatch, getState } = createTestStore();
  const search = { flightNumber: '123', date: '2026-12-24' };
  // refreshResults returns early without a lastSearch, so a complete search has to come first.
  await dispatch(retrieveFlightStatus('mx', search.date, search));
  // Reads the store afresh on each call, because a refresh can replace the flight object.
  const getFlight = () => getState().flightStatus.flightStatusCollection.segmentCollection[0]!;

  let respond = (_result: typeof result) => {};
  // Only the next request hangs; later ones resolve with result again. The promise runs its
  // callback at once, so respond is set before the refresh starts.
  getFlightStatus.mockReturnValueOnce(new Promise((resolve) => (respond = resolve)));
  const refreshed = dispatch(refreshResults());
  // The refresh has already sent its request and waits, so this subscription falls in the middle
  // of it.
  const subscribed = dispatch(setFlightSubscription(getFlight(), true));
  respond(result);
  await refreshed;
  expect(getFlight().notifications).toBe(true);
  expect(await subscribed).toBe(true);
  // This second refresh starts after the subscription has finished and must keep it as well.
  await dispatch(refreshResults());
  expect(getFlight().notifications).toBe(true);
});
