import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';

import TranslateManager from '#/config/TranslateManager';
import { FlightStatusCollectionUIModel } from '#/models/trips/FlightStatusCollectionUIModel';
import { segmentRecord } from '#/models/trips/fixtures';
import type { SegmentStatusRecord } from '#/models/trips/SegmentStatusUIModel';
import { createAirportsMap } from '#/reducers/airportsMap';
import { rootReducer } from '#/reducers/rootReducer';
import { retrieveTripCentralFlightsFail } from '#/store/api/flightStatusActions';

import { FlightStatusResults } from './FlightStatusResults';
import FlightStatusResultItem, { type ResultItemProps } from './FlightStatusResultItem';

const handleNotify = jest.fn();

const show = (
  segments: SegmentStatusRecord[],
  { notifications = false, ...props }: Partial<ResultItemProps> & { notifications?: boolean } = {},
) => {
  const [flight] = new FlightStatusCollectionUIModel({
    segments: [{ segments: segments.map((status) => ({ segment: segmentRecord(), ...status })) }],
  }).segmentCollection;
  render(
    <Provider store={legacy_createStore(rootReducer)}>
      <FlightStatusResultItem
        airportsMapModel={createAirportsMap([
          { code: 'MEX', city: 'Mexico City' },
          { code: 'GDL', city: 'Guadalajara' },
        ])}
        flightStatusItem={{ ...flight!, notifications }}
        handleNotify={handleNotify}
        isConnected
        isSavedList={false}
        isUpdating={false}
        language="en"
        loadingFailed={false}
        storefront="us"
        {...props}
      />
    </Provider>,
  );
};

beforeAll(() =>
  TranslateManager.getInstance().setStore({
    getState: () => ({
      language: {
        language: 'en',
        bundles: {
          NATIVE: {
            A11Y_FLIGHT_ARRIVES: 'Arrives in {city} at {time}',
            A11Y_FLIGHT_LEAVES: 'Leaves {city} at {time}',
            FLIGHT_STATUS_LAST_KNOWN: 'Last known: {status}, {time}',
            FLIGHT_STATUS_TERMINAL: 'T{terminal}',
            FLIGHT_STATUS_GATE: 'G{gate}',
          },
        },
      },
    }),
  }),
);

test('a delayed flight tells its new times, and what nobody knows yet is a dash', () => {
  show([
    {
      status: 'DELAYED',
      boardingTerminal: 'TBD',
      arrivalTerminal: '2',
      arrivalGate: '14',
      estimatedDepartureTime: '2026-12-24T21:05:00',
      estimatedArrivalTime: '2026-12-25T00:35:00',
    },
  ]);
  const texts = ['Dec 24', '8:30 am', '9:05 pm', '12:35 am', 'T-', 'G-', 'T2', 'G14'];
  expect(texts.filter((text) => !screen.queryByText(text, { exact: false }))).toEqual([]);
  screen.getByText('NATIVE_FLIGHT_STATUS_DELAYED');
  // Read aloud, the flight is one sentence with its new times, and its switch says whose it is.
  screen.getByLabelText(
    /^QV 123, .*DELAYED, Dec 24. Leaves Mexico City at 9:05 pm. .*Guadalajara at 12:35 am, T2, G14.$/,
  );
  expect(screen.getByRole('switch')).toHaveAccessibleName(/QV 123/);
});

test('the flights of a connection are counted, and each names who flies it', () => {
  const partner = segmentRecord({
    segmentCode: 'GDL_CUN',
    operatingCarrier: 'DL',
    arrivalDateTime: '2026-12-26T01:00:00',
  });
  show([{ status: 'ARRIVED' }, { status: 'ON_TIME', segment: partner }]);
  screen.getByText('1/2');
  screen.getByText('2/2');
  screen.getByText('NATIVE_DAYS_LATER_OTHER');
  expect(screen.getAllByText('NATIVE_FLIGHT_STATUS_OPERATED_BY_CARRIER')).toHaveLength(1);
});

test('a flight that has arrived can be left but not followed', () => {
  show([{ status: 'ARRIVED' }]);
  expect(screen.queryByRole('switch')).toBeNull();
  screen.unmount();

  show([{ status: 'ARRIVED' }], { notifications: true, isConnected: false });
  screen.getByText('NATIVE_FLIGHT_STATUS_UNAVAILABLE');
  fireEvent(screen.getByRole('switch'), 'valueChange', false);
  expect(handleNotify).toHaveBeenCalledWith(
    expect.objectContaining({ notifications: true }),
    false,
  );
});

test('followed flights tell how they stood last, and are not shown as current, when their refresh has failed', () => {
  const store = legacy_createStore(rootReducer);
  const result = new FlightStatusCollectionUIModel({
    segments: [{ segments: [{ segment: segmentRecord(), status: 'ON_TIME' }] }],
  });
  const type = 'RETRIEVE_FLIGHT_STATUS_AND_SAVE_IT_SUCCESS';
  const askedAt = new Date().setHours(14, 32);
  store.dispatch({ type, tripCentralId: 'one', result, askedAt });
  render(
    <Provider store={store}>
      <FlightStatusResults
        flights={store.getState().flightStatus.savedFlightStatusCollection}
        following={{ handleNotify, leaving: undefined, failure: false }}
        header={<></>}
        language="en"
        storefront="us"
      />
    </Provider>,
  );
  screen.getByText('NATIVE_FLIGHT_STATUS_ON_TIME');
  act(() => void store.dispatch(retrieveTripCentralFlightsFail(false, new Error('500'))));
  screen.getByText('NATIVE_FLIGHT_STATUS_UNAVAILABLE');
  expect(screen.getByText('Last known: NATIVE_FLIGHT_STATUS_ON_TIME, 2:32 pm')).toBeOnTheScreen();
});
