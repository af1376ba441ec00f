import type { CartPNR } from '#/models/cart/CartPNR';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import { PurchaseOrderUIModel } from '#/models/cart/PurchaseOrderUIModel';
import { connectToAirline } from '#/services/connectForTest';
import { getAuthHeaderForTicket } from '#/services/headers';

const { CHECKIN } = OPERATION_TYPES;

/** Lets the tests of a file check in at a local airline of their own. */
export const checkInForTest = () => {
  let airline: Awaited<ReturnType<typeof connectToAirline>>;
  let api: typeof import('#/services/ApiService').ApiService;
  beforeAll(async () => {
    airline = await connectToAirline();
    api = (await import('#/services/ApiService')).ApiService;
  });
  afterAll(() => airline.close());

  return {
    /** The first leg of a trip, with a new cart and what it can buy. */
    open: async (code: string, lastName = 'Rivera') => {
      const header = getAuthHeaderForTicket(code, lastName);
      const pnr = (await api.getPNR('mx', lastName, CHECKIN, header)).getPNRByIndex(0)!;
      const cart = pnr.carts.getAllCarts()[0]!.updateType(CHECKIN);
      const offers = await api.getAncillaries('mx', cart.id!, CHECKIN, 'es');
      return { pnr, leg: pnr.getAllLegs()[0]!, cart, offers };
    },
    /** The cabins as the travellers of the cart see them. */
    readCabins: (cart: CartPNR) => api.getSeatmap('mx', cart.id!, CHECKIN),
    save: (cart: CartPNR) => api.saveShoppingCart('es', 'mx', cart),
    /** Buys what is in a saved cart, where nothing is due, and checks nobody in. */
    order: (cart: CartPNR) =>
      api.submitPaymentCheckIn(
        'mx',
        'es',
        new PurchaseOrderUIModel({
          shoppingCartModel: cart,
          operation: OPERATION_TYPES.MANAGE,
        }),
      ),
  };
};
