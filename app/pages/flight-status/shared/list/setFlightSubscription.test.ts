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
    isFollowed: () => getStatus().flightStatusCollection.segmentCollection[0]!.notifications,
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

test('each flight of a connection is followed, and left, by itself', async () => {
  const { dispatch, isFollowed } = startStore();
  add.mockResolvedValue(new BaseModel({}));
  remove.mockResolvedValue(new BaseModel({}));
  expect(await dispatch(setFlightSubscription(connection!, true))).toBe(true);
  expect(isFollowed()).toBe(true);
  expect(add.mock.calls.map(([, flight]) => flight.number)).toEqual(['123', '200']);

  expect(await dispatch(setFlightSubscription(connection!, false))).toBe(true);
  expect(remove).toHaveBeenCalledTimes(2);
  const [, deviceToken, flight, owner] = remove.mock.calls[0]!;
  expect(deviceToken).toBe('phone');
  expect(Object.keys(flight)).toEqual(['number', 'departureDate', 'arrivalDate']);
  expect(owner).not.toHaveProperty('status');
});

test('one flight that cannot be followed undoes the switch', async () => {
  const { dispatch, isFollowed } = startStore();
  add.mockResolvedValueOnce(new BaseModel({})).mockRejectedValueOnce({ code: 500 });
  expect(await dispatch(setFlightSubscription(connection!, true))).toBe(false);
  expect(isFollowed()).toBe(false);
});

test('without a push token nothing is sent and every switch works again', async () => {
  const { dispatch, getStatus, isFollowed } = startStore();
  token.mockResolvedValue('');
  expect(await dispatch(setFlightSubscription(connection!, true))).toBe(false);
  expect(add).not.toHaveBeenCalled();
  expect(isFollowed()).toBe(false);
  expect(getStatus().updatingTripCentralFlightStatus).toBe(false);
});

test('a followed flight leaves the list only when the airline can be told', async () => {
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
