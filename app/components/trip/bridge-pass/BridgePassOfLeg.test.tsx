import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import type { CartPNR } from '#/models/cart/CartPNR';
import { connectToAirline } from '#/services/connectForTest';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsForTest'));

let airline: Awaited<ReturnType<typeof connectToAirline>>;
beforeAll(async () => {
  airline = await connectToAirline();
});
afterAll(() => airline.close());

test('the pass over the bridge comes once the trip is paid', async () => {
  const { payBooking, usualWish } = await import('#/pages/developer/shared/prepareBooking');
  const { retrieveManageCart } = await import('#/flows/retrieveManageCart');
  const { saveCartWithAllTravelers } = await import('#/flows/saveCartWithAllTravelers');
  const { createAppStore } = await import('#/store/createAppStore');
  const { getPNRUIModelByPNRCode } = await import('#/store/api/reservationSelectors');
  const { payableCart } = await import('#/store/payment/payableCart');
  const { findTrips } = await import('#/store/trips/tripActions');
  const { BridgePassOfLeg } = await import('./BridgePassOfLeg');
  const store = await createAppStore(true);
  const { dispatch, getState } = store;
  dispatch({ type: 'SET_STOREFRONT_AND_LANGUAGE', storefront: 'mx', language: 'en' });
  await dispatch(payBooking({ ...usualWish, from: 'TJX', to: 'MEX', payment: 'in cash' }));
  const { pnrCode, lastName } = getState().orders[0]!;

  const showPasses = async () => {
    await dispatch(findTrips({ code: pnrCode, lastName }));
    const pnr = getPNRUIModelByPNRCode(getState(), pnrCode)!;
    const [leg] = pnr.getAllLegs();
    render(
      <Provider store={store}>
        <BridgePassOfLeg pnr={pnr} leg={leg!} bannerType="CONFIRMATION" />
      </Provider>,
    );
    await act(async () => {});
  };
  await showPasses();
  expect(screen.toJSON()).toBeNull();

  const cart = (await dispatch(retrieveManageCart({ pnrCode, lastName }))) as CartPNR;
  const whole = (await saveCartWithAllTravelers(store, cart, pnrCode)) as CartPNR;
  const card = {
    ...{ ccNumber: '4111111111111111', cvc: '123', expiryDate: '09-35', cardType: 'VISA' },
    ...{ cardHolderName: 'Ana Rivera', email: 'ana@example.com', billingAddress: {}, phone: {} },
  };
  const { submit } = payableCart({ cart: whole, pnrUIModel: { pnrCode, lastName } });
  await dispatch(submit({ kind: 'new-card', isToBeKept: false, card }));
  await showPasses();
  expect(screen.getByRole('button')).toBeOnTheScreen();
});
