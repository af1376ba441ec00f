import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { MessageFormat } from '#/config/MessageFormat';
import { NavigationService } from '#/config/NavigationService';
import { showMessage } from '#/config/showMessage';
import { createTestApp } from '#/flows/flowTestUtils';
import type { BaggageAncillaryOfferUIModel } from '#/models/cart/ancillaryOffers';
import type { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';
import { CartPNR } from '#/models/cart/CartPNR';
import { Navigation } from '#/platform/navigation';

jest.mock('#/config/showMessage', () => ({ showMessage: jest.fn() }));

const SCREEN = 'MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_SELECTION';

let host: Awaited<ReturnType<typeof createTestApp>>;
beforeAll(async () => {
  host = await createTestApp(SCREEN);
});
afterAll(() => host.airline.close());

const pnrCode = 'SEMANA';

const openTrip = async () => {
  const { retrieveManageCart } = await import('#/flows/retrieveManageCart');
  const { getPnrManageCartByPNR } = await import('#/store/cart/manageCartSelectors');
  const { findTrips } = await import('#/store/trips/tripActions');
  await host.reset();
  const { store } = host;
  await act(() => store.dispatch(findTrips({ lastName: 'Rivera', code: pnrCode })));
  await act(() => store.dispatch(retrieveManageCart({ pnrCode, lastName: 'Rivera' })));
  return () => getPnrManageCartByPNR(store.getState(), pnrCode)!;
};

const addBaggageItem = async (
  cart: CartPNR,
  find: (offer: BaggageAncillaryOfferUIModel) => AncillaryUIModel,
) => {
  const { saveStepCart } = await import('#/flows/stepCart');
  const { ApiService } = await import('#/services/ApiService');
  const { createManageBookingTarget } = await import('./createManageBookingTarget');
  const offers = await ApiService.getAncillaries('mx', cart.id!, 'MANAGE', 'es');
  const extra = find(offers.getBaggageAncillaryOffer()!);
  const { segmentCode: flight } = cart.getUpsellOffers()[0]!;
  const changed = cart.setTravelerAncillaryQuantity(0, extra, { legCode: flight, quantity: 1 });
  await act(() =>
    host.store.dispatch(saveStepCart({ ...createManageBookingTarget(pnrCode), cart: changed })),
  );
  return extra;
};

const openFlights = async () => {
  const passProps = { pnrCode, onUpgradeSuccess: () => {} };
  await act(() => NavigationService.showModal({ screen: SCREEN, passProps }));
  await host.waitForScreen(SCREEN);
};

test('an upgrade that the user closes before it is saved is not charged, and another check-in keeps its cart', async () => {
  const { saveNewCart } = await import('#/reducers/shoppingCart');
  const getCart = await openTrip();
  await openFlights();
  const { airline } = host;

  const releaseResponse = airline.delayResponse('cart');
  const requestCount = airline.requests.length;
  fireEvent.press((await screen.findAllByRole('checkbox'))[0]!);
  await waitFor(() => expect(airline.requests.length).toBeGreaterThan(requestCount));
  await act(() => Navigation.dismissModal(host.getTopScreenId()));
  const other = CartPNR.create({ id: 'other' });
  await act(async () => {
    host.store.dispatch(saveNewCart(other));
    releaseResponse();
    await airline.waitForResponses();
  });
  expect(getCart().getCartTotal()).toBe(0);
  expect(host.store.getState().shoppingCart.cartModel).toBe(other);
});

test.each([
  ['opens the flights again', () => act(() => Navigation.dismissModal(host.getTopScreenId()))],
  ['opens the trip again', () => openTrip()],
])(
  'a user who %s during a slow save keeps the flight that they select then',
  async (_name, restart) => {
    const { airline } = host;
    const selectFlight = async () => {
      await openFlights();
      fireEvent.press((await screen.findAllByRole('checkbox'))[0]!);
      await act(() => airline.waitForResponses());
    };
    const getCart = await openTrip();
    const releaseResponse = airline.delayResponse(({ method }) => method === 'PUT');
    await selectFlight();
    await restart();
    await selectFlight();
    await act(async () => {
      releaseResponse();
      await airline.waitForResponses();
    });
    expect(getCart().getUnpaidCabinUpgradeAncillaries()).toHaveLength(2);
  },
);

test('deselecting a flight restores the bag that its cabin would have included', async () => {
  const getCart = await openTrip();
  const { airline } = host;
  const bag = await addBaggageItem(getCart(), (offer) => offer.getExtraBagsOffer()[1]!);
  const { total } = bag.currency;
  expect(getCart().getCartTotal()).toBe(total);

  await openFlights();
  const press = async () => {
    fireEvent.press((await screen.findAllByRole('checkbox'))[0]!);
    await act(() => airline.waitForResponses());
  };
  await press();
  expect(getCart().getUnpaidCabinUpgradeAncillaries()).toHaveLength(2);
  await press();
  expect(getCart().getCartTotal()).toBe(total);
});

test('an item that the cabin includes is removed from the total once, and the user is told once', async () => {
  const getCart = await openTrip();
  const { airline } = host;
  await addBaggageItem(getCart(), (offer) => offer.getCarryOnAncillary()!);

  await openFlights();
  fireEvent.press((await screen.findAllByRole('checkbox'))[0]!);
  await act(() => airline.waitForResponses());
  const total = MessageFormat.formatCurrency(getCart().getCartTotal(), { alwaysShowsCents: true });
  expect(screen.getAllByText(new RegExp(`^\\${total}\\s`))).not.toHaveLength(0);
  await host.pressContinue();
  await host.waitForScreen('MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_PAYMENT');
  expect(showMessage).toHaveBeenCalledTimes(1);
});
