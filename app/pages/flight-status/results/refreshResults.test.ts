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

test('a flight that is followed while it is read anew stays followed, though the list of those cannot be read', async () => {
  jest.replaceProperty(device, 'isEmulator', false);
  jest.spyOn(externalServices.marketing, 'getSystemToken').mockResolvedValue('phone');
  jest.spyOn(ApiService, 'addTripCentralFlight').mockResolvedValue(new BaseModel({}));
  jest.spyOn(ApiService, 'retrieveTripCentralFlights').mockRejectedValue({ code: 500 });
  const result = new FlightStatusCollectionUIModel({
    segments: [{ segments: [{ segment: segmentRecord() }] }],
  });
  const read = jest.spyOn(ApiService, 'getFlightStatus').mockResolvedValue(result);
  const { dispatch, getState } = createTestStore();
  const search = { flightNumber: '123', date: '2026-12-24' };
  await dispatch(retrieveFlightStatus('mx', search.date, search));
  const getFlight = () => getState().flightStatus.flightStatusCollection.segmentCollection[0]!;

  let answer = (_result: typeof result) => {};
  read.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const refreshed = dispatch(refreshResults());
  const followed = dispatch(setFlightSubscription(getFlight(), true));
  answer(result);
  await refreshed;
  expect(getFlight().notifications).toBe(true);
  expect(await followed).toBe(true);
  await dispatch(refreshResults());
  expect(getFlight().notifications).toBe(true);
});
