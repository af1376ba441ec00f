import { createTestStore } from '#/components/page/pageTestUtils';
import { BaseModel } from '#/models/base/BaseModel';
import { FlightStatusCollectionUIModel } from '#/models/trips/FlightStatusCollectionUIModel';
import { segmentRecord } from '#/models/trips/fixtures';
import { device } from '#/platform/device';
import { externalServices } from '#/platform/external-services';
import type { SavedFlightStatus } from '#/reducers/flightStatus';
import { makeState } from '#/reducers/stateFixtures';
import { ApiService } from '#/services/ApiService';

import { setFlightSubscription } from './setFlightSubscription';

const result = new FlightStatusCollectionUIModel({
  segments: [
    {
      segments: [
        { segment: segmentRecord() },
        { segment: segmentRecord({ segmentCode: 'GDL_TIJ', operatingFlightCode: '200' }) },
      ],
    },
  ],
});
const [connection] = result.segmentCollection;

const startStore = () => {
  const store = createTestStore();
  store.dispatch({ type: 'RETRIEVE_FLIGHT_STATUS_SUCCESS', result });
  const getStatus = () => store.getState().flightStatus;
  return {
    dispatch: store.dispatch,
    getStatus,
    isSubscribed: () => getStatus().flightStatusCollection.segmentCollection[0]!.notifications,
  };
};

beforeAll(() => jest.replaceProperty(device, 'isEmulator', false));

const add = jest.spyOn(ApiService, 'addTripCentralFlight');
const remove = jest.spyOn(ApiService, 'removeTripCentralByFlightData');
const token = jest.spyOn(externalServices.marketing, 'getSystemToken');

beforeEach(() => {
  jest.clearAllMocks();
  token.mockResolvedValue('phone');
  jest.spyOn(ApiService, 'retrieveTripCentralFlights').mockResolvedValue(new BaseModel([]));
});

test('subscribes to each flight of a connection separately, and unsubscribes from each', async () => {
  const { dispatch, isSubscribed } = startStore();
  add.mockResolvedValue(new BaseModel({}));
  remove.mockResolvedValue(new BaseModel({}));
  expect(await dispatch(setFlightSubscription(connection!, true))).toBe(true);
  expect(isSubscribed()).toBe(true);
  expect(add.mock.calls.map(([, flight]) => flight.number)).toEqual(['123', '200']);

  expect(await dispatch(setFlightSubscription(connection!, false))).toBe(true);
  expect(remove).toHaveBeenCalledTimes(2);
  const [, deviceToken, flight, owner] = remove.mock.calls[0]!;
  expect(deviceToken).toBe('phone');
  expect(Object.keys(flight)).toEqual(['number', 'departureDate', 'arrivalDate']);
  expect(owner).not.toHaveProperty('status');
});

test('undoes the switch if the subscription to one of the flights fails', async () => {
  const { dispatch, isSubscribed } = startStore();
  add.mockResolvedValueOnce(new BaseModel({})).mockRejectedValueOnce({ code: 500 });
  expect(await dispatch(setFlightSubscription(connection!, true))).toBe(false);
  expect(isSubscribed()).toBe(false);
});

test('without a push token, sends no request and enables all switches again', async () => {
  const { dispatch, getStatus, isSubscribed } = startStore();
  token.mockResolvedValue('');
  expect(await dispatch(setFlightSubscription(connection!, true))).toBe(false);
  expect(add).not.toHaveBeenCalled();
  expect(isSubscribed()).toBe(false);
  expect(getStatus().updatingTripCentralFlightStatus).toBe(false);
});

test('removes a flight from the list only if the device has a push token', async () => {
  const saved = { ...connection!, tripCentralId: '1' } as SavedFlightStatus;
  const { flightStatus } = makeState();
  const store = createTestStore(
    makeState({ flightStatus: { ...flightStatus, savedFlightStatusCollection: [saved] } }),
  );
  const countAfter = async (deviceToken: string) => {
    token.mockResolvedValue(deviceToken);
    await store.dispatch(setFlightSubscription(saved, false));
    return store.getState().flightStatus.savedFlightStatusCollection.length;
  };
  remove.mockResolvedValue(new BaseModel({}));
  expect([await countAfter(''), await countAfter('phone')]).toEqual([1, 0]);
});
