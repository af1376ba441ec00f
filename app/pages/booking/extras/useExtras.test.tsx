import { renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { bookingForTest } from './bookingForTest';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsForTest'));

const { open, save, getStore } = bookingForTest();

test('who takes a better fare from the cart is sold the bags that come after those of the new fare', async () => {
  const { useExtras } = await import('./useExtras');
  const { cart } = await open({ returnsIn: undefined });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={getStore()}>{children}</Provider>
  );
  const { result, rerender } = renderHook(useExtras, { wrapper, initialProps: cart });
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  const firstBag = () => {
    const offers = getStore().getState().booking.ancillaries?.collection ?? [];
    const bags = offers.find((offer) => 'extraBags' in offer);
    return bags && 'extraBags' in bags ? bags.extraBags?.collection[1]?.type : undefined;
  };
  expect(firstBag()).toBe('0CD');
  rerender((await save(cart.addAcceptUpsellEvent(cart.upsellOffers!))).cart);
  await waitFor(() => expect(firstBag()).toBe('0CE'));
});
