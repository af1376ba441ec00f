import { renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';

import type { CartPNR } from '#/models/cart/CartPNR';
import { connectToAirline } from '#/services/airlineTestUtils';

test('the offers are loaded again whenever the airline has stopped selling a product', async () => {
  const airline = await connectToAirline();
  const { createAppStore } = await import('#/store/createAppStore');
  const { findTrips } = await import('#/store/trips/tripActions');
  const { useAncillaryOffers } = await import('./useAncillaryOffers');
  const store = await createAppStore({ reset: true });
  await store.dispatch(findTrips({ lastName: 'Rivera', code: 'PAGADO' }));
  const [trip] = store.getState().tripsCollection;
  const cart = trip!.getPNRByIndex(0)!.carts.getAllCarts()[0]!;
  const wrapper = ({ children }: PropsWithChildren) => (
    <Provider store={store}>{children}</Provider>
  );
  const { rerender } = renderHook(
    (saved: CartPNR) => useAncillaryOffers({ cart: saved, isManageBooking: false, page: 'extras' }),
    { wrapper, initialProps: cart },
  );
  const countRequests = () => airline.getRequestsTo('ancillaries').length;
  await waitFor(() => expect(countRequests()).toBeGreaterThan(0));
  for (const code of ['PRI', 'CO2']) {
    await airline.waitForResponses();
    const count = countRequests();
    rerender(cart.set('lostItems', [{ reason: 'UNAVAILABLE', code, travelerName: 'Ana' }]));
    await waitFor(() => expect(countRequests()).toBeGreaterThan(count));
  }
  await airline.close();
});
