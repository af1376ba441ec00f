import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { setClock } from '#/platform/clock';
import { showDialog } from '#/platform/dialog';
import { Navigation } from '#/platform/navigation';
import type { FlightSearch } from '#/reducers/bookingState';
import { connectionChange } from '#/reducers/network';
import { connectToAirline } from '#/services/airlineTestUtils';
import type { AppStore } from '#/store/asyncActions';

jest.mock('#/platform/dialog', () => ({ showDialog: jest.fn() }));

const LOADING_TIMEOUT_MS = 30_000;

let airline: Awaited<ReturnType<typeof connectToAirline>>;
let modules: typeof import('#/store/createAppStore') &
  typeof import('#/store/content/languageActions') &
  typeof import('./useMarketCheck');

beforeAll(async () => {
  airline = await connectToAirline();
  modules = {
    ...(await import('#/store/createAppStore')),
    ...(await import('#/store/content/languageActions')),
    ...(await import('./useMarketCheck')),
  };
}, LOADING_TIMEOUT_MS);
afterAll(() => airline.close());

const renderMarketCheck = async () => {
  const store = await modules.createAppStore({ reset: true });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>{children}</Provider>
  );
  renderHook(() => modules.useMarketCheck(store.dispatch), { wrapper });
  return store;
};

const setMarket = (store: AppStore, storefront: string) =>
  act(() => store.dispatch(modules.setStorefrontAndLanguage({ storefront, language: 'es' })));

const waitForRequests = () => act(() => airline.waitForResponses());

it('offers the market of the country once, and remembers that the user declined it', async () => {
  const store = await renderMarketCheck();
  await waitForRequests();
  expect(showDialog).not.toHaveBeenCalled();

  await setMarket(store, 'us');
  await waitFor(() => expect(showDialog).toHaveBeenCalledTimes(1));
  // Reconnecting does not repeat a question that the user has not answered.
  for (const isConnected of [false, true]) {
    act(() => void store.dispatch(connectionChange(isConnected)));
  }
  await waitForRequests();
  expect(showDialog).toHaveBeenCalledTimes(1);
  const [{ message, buttons }] = jest.mocked(showDialog).mock.lastCall!;
  expect(message).toContain('México');
  act(() => buttons.find(({ isCancel }) => isCancel)?.onPress?.());
  expect(store.getState().storefront.declinedChange).toBe('us');
});

it('loads the personal promotions again when the user accepts the market of the country', async () => {
  jest.mocked(showDialog).mockClear();
  const store = await renderMarketCheck();
  await setMarket(store, 'us');
  await waitFor(() => expect(showDialog).toHaveBeenCalledTimes(1));
  const [{ buttons }] = jest.mocked(showDialog).mock.lastCall!;
  act(() => buttons.find(({ isCancel }) => !isCancel)?.onPress?.());
  await waitFor(() => expect(store.getState().storefront.storefront).toBe('mx'));
  await waitFor(() => expect(store.getState().IS.iatas).not.toEqual([]));
});

it('waits with the question until the user is back on a tab', async () => {
  jest.mocked(showDialog).mockClear();
  const isRootCovered = jest.spyOn(Navigation, 'isRootCovered').mockReturnValue(true);
  const store = await renderMarketCheck();
  await setMarket(store, 'us');
  await waitForRequests();
  expect(showDialog).not.toHaveBeenCalled();
  isRootCovered.mockRestore();
  await waitFor(() => expect(showDialog).toHaveBeenCalledTimes(1), { timeout: 3000 });
});

it('discards a booking when the user changes the market, and does not ask during a booking', async () => {
  const { getOrCreateBookingCart } = await import('#/store/booking/bookingCart');
  const { saveFlightSearch } = await import('#/store/booking/bookingFlowActions');
  const store = await renderMarketCheck();
  const search = {
    origin: { code: 'MEX' },
    destination: { code: 'CUN' },
    passengers: { ADULT: 1, CHILD: 0, INFANT: 0 },
  } as FlightSearch;
  const book = async () => {
    store.dispatch(saveFlightSearch(search));
    await act(() => store.dispatch(getOrCreateBookingCart()));
    return store.getState().booking.bookingShoppingCart;
  };
  for (const minutes of [1, 21]) {
    expect(await book()).not.toBeNull();
    setClock(new Date(Date.now() + minutes * 60_000));
    await setMarket(store, 'mx');
    expect(store.getState().booking.bookingShoppingCart).toBeNull();
    setClock();
    await setMarket(store, 'us');
  }
  await waitForRequests();
  jest.mocked(showDialog).mockClear();

  const cart = await book();
  await act(() =>
    store.dispatch(modules.setStorefrontAndLanguage({ storefront: 'us', language: 'en' })),
  );
  await waitForRequests();
  expect(showDialog).not.toHaveBeenCalled();
  expect(store.getState().booking.bookingShoppingCart).toBe(cart);
});
