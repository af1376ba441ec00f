import { waitFor } from '@testing-library/react-native';

import {
  CabinUpgradeAncillaryCollectionUIModel,
  REMOVED_UPGRADE_QUANTITY,
} from '#/models/cart/CabinUpgradeAncillaryUIModel';
import type { CartPNR } from '#/models/cart/CartPNR';
import { connectToAirline } from '#/services/airlineTestUtils';
import { isFailure } from '#/store/asyncActions';
import { createCardEntry } from '#/store/payment/paymentFixtures';

let airline: Awaited<ReturnType<typeof connectToAirline>>;
beforeAll(async () => {
  airline = await connectToAirline();
});
beforeEach(() => airline.restart());
afterAll(() => airline.close());

const openManageBookingUpgrade = async (pnrCode: string) => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { retrieveManageCart } = await import('#/flows/retrieveManageCart');
  const { saveStepCart } = await import('#/flows/stepCart');
  const { createManageBookingTarget } = await import('./createManageBookingTarget');
  const store = await createAppStore({ reset: true });
  const lookup = { pnrCode, lastName: 'Rivera' };
  const cart = (await store.dispatch(retrieveManageCart(lookup))) as CartPNR;
  const offer = cart.getUpsellOffers()[0]!;
  // A leg with a single flight has the code of that flight.
  const legCode = offer.segmentCode!;
  const step = createManageBookingTarget(pnrCode, legCode);
  const save = async (changed: typeof cart) => {
    const saved = await store.dispatch(saveStepCart({ ...step, cart: changed }));
    if (isFailure(saved)) throw new Error(String(saved.incident.code));
    return saved;
  };
  return { store, lookup, cart, offer, legCode, step, save };
};

test('a bag that the upgrade includes is not charged, and comes back when the upgrade is removed', async () => {
  const { getStepCart } = await import('#/flows/stepCart');
  const { ApiService } = await import('#/services/ApiService');
  const { removeUnpaidUpgrade } = await import('./removeUnpaidUpgrade');
  const { store, cart, offer, legCode, step, save } = await openManageBookingUpgrade('SEMANA');

  const offers = await ApiService.getAncillaries('us', cart.id!, 'MANAGE', 'es');
  const secondBag = offers.getBaggageAncillaryOffer()!.getExtraBagsOffer()[1]!;
  const cartWithBag = await save(
    cart.setTravelerAncillaryQuantity(0, secondBag, { legCode, quantity: 1 }),
  );
  const cartWithUpgrade = cartWithBag.addCabinUpgradeForAllPassengers(offer);
  const upgraded = await save(cartWithUpgrade);
  expect(upgraded.getCartTotal()).toBe(2 * offer.currency!.total!);
  expect(cartWithUpgrade.getAmountDue()).toBe(upgraded.getCartTotal());

  store.dispatch(removeUnpaidUpgrade({ ...step, cartWithoutUpgrades: cartWithBag }));
  await waitFor(() =>
    expect(getStepCart(store.getState(), step)?.getCartTotal()).toBe(cartWithBag.getCartTotal()),
  );
  expect(cartWithBag.getCartTotal()).toBe(50);
});

test('a bag that the user selects while the removal of an upgrade is being saved stays', async () => {
  const { getStepCart } = await import('#/flows/stepCart');
  const { ApiService } = await import('#/services/ApiService');
  const { removeUnpaidUpgrade } = await import('./removeUnpaidUpgrade');
  const { store, cart, offer, legCode, step, save } = await openManageBookingUpgrade('SEMANA');
  const offers = await ApiService.getAncillaries('us', cart.id!, 'MANAGE', 'es');
  const bag = offers.getBaggageAncillaryOffer()!.getExtraBagsOffer()[1]!;
  await save(cart.addCabinUpgradeForAllPassengers(offer));

  const releaseResponse = airline.delayResponse(({ method }) => method === 'PUT');
  store.dispatch(removeUnpaidUpgrade({ ...step, cartWithoutUpgrades: cart }));
  const cartWithoutUpgrade = getStepCart(store.getState(), step)!;
  const saving = save(
    cartWithoutUpgrade.setTravelerAncillaryQuantity(0, bag, { legCode, quantity: 1 }),
  );
  await airline.waitForResponses();
  releaseResponse();
  await saving;
  await airline.waitForResponses();
  expect(getStepCart(store.getState(), step)?.getCartTotal()).toBe(50);
});

test('an upgrade is removed although its cabin is full by now', async () => {
  const { getStepCart, setStepCart } = await import('#/flows/stepCart');
  const { removeUnpaidUpgrade } = await import('./removeUnpaidUpgrade');
  const { store, cart, offer, step, save } = await openManageBookingUpgrade('SEMANA');
  const cartWithUpgrade = await save(cart.addCabinUpgradeForAllPassengers(offer));
  const fullCabin = new CabinUpgradeAncillaryCollectionUIModel([offer.set('seatsRemaining', 0)]);
  store.dispatch(setStepCart({ ...step, cart: cartWithUpgrade.set('upsellOffers', fullCabin) }));
  store.dispatch(removeUnpaidUpgrade({ ...step, cartWithoutUpgrades: cart }));
  const sentItems = getStepCart(store.getState(), step)!.getTravelerArray()[0]!.getAncillaries();
  expect(sentItems).toMatchObject([{ quantity: REMOVED_UPGRADE_QUANTITY }]);
  await airline.waitForResponses();
});

test('a declined upgrade that was removed is not charged later', async () => {
  const { payCart } = await import('#/store/payment/payCart');
  const { getStepCart } = await import('#/flows/stepCart');
  const { removeUnpaidUpgrade } = await import('./removeUnpaidUpgrade');
  const { store, lookup, cart, offer, step, save } = await openManageBookingUpgrade('SEMANA');
  const cartWithUpgrade = await save(cart.addCabinUpgradeForAllPassengers(offer));
  const entry = createCardEntry('4000000000000002');
  const pnrUIModel = { ...lookup, flightItineraryType: '' };
  expect(await store.dispatch(payCart({ cart: cartWithUpgrade, pnrUIModel, entry }))).toEqual({
    kind: 'refused',
    rejectionReason: 'declined',
  });
  store.dispatch(removeUnpaidUpgrade({ ...step, cartWithoutUpgrades: cart }));
  await airline.waitForResponses();
  expect(getStepCart(store.getState(), step)?.getCartTotal()).toBe(0);
});

test('an upgrade that was charged after the user had left is reported as paid', async () => {
  const { payCart } = await import('#/store/payment/payCart');
  const { movePaymentToBackground } = await import('#/store/orders/orderActions');
  const { reconcileOrders } = await import('#/store/orders/reconcileOrders');
  const { removeUnpaidUpgrade } = await import('./removeUnpaidUpgrade');
  const { store, lookup, cart, offer, step, save } = await openManageBookingUpgrade('SEMANA');
  const cartWithUpgrade = await save(cart.addCabinUpgradeForAllPassengers(offer));
  const send = globalThis.fetch;
  let orders = 0;
  globalThis.fetch = async (...request) => {
    const response = await send(...request);
    if (!String(request[0]).includes('purchase-order')) return response;
    orders += 1;
    throw new TypeError('The connection is gone');
  };
  const entry = createCardEntry();
  const paying = store.dispatch(
    payCart({ cart: cartWithUpgrade, pnrUIModel: { ...lookup, flightItineraryType: '' }, entry }),
  );
  await waitFor(() => expect(orders).toBe(1));
  store.dispatch(movePaymentToBackground(cartWithUpgrade.id!));
  store.dispatch(removeUnpaidUpgrade({ ...step, cartWithoutUpgrades: cart }));
  await airline.waitForResponses();
  globalThis.fetch = send;
  await paying;
  await store.dispatch(reconcileOrders());
  expect(store.getState().orders).toMatchObject([{ state: 'paid', isTold: false }]);
});
