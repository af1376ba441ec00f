import { renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { setUpBookingTests } from './bookingTestUtils';

const { open, save, getStore } = setUpBookingTests();

test('after a fare upgrade the first extra bag on sale follows those that the new fare includes', async () => {
  const { useLoadExtras } = await import('./useLoadExtras');
  const { cart } = await open({ returnsInDays: undefined });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={getStore()}>{children}</Provider>
  );
  const { result, rerender } = renderHook(useLoadExtras, { wrapper, initialProps: cart });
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
