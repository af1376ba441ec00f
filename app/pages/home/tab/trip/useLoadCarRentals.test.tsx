import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { makeLegIn, makeTrip } from '#/models/trips/fixtures';
import { getLegTimeStatusModel } from '#/models/trips/legTimeStatus';
import { connectToAirline } from '#/services/airlineTestUtils';

let airline: Awaited<ReturnType<typeof connectToAirline>>;
beforeAll(async () => {
  airline = await connectToAirline();
});
afterAll(() => airline.close());

const createTripWithStay = (days: number) => {
  const home = makeLegIn(30 + days * 24, { from: 'CUN', to: 'MEX' });
  const pnr = makeTrip({ legs: [makeLegIn(30, { to: 'CUN' }), home] });
  const leg = pnr.getAllLegs()[0]!;
  return { pnr, leg, times: getLegTimeStatusModel(pnr, leg) };
};

test('offers a rental car for the new days when the return flight changes', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { getCarOptionByPNRCode } = await import('#/store/trips/tripStatus');
  const { useLoadCarRentals } = await import('./useLoadCarRentals');
  const store = await createAppStore({ reset: true });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>{children}</Provider>
  );
  const readOffer = async () => {
    await act(() => airline.waitForResponses());
    return getCarOptionByPNRCode(store.getState(), 'ABC123')?.deepLink;
  };
  const { rerender } = renderHook(
    (trip: ReturnType<typeof createTripWithStay>) => useLoadCarRentals(trip, true),
    {
      wrapper,
      initialProps: createTripWithStay(3),
    },
  );
  expect(await readOffer()).toContain('dias=3');
  rerender(createTripWithStay(7));
  expect(await readOffer()).toContain('dias=7');
});
