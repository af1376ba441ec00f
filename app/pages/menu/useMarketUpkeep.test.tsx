import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { showDialog } from '#/platform/dialog';
import { connectToAirline } from '#/services/connectForTest';
import type { AppStore } from '#/store/asyncActions';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsForTest'));
jest.mock('#/platform/dialog', () => ({ showDialog: jest.fn() }));

let airline: Awaited<ReturnType<typeof connectToAirline>>;
beforeAll(async () => {
  airline = await connectToAirline();
});
afterAll(() => airline.close());

const open = async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { useMarketUpkeep } = await import('./useMarketUpkeep');
  const store = await createAppStore(true);
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>{children}</Provider>
  );
  renderHook(() => useMarketUpkeep(store.dispatch), { wrapper });
  return store;
};

const enter = async (store: AppStore, storefront: string) => {
  const { setStorefrontAndLanguage } = await import('#/store/languageActions');
  await act(() => store.dispatch(setStorefrontAndLanguage(storefront, 'es')));
};

const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 300)));

it('offers the market of the country once, and keeps a refusal', async () => {
  const store = await open();
  await settle();
  expect(showDialog).not.toHaveBeenCalled();

  await enter(store, 'us');
  await waitFor(() => expect(showDialog).toHaveBeenCalledTimes(1));
  const [{ message, buttons }] = jest.mocked(showDialog).mock.lastCall!;
  expect(message).toContain('México');
  act(() => buttons.find(({ isCancel }) => isCancel)?.onPress?.());
  expect(store.getState().storefront.declinedChange).toBe('us');
});
