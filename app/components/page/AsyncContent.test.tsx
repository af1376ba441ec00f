import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';

import { onConnectionChange } from '#/platform/network';
import { getIncidentFromAPI } from '#/services/incidents';
import { Failure } from '#/store/asyncActions';

import { createTestStore } from './pageTestUtils';
import { AsyncContent } from './AsyncContent';
import { useLoad } from './useLoad';

jest.mock('#/platform/network', () => ({ isConnected: () => true, onConnectionChange: jest.fn() }));

const answers: ((answer: string | Failure) => void)[] = [];

const Page = ({ city }: { city: string }) => {
  const load = useLoad(city, () => new Promise<string | Failure>((done) => answers.push(done)));
  return <AsyncContent load={load}>{(weather) => <Text>{weather}</Text>}</AsyncContent>;
};

test('a page shows the answer to what it asked last, and offers another try after a failure, as a new connection does', async () => {
  const store = createTestStore();
  const wrapper = ({ children }: { children: React.ReactNode }) => (
    <Provider store={store}>{children}</Provider>
  );
  render(<Page city="MEX" />, { wrapper });
  screen.rerender(<Page city="CUN" />);
  await act(async () => answers[0]!('rain'));
  expect(screen.queryByText('rain')).toBeNull();

  await act(async () => answers[1]!(new Failure(getIncidentFromAPI({ code: 500 }))));
  fireEvent.press(screen.getByRole('button'));
  await act(async () => answers[2]!(new Failure(getIncidentFromAPI({ code: 500 }))));
  await act(async () => jest.mocked(onConnectionChange).mock.lastCall![0](true));
  await act(async () => answers[3]!('sun'));
  expect(screen.getByText('sun')).toBeTruthy();
});

test('what a press leads to once its page has gone loads nothing', async () => {
  const ask = jest.fn(async () => 'sun');
  const store = createTestStore();
  const { result, unmount } = renderHook(() => useLoad('MEX', ask), {
    wrapper: ({ children }: { children: React.ReactNode }) => (
      <Provider store={store}>{children}</Provider>
    ),
  });
  await waitFor(() => expect(result.current.data).toBe('sun'));
  unmount();
  await result.current.reload();
  expect(ask).toHaveBeenCalledTimes(1);
});
