import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { makeLegIn, makeTrip } from '#/models/trips/fixtures';
import { getLegTimeStatusModel } from '#/models/trips/legTimeStatus';
import { connectToAirline } from '#/services/connectForTest';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsForTest'));

let airline: Awaited<ReturnType<typeof connectToAirline>>;
beforeAll(async () => {
  airline = await connectToAirline();
});
afterAll(() => airline.close());

const stayFor = (days: number) => {
  const home = makeLegIn(30 + days * 24, { from: 'CUN', to: 'MEX' });
  const pnr = makeTrip({ legs: [makeLegIn(30, { to: 'CUN' }), home] });
  const leg = pnr.getAllLegs()[0]!;
  return { pnr, leg, times: getLegTimeStatusModel(pnr, leg) };
};

test('whoever changes their flight home is offered a car for the new days', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { getCarOptionByPNRCode } = await import('#/store/trips/tripStatus');
  const { useCarOffer } = await import('./useCarOffer');
  const store = await createAppStore(true);
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>{children}</Provider>
  );
  const readOffer = async () => {
    await act(() => airline.whenQuiet());
    return getCarOptionByPNRCode(store.getState(), 'ABC123')?.deepLink;
  };
  const { rerender } = renderHook((trip: ReturnType<typeof stayFor>) => useCarOffer(trip, true), {
    wrapper,
    initialProps: stayFor(3),
  });
  expect(await readOffer()).toContain('dias=3');
  rerender(stayFor(7));
  expect(await readOffer()).toContain('dias=7');
});
