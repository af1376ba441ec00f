import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { sumAmounts } from '#/models/base/money';
import type { ManagePNRCollectionUIModel } from '#/models/trips/ManagePNRCollectionUIModel';
import { connectToAirline } from '#/services/airlineTestUtils';

let airline: Awaited<ReturnType<typeof connectToAirline>>;
beforeAll(async () => {
  airline = await connectToAirline();
});
afterAll(() => airline.close());

test.each([
  ['APARTA', 'nothing but a flight', 'mx'],
  ['FIJADA', 'a bag', 'mx'],
  ['FIJADA', 'a bag and a price in euros', 'eu'],
  ['DOLARS', 'a price in dollars', 'us'],
])(
  'the rows of the held trip %s, with %s, add up to the amount that the airline charges',
  async (code, _what, market) => {
    const { createAppStore } = await import('#/store/createAppStore');
    const { retrieveManagePNR } = await import('#/store/api/lookupActions');
    const { findTrips } = await import('#/store/trips/tripActions');
    const { getPNRUIModelByPNRCode } = await import('#/store/trips/reservationSelectors');
    const { default: HeldCart } = await import('./HoldCart');
    const store = await createAppStore({ reset: true });
    store.dispatch({ type: 'SET_STOREFRONT_AND_LANGUAGE', storefront: market, language: 'en' });
    await store.dispatch(findTrips({ lastName: 'Rivera', code }));
    const params = { lastName: 'Rivera', ticketNumber: code };
    const found = await store.dispatch(retrieveManagePNR(market, 'TICKET', params));
    const [hold] = (found as ManagePNRCollectionUIModel).getAllPNR();
    const { cart, pricePerPassengerTypeMap } = hold!;
    render(
      <Provider store={store}>
        <HeldCart
          componentId=""
          pnrUIModel={getPNRUIModelByPNRCode(store.getState(), code)!}
          shoppingCartModel={cart}
          pricePerPassengerTypeMap={pricePerPassengerTypeMap}
        />
      </Provider>,
    );
    const amounts = screen
      .getAllByText(/^[$€][\d,.]+/)
      .map((text) => Number(/[\d,.]+/.exec(String(text.children[0]))![0].replace(/,/g, '')));
    // The sum of the taxes is between the taxes and the total.
    const [total, , ...rows] = amounts.reverse();
    expect(total).toBe(cart.currencyTotal.total);
    expect(sumAmounts(rows)).toBe(total);
  },
);
