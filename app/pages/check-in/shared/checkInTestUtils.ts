import type { CartPNR } from '#/models/cart/CartPNR';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import { CREDIT_CARD_SOURCE, PAYMENT_REQUEST_CLASSES } from '#/models/cart/paymentClasses';
import { PurchaseOrderUIModel } from '#/models/cart/PurchaseOrderUIModel';
import { connectToAirline } from '#/services/airlineTestUtils';
import { getAuthHeaderForTicket } from '#/services/headers';

const { CHECKIN, MANAGE } = OPERATION_TYPES;

export const setUpCheckInTests = () => {
  let airline: Awaited<ReturnType<typeof connectToAirline>>;
  let api: typeof import('#/services/ApiService').ApiService;
  beforeAll(async () => {
    airline = await connectToAirline();
    api = (await import('#/services/ApiService')).ApiService;
  });
  afterAll(() => airline.close());

  return {
    open: async (code: string, lastName = 'Rivera', operation: 'CHECKIN' | 'MANAGE' = CHECKIN) => {
      const header = getAuthHeaderForTicket(code, lastName);
      const pnr = (await api.getPNR('mx', lastName, CHECKIN, header)).getPNRByIndex(0)!;
      const cart =
        operation === MANAGE
          ? (await api.getPNR('mx', lastName, MANAGE, header)).getPNRByIndex(0)!.cart
          : pnr.carts.getAllCarts()[0]!.updateType(CHECKIN);
      const offers = await api.getAncillaries('mx', cart.id!, operation, 'es');
      return { pnr, leg: pnr.getAllLegs()[0]!, cart, offers };
    },
    fetchSeatmaps: (cart: CartPNR) =>
      api.getSeatmap('mx', cart.id!, cart.type === MANAGE ? MANAGE : CHECKIN),
    save: (cart: CartPNR) => api.saveShoppingCart('es', 'mx', cart),
    pay: (cart: CartPNR, cardNumber = '4111111111111111') => {
      const isManage = cart.type === MANAGE;
      const order = new PurchaseOrderUIModel({
        shoppingCartModel: cart,
        operation: isManage ? MANAGE : CHECKIN,
        isPurchaseOnly: !isManage,
        paymentInfo: {
          paymentType: PAYMENT_REQUEST_CLASSES.CREDIT,
          creditCardSource: CREDIT_CARD_SOURCE.NEW,
          creditCardInfo: { cardNumber, cvc: '123', expirationDate: '2099-01' },
        },
      });
      return isManage
        ? api.submitPaymentManage('mx', 'es', order)
        : api.submitPaymentCheckIn('mx', 'es', order);
    },
    /** Orders a saved cart for which nothing is due, without checking in. */
    order: (cart: CartPNR) =>
      api.submitPaymentCheckIn(
        'mx',
        'es',
        new PurchaseOrderUIModel({
          shoppingCartModel: cart,
          operation: CHECKIN,
          isPurchaseOnly: true,
        }),
      ),
  };
};
