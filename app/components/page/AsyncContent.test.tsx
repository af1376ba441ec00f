/*
 * Tests `useLoad` and `AsyncContent` together, with responses that the test releases by hand. This
 * fixes the order in which requests and answers overlap, so late answers, retries and reconnection
 * can be checked without timers.
 */
import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';

import { onConnectionChange } from '#/platform/network';
import { getIncidentFromAPI } from '#/services/incidents';
import { Failure } from '#/store/asyncActions';

import { createTestStore } from './pageTestUtils';
import { AsyncContent } from './AsyncContent';
import { useLoad } from './useLoad';

// The connection always counts as present. The mocked `onConnectionChange` records its listener,
// so the test can report a new connection itself.
jest.mock('#/platform/network', () => ({ isConnected: () => true, onConnectionChange: jest.fn() }));

/**
 * One resolver for each request, in the order sent, so an index names a request: 0 for MEX, 1 for
 * CUN, 2 for the retry and 3 for the reconnection.
 */
const pendingLoads: ((result: string | Failure) => void)[] = [];

const Page = ({ city }: { city: string }) => {
  const load = useLoad(
    city,
    () => new Promise<string | Failure>((resolve) => pendingLoads.push(resolve)),
  );
  return <AsyncContent load={load}>{(weather) => <Text>{weather}</Text>}</AsyncContent>;
};

test('a page shows only the latest response, and loads again after a press on retry or a new connection', async () => {
  const store = createTestStore();
  const wrapper = ({ children }: { children: React.ReactNode }) => (
    <Provider store={store}>{children}</Provider>
  );
  render(<Page city="MEX" />, { wrapper });
  // The new key starts a second request while the first is still open.
  screen.rerender(<Page city="CUN" />);
  await act(async () => pendingLoads[0]!('rain'));
  expect(screen.queryByText('rain')).toBeNull();

  await act(async () => pendingLoads[1]!(new Failure(getIncidentFromAPI({ code: 500 }))));
  fireEvent.press(screen.getByRole('button'));
  await act(async () => pendingLoads[2]!(new Failure(getIncidentFromAPI({ code: 500 }))));
  // Takes the listener registered last and tells it that the connection is back. This must send
  // the fourth request, or `pendingLoads[3]` does not exist.
  await act(async () => jest.mocked(onConnectionChange).mock.lastCall![0](true));
  await act(async () => pendingLoads[3]!('sun'));
  expect(screen.getByText('sun')).toBeTruthy();
});

test('reload sends no request once the page is closed', async () => {
  const fetchWeather = jest.fn(async () => 'sun');
  const store = createTestStore();
  const { result, unmount } = renderHook(() => useLoad('MEX', fetchWeather), {
    wrapper: ({ children }: { children: React.ReactNode }) => (
      <Provider store={store}>{children}</Provider>
    ),
  });
  await waitFor(() => expect(result.current.data).toBe('sun'));
  unmount();
  // `result.current` still holds the last `reload` after unmounting, as a late callback would.
  await result.current.reload();
  expect(fetchWeather).toHaveBeenCalledTimes(1);
});
