import { showMessage } from '#/config/showMessage';
import TranslateManager from '#/config/TranslateManager';
import type { CartPNR } from '#/models/cart/CartPNR';
import { connectToAirline } from '#/services/airlineTestUtils';
import { type Failure, isFailure } from '#/store/asyncActions';
import { createCardEntry } from '#/store/payment/paymentFixtures';

jest.mock('#/config/showMessage', () => ({ showMessage: jest.fn() }));

let airline: Awaited<ReturnType<typeof connectToAirline>>;
beforeAll(async () => {
  airline = await connectToAirline();
});
afterAll(() => airline.close());

const requireCart = (result: CartPNR | Failure): CartPNR => {
  if (isFailure(result)) throw new Error(String(result.incident.code));
  return result;
};

test('a cabin upgrade keeps the extras selected before, except those that the cabin includes', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { findTrips } = await import('#/store/trips/tripActions');
  const { saveStepCart } = await import('#/flows/stepCart');
  const { payCart } = await import('#/store/payment/payCart');
  const { ApiService } = await import('#/services/ApiService');
  const { default: flowObject } = await import('#/flows/checkinFlow');
  const { openCheckInCart, reloadCheckInCart } = await import('./checkInCart');
  const { dispatch } = await createAppStore({ reset: true });
  const found = await dispatch(findTrips({ lastName: 'Rivera', code: 'LIGERA' }));
  const [pnr] = isFailure(found) ? [] : found;
  const step = { flowObject, pnrCode: 'LIGERA', legCode: pnr!.getAllLegs()[0]!.legCode };
  const save = async (cart: CartPNR) =>
    requireCart(await dispatch(saveStepCart({ ...step, cart })));

  const opened = requireCart(await dispatch(openCheckInCart(step)));
  const offers = await ApiService.getAncillaries('mx', opened.id!, 'CHECKIN', 'es');
  const bags = offers.getBaggageAncillaryOffer()!.getExtraBagsOffer();
  const carbon = offers
    .getNonBaggageAncillaries()
    .find(({ ancillary }) => ancillary.type === 'CO2')!;
  const cartWithExtras = await save(
    bags
      .slice(0, 4)
      .reduce(
        (cart, bag) =>
          cart.setTravelerAncillaryQuantity(0, bag, { legCode: step.legCode, quantity: 1 }),
        opened,
      )
      .setTravelerAncillary(0, carbon.ancillary, { legCode: '', quantity: 1 }),
  );
  const listExtras = (cart: CartPNR) =>
    cart.travelerInfo
      .first()!
      .ancillaries.getTravelerAncillaries()
      .filter(({ quantity }) => quantity > 0)
      .map((item) => item.getType());
  expect(listExtras(cartWithExtras)).toEqual(['CO2', '0CD', '0CE', '0CF']);

  const upgrade = requireCart(await dispatch(openCheckInCart(step)));
  const upgraded = await save(
    upgrade.addCabinUpgradeForAllPassengers(upgrade.getUpsellOffers()[0]!),
  );
  const payment = createCardEntry();
  await dispatch(payCart({ cart: upgraded, pnrUIModel: pnr!, entry: payment, isUpgrade: true }));
  const renewed = requireCart(
    await dispatch(reloadCheckInCart({ ...step, before: cartWithExtras })),
  );
  expect(listExtras(renewed)).toEqual(['CO2', '0CE', '0CF']);
  expect(cartWithExtras.getCartTotal() - renewed.getCartTotal()).toBe(
    bags.find(({ type }) => type === '0CD')!.currency.total,
  );
  const reason = TranslateManager.get('NATIVE_CART_CHANGE_BAG');
  expect(showMessage).toHaveBeenCalledWith(expect.any(String), reason);
});
