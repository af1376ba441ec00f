import { act, fireEvent, screen } from '@testing-library/react-native';

import { createTestApp } from '#/flows/flowTestUtils';
import type { StartableFlow } from '#/pages/developer/page-list/startFlow';

const MATERIALS = 'MY_TRIPS_CHECK_IN_HAZARDOUS_MATERIALS';

let host: Awaited<ReturnType<typeof createTestApp>>;

beforeAll(async () => {
  host = await createTestApp(MATERIALS);
});
beforeEach(() => host.reset());
afterAll(() => host.airline.close());

const openMaterials = async (flow: StartableFlow, ...pages: string[]) => {
  const { startFlow } = await import('#/pages/developer/page-list/startFlow');
  await act(() => host.store.dispatch(startFlow(flow, host.getCallingScreen())));
  for (const page of pages) {
    await host.waitForScreen(page);
    await host.pressContinue();
  }
  await host.waitForScreen(MATERIALS);
};

const press = (text: string) => act(async () => void fireEvent.press(screen.getByText(text)));

test('Accept opens the passengers, and Cancel leaves the check-in', async () => {
  await openMaterials('CHECKIN', 'MY_TRIPS_UPGRADE', 'MY_TRIPS_CHECK_IN_PASSENGER_DETAILS');
  expect(screen.getByText(/^Flammables/)).toBeOnTheScreen();
  await press('Accept');
  await host.waitForScreen('MY_TRIPS_CHECK_IN_PASSENGER_INFO');
  await host.goBack();
  await press('Cancel');
  await host.waitForScreen('HOME');
});

test('a standby traveler reads about the waiting list, with a link to the dangerous goods', async () => {
  await openMaterials(
    'WAITING_LIST',
    'MY_TRIPS_WAITING_LIST_INTERSTITIAL',
    'MY_TRIPS_CHECK_IN_PASSENGER_DETAILS',
  );
  expect(screen.getByText(/Be at the gate by/)).toBeOnTheScreen();
  expect(screen.queryByText(/^Flammables/)).toBeNull();
  expect(screen.getByRole('link', { name: 'dangerous goods' })).toBeOnTheScreen();
  await press('Accept');
  await host.waitForScreen('MY_TRIPS_CHECK_IN_PASSENGER_INFO');
});
