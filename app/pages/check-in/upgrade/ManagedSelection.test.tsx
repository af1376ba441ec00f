import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { NavigationService } from '#/config/NavigationService';
import { openHost } from '#/flows/hostForTest';
import { Navigation } from '#/platform/navigation';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsForTest'));

const SCREEN = 'MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_SELECTION';

let host: Awaited<ReturnType<typeof openHost>>;
beforeAll(async () => {
  host = await openHost(SCREEN);
});
afterAll(() => host.airline.close());

test('an upgrade that is ticked, and closed before the airline has answered, is not charged', async () => {
  const { retrieveManageCart } = await import('#/flows/retrieveManageCart');
  const { getPnrManageCartByPNR } = await import('#/store/manageCartSelectors');
  const { findTrips } = await import('#/store/trips/tripActions');
  await host.reset();
  const { store, airline } = host;
  const pnrCode = 'SEMANA';
  await act(() => store.dispatch(findTrips({ lastName: 'Rivera', code: pnrCode })));
  await act(() => store.dispatch(retrieveManageCart({ pnrCode, lastName: 'Rivera' })));
  const passProps = { pnrCode, onUpgradeSuccess: () => {} };
  await act(() => NavigationService.showModal({ screen: SCREEN, passProps }));
  await host.reach(SCREEN);

  const answer = airline.holdBack('cart');
  const sent = airline.requests.length;
  fireEvent.press((await screen.findAllByRole('checkbox'))[0]!);
  await waitFor(() => expect(airline.requests.length).toBeGreaterThan(sent));
  await act(() => Navigation.dismissModal(host.topId()));
  await act(async () => {
    answer();
    await airline.whenQuiet();
  });
  expect(getPnrManageCartByPNR(store.getState(), pnrCode)?.getCartTotal()).toBe(0);
});
