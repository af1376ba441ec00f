import { waitFor } from '@testing-library/react-native';

import type { CartPNR } from '#/models/cart/CartPNR';
import { connectToAirline } from '#/services/connectForTest';
import { isFailure } from '#/store/asyncActions';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsForTest'));

let airline: Awaited<ReturnType<typeof connectToAirline>>;
beforeAll(async () => {
  airline = await connectToAirline();
});
afterAll(() => airline.close());

test('an upgrade costs no bag that it brings, and who gives it up keeps that bag', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { retrieveManageCart } = await import('#/flows/retrieveManageCart');
  const { getStepCart, saveStepCart } = await import('#/flows/stepCart');
  const { ApiService } = await import('#/services/ApiService');
  const { giveUpUpgrade } = await import('./giveUpUpgrade');
  const { managedCartOf } = await import('./managedCart');
  const store = await createAppStore(true);
  const lookup = { pnrCode: 'SEMANA', lastName: 'Rivera' };
  const cart = (await store.dispatch(retrieveManageCart(lookup))) as CartPNR;
  const offer = cart.getUpsellOffers()[0]!;
  // A leg of one flight is called like the flight.
  const legCode = offer.segmentCode!;
  const step = managedCartOf('SEMANA', legCode);
  const save = async (changed: typeof cart) => {
    const saved = await store.dispatch(saveStepCart({ ...step, cart: changed }));
    if (isFailure(saved)) throw new Error(String(saved.incident.code));
    return saved;
  };

  const offers = await ApiService.getAncillaries('us', cart.id!, 'MANAGE', 'es');
  const secondBag = offers.getBaggageAncillaryOffer()!.getExtraBagsOffer()[1]!;
  const before = await save(cart.setTravelerAncillaryQuantity(0, secondBag, true, legCode, 1));
  const chosen = before.addCabinUpgradeForAllPassengers(offer);
  const upgraded = await save(chosen);
  expect(upgraded.getCartTotal()).toBe(2 * offer.currency!.total!);
  expect(chosen.getAmountDue()).toBe(upgraded.getCartTotal());

  store.dispatch(giveUpUpgrade({ ...step, before }));
  await waitFor(() =>
    expect(getStepCart(store.getState(), step)?.getCartTotal()).toBe(before.getCartTotal()),
  );
  expect(before.getCartTotal()).toBe(50);
});
