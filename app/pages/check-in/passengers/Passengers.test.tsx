import { act, fireEvent, screen } from '@testing-library/react-native';

import { openHost } from '#/flows/hostForTest';
import { showDialog } from '#/platform/dialog';
import { Navigation } from '#/platform/navigation';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsForTest'));
jest.mock('#/platform/dialog', () => ({ showDialog: jest.fn() }));

const PASSENGERS = 'MY_TRIPS_CHECK_IN_PASSENGER_DETAILS';

let host: Awaited<ReturnType<typeof openHost>>;

beforeAll(async () => {
  host = await openHost(PASSENGERS);
});
beforeEach(() => host.reset());
afterAll(() => host.airline.close());

const close = () =>
  act(async () =>
    Navigation.pressButton({ buttonId: 'crossWithAlert', componentId: host.topId() }),
  );

test('whoever closes is asked only where somebody is about to check in', async () => {
  const { startFlow } = await import('#/pages/developer/page-list/startFlow');
  await act(() => host.store.dispatch(startFlow('CHECKIN', host.caller())));
  await host.reach('MY_TRIPS_UPGRADE');
  await host.goOn();
  await host.reach(PASSENGERS);
  const people = await screen.findAllByRole('checkbox', { name: / Rivera$/ });
  await close();
  expect(showDialog).toHaveBeenCalledTimes(1);
  for (const person of people) await act(async () => void fireEvent.press(person));
  await close();
  expect(showDialog).toHaveBeenCalledTimes(1);
  await host.reach('HOME');
});
