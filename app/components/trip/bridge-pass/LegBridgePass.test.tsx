import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import type { CartPNR } from '#/models/cart/CartPNR';
import { connectToAirline } from '#/services/airlineTestUtils';
import { createCardEntry } from '#/store/payment/paymentFixtures';

let airline: Awaited<ReturnType<typeof connectToAirline>>;
beforeAll(async () => {
  airline = await connectToAirline();
});
afterAll(() => airline.close());

test('the bridge pass is available once the trip is paid', async () => {
  const { payBooking, defaultBookingOptions } =
    await import('#/pages/developer/shared/prepareBooking');
  const { retrieveManageCart } = await import('#/flows/retrieveManageCart');
  const { saveCartWithAllTravelers } = await import('#/flows/saveCartWithAllTravelers');
  const { createAppStore } = await import('#/store/createAppStore');
  const { getPNRUIModelByPNRCode } = await import('#/store/trips/reservationSelectors');
  const { createPayableCart } = await import('#/store/payment/createPayableCart');
  const { findTrips } = await import('#/store/trips/tripActions');
  const { LegBridgePass } = await import('./LegBridgePass');
  const store = await createAppStore({ reset: true });
  const { dispatch, getState } = store;
  dispatch({ type: 'SET_STOREFRONT_AND_LANGUAGE', storefront: 'mx', language: 'en' });
  await dispatch(
    payBooking({ ...defaultBookingOptions, from: 'TJX', to: 'MEX', payment: 'in cash' }),
  );
  const { pnrCode, lastName } = getState().orders[0]!;

  const showPasses = async () => {
    await dispatch(findTrips({ code: pnrCode, lastName }));
    const pnr = getPNRUIModelByPNRCode(getState(), pnrCode)!;
    const [leg] = pnr.getAllLegs();
    render(
      <Provider store={store}>
        <LegBridgePass pnr={pnr} leg={leg!} bannerType="CONFIRMATION" />
      </Provider>,
    );
    await act(async () => {});
  };
  await showPasses();
  expect(screen.toJSON()).toBeNull();

  const cart = (await dispatch(retrieveManageCart({ pnrCode, lastName }))) as CartPNR;
  const cartWithTravelers = (await saveCartWithAllTravelers(store, cart, pnrCode)) as CartPNR;
  const { submit } = createPayableCart({
    cart: cartWithTravelers,
    pnrUIModel: { pnrCode, lastName },
  });
  await dispatch(submit(createCardEntry()));
  await showPasses();
  expect(screen.getByRole('button')).toBeOnTheScreen();
});
