import { act, fireEvent, screen } from '@testing-library/react-native';

import { createTestStore, renderPage } from '#/components/page/pageTestUtils';
import { FlightStatusCollectionUIModel } from '#/models/trips/FlightStatusCollectionUIModel';
import { segmentRecord } from '#/models/trips/fixtures';
import type { SegmentStatusRecord } from '#/models/trips/SegmentStatusUIModel';
import { createAirportsMap } from '#/reducers/airportsMap';
import translations from '#/static/texts/en';
import { retrieveTripCentralFlightsFail } from '#/store/trips/flightStatusActions';

import { FlightStatusResults } from './FlightStatusResults';
import FlightStatusResultItem, { type ResultItemProps } from './FlightStatusResultItem';

const handleNotify = jest.fn();

const renderFlight = (
  segments: SegmentStatusRecord[],
  { notifications = false, ...props }: Partial<ResultItemProps> & { notifications?: boolean } = {},
) => {
  const [flight] = new FlightStatusCollectionUIModel({
    segments: [{ segments: segments.map((status) => ({ segment: segmentRecord(), ...status })) }],
  }).segmentCollection;
  return renderPage(FlightStatusResultItem, {
    airportsMapModel: createAirportsMap([
      { code: 'MEX', city: 'Mexico City' },
      { code: 'GDL', city: 'Guadalajara' },
    ]),
    flightStatusItem: { ...flight!, notifications },
    handleNotify,
    isConnected: true,
    isSavedList: false,
    isUpdating: false,
    loadingFailed: false,
    ...props,
  });
};

test('shows the new times of a delayed flight, and a dash for an unknown terminal or gate', async () => {
  await renderFlight([
    {
      status: 'DELAYED',
      boardingTerminal: 'TBD',
      arrivalTerminal: '2',
      arrivalGate: '14',
      estimatedDepartureTime: '2026-12-24T21:05:00',
      estimatedArrivalTime: '2026-12-25T00:35:00',
    },
  ]);
  const texts = [
    '24 Dec',
    '08:30',
    '21:05',
    '00:35',
    'Terminal -',
    'Gate -',
    'Terminal 2',
    'Gate 14',
  ];
  expect(texts.filter((text) => !screen.queryByText(text, { exact: false }))).toEqual([]);
  screen.getByText(translations.NATIVE_FLIGHT_STATUS_DELAYED);
  screen.getByLabelText(
    /^QV 123, Delayed, 24 Dec. Leaves Mexico City at 21:05. .*Guadalajara at .*00:35, Terminal 2, Gate 14.$/,
  );
  expect(screen.getByRole('switch')).toHaveAccessibleName(/QV 123/);
});

test('numbers the flights of a connection, and names the airline that operates a partner flight', async () => {
  const partner = segmentRecord({
    segmentCode: 'GDL_CUN',
    operatingCarrier: 'DL',
    arrivalDateTime: '2026-12-26T01:00:00',
  });
  await renderFlight([{ status: 'ARRIVED' }, { status: 'ON_TIME', segment: partner }]);
  screen.getByText('1/2');
  screen.getByText('2/2');
  screen.getByText('+2 days');
  expect(screen.getAllByText(/^Operated by /)).toHaveLength(1);
});

test('the user can unsubscribe from a flight that has arrived, but not subscribe to it', async () => {
  await renderFlight([{ status: 'ARRIVED' }]);
  expect(screen.queryByRole('switch')).toBeNull();
  screen.unmount();

  await renderFlight([{ status: 'ARRIVED' }], { notifications: true, isConnected: false });
  screen.getByText(translations.NATIVE_FLIGHT_STATUS_UNAVAILABLE);
  fireEvent(screen.getByRole('switch'), 'valueChange', false);
  expect(handleNotify).toHaveBeenCalledWith(
    expect.objectContaining({ notifications: true }),
    false,
  );
});

test('subscribed flights show their last known status if the refresh has failed', async () => {
  const result = new FlightStatusCollectionUIModel({
    segments: [{ segments: [{ segment: segmentRecord(), status: 'ON_TIME' }] }],
  });
  const type = 'RETRIEVE_FLIGHT_STATUS_AND_SAVE_IT_SUCCESS';
  const askedAt = new Date().setHours(14, 32);
  const { dispatch, getState } = createTestStore();
  dispatch({ type, tripCentralId: 'one', result, askedAt });
  const { store } = await renderPage(
    FlightStatusResults,
    {
      flights: getState().flightStatus.savedFlightStatusCollection,
      subscriptions: { handleNotify, removedFlightKey: undefined, failure: false },
      header: <></>,
    },
    getState(),
  );
  screen.getByText(translations.NATIVE_FLIGHT_STATUS_ON_TIME);
  act(() => void store.dispatch(retrieveTripCentralFlightsFail(false, new Error('500'))));
  screen.getByText(translations.NATIVE_FLIGHT_STATUS_UNAVAILABLE);
  expect(screen.getByText('Last known: On time, 14:32')).toBeOnTheScreen();
});
