import { type CartPNR } from '#/models/cart/CartPNR';
import { createConfirmationFromOrder } from '#/models/cart/createConfirmationFromOrder';
import { type OperationType } from '#/models/cart/operationTypes';
import type { OrderResponse } from '#/models/cart/orderResponse';
import { type PurchaseOrderUIModel } from '#/models/cart/PurchaseOrderUIModel';
import type { SeatmapCollectionUIModel } from '#/models/cart/seatmaps';
import { getDeviceTime } from '#/platform/clock';
import { isPossiblyCharged } from '#/reducers/confirmation';
import type { Order } from '#/reducers/orders';
import { ApiService } from '#/services/ApiService';
import type { CarQuery } from '#/services/api/partnerServices';
import { REMOVE_ANCILLARIES } from '#/reducers/actionTypes';
import { getIncidentFromAPI, type Incident, IncidentCodes } from '#/services/incidents';
import {
  ActionTypes,
  type ChainAction,
  type FailureDisplay,
  isFailure,
  type RootState,
  type StoreAccess,
} from '#/store/asyncActions';
import { showLostSeatNotice } from '#/store/lostSeat';
import { findPurchaseInTrip } from '#/store/orders/findPurchase';
import { isPaymentInBackground } from '#/store/orders/orderSelectors';
import { sendFreeOrder, sendPayment } from '#/store/orders/sendOrder';
import { flushPersistedState } from '#/store/persistence/storeWriter';
import { getLanguage, getStorefront, getUserToken } from '#/store/sessionSelectors';
import { suppressErrorOverlay } from '#/store/suppressErrorOverlay';

import { cancelOnChange, retryable } from './asyncHelpers';
import { retrieveAncillaryDescriptions } from './contentActions';
import { sendCart } from './sendCart';

type OnSuccess = (state: RootState, store: StoreAccess) => void;

const createSaveCartAction = (
  language: string,
  storefront: string,
  cart: CartPNR,
  onSuccess?: OnSuccess | null,
  pnrCode: string = '',
  passengerSelect: boolean = false,
) => ({
  type: ActionTypes.SAVE_SHOPPING_CART,
  cartId: cart.id,
  language,
  storefront,
  pnrCode,
  onSuccess: typeof onSuccess === 'function' ? onSuccess : undefined,
  isMutation: true as const,
  getPromise: sendCart({
    pnrCode,
    cart,
    send: (sent) => ApiService.saveShoppingCart(language, storefront, sent, passengerSelect),
  }),
});

/** Saves the cart; the answer is the cart as the airline holds it, with its new price. */
export const saveShoppingCart = retryable(createSaveCartAction);

/** The check-in or the managed booking that works with a cart, as long as the store holds it. */
const findStoredCart = ({ manageCarts, pnr, shoppingCart }: RootState, cartId: string | null) =>
  manageCarts.pnrs.find(({ cart }) => cart.id === cartId) ??
  (shoppingCart.cartModel.id === cartId
    ? { cart: shoppingCart.cartModel, pnrCode: pnr.pnr.pnrCode }
    : undefined);

/**
 * Asks for the seats or extras that a cart can have. Whoever lays the phone aside for a while finds it expired: it is saved
 * into a new one first, or no other try would bring them.
 */
const fetchWithCartRenewal =
  <Result>(cartId: string, ask: (cartId: string) => Promise<Result>) =>
  async ({ dispatch, getState }: StoreAccess): Promise<Result> => {
    try {
      return await ask(cartId);
    } catch (failure) {
      const isExpired = getIncidentFromAPI(failure).code === IncidentCodes.CART_EXPIRATION_ERROR;
      const held = isExpired && findStoredCart(getState(), cartId);
      if (!held) throw failure;
      const [language, storefront] = [getLanguage(getState()), getStorefront(getState())];
      const save = createSaveCartAction(language, storefront, held.cart, null, held.pnrCode);
      // Whoever has asked may be at another trip by now.
      const saved = await suppressErrorOverlay(dispatch)({ ...save, isBackgroundSave: true });
      if (isFailure(saved)) throw failure;
      dispatch(showLostSeatNotice(saved));
      return ask(saved.id ?? '');
    }
  };

const createSeatmapAction = (
  storefront: string,
  operation: OperationType,
  getCartId: (state: RootState) => string | null,
) => ({
  type: ActionTypes.RETRIEVE_SEATMAPS,
  storefront,
  operation,
  // Whoever asks for other cabins meanwhile, or leaves the seats, gets none of these.
  getPromise: cancelOnChange(({ seatmap }) => seatmap.api)((store) =>
    fetchWithCartRenewal(getCartId(store.getState()) ?? '', (id) =>
      ApiService.getSeatmap(storefront, id, operation),
    )(store),
  ),
});

export const retrieveSeatmap = retryable(
  (storefront: string, cartId: string, operation: OperationType) => ({
    ...createSeatmapAction(storefront, operation, () => cartId),
    cartId,
  }),
);

interface SaveWithSeatmapOptions {
  language: string;
  storefront: string;
  newCart: CartPNR;
  operation: OperationType;
  pnrCode?: string;
  onSaveCartSuccess?: (saved: CartPNR) => void;
}

/** Saves the cart, then reads its cabins anew: those of the cart as it was, where the save was refused. */
export const saveShoppingCartAndRetrieveSeatmap = retryable(
  ({
    language,
    storefront,
    newCart,
    operation,
    pnrCode,
    onSaveCartSuccess,
  }: SaveWithSeatmapOptions): ChainAction<[CartPNR, SeatmapCollectionUIModel]> &
    Pick<SaveWithSeatmapOptions, 'language' | 'storefront' | 'operation'> & {
      cartId: string | null;
    } => ({
    type: ActionTypes.SAVE_SHOPPING_CART_AND_RETRIEVE_SEATMAP,
    cartId: newCart.id,
    language,
    storefront,
    operation,
    asyncActionChain: [
      createSaveCartAction(
        language,
        storefront,
        newCart,
        ({ shoppingCart }) => onSaveCartSuccess?.(shoppingCart.cartModel),
        pnrCode,
      ),
      createSeatmapAction(
        storefront,
        operation,
        ({ shoppingCart: { cartModel, lastSaveFailed } }) =>
          lastSaveFailed ? newCart.id : cartModel.id,
      ),
    ],
  }),
);

export const manageAddBagByBenefit = retryable(
  (
    {
      language,
      storefront,
      shoppingCartUIModel,
      pnrCode = '',
    }: { language: string; storefront: string; shoppingCartUIModel: CartPNR; pnrCode?: string },
    onSuccess?: OnSuccess,
  ) => ({
    type: ActionTypes.MANAGE_ADD_BAG_BY_BENEFIT,
    cartId: shoppingCartUIModel.id,
    language,
    storefront,
    pnrCode,
    onSuccess,
    isMutation: true as const,
    getPromise: sendCart({
      pnrCode,
      cart: shoppingCartUIModel,
      send: (sent) => ApiService.manageAddBagByBenefit(storefront, language, sent),
    }),
  }),
);

/** The extras alone, which are asked for by themselves or together with their words. */
const createAncillariesAction = (
  storefront: string,
  cartId: string,
  operation: OperationType,
  language: string,
) => ({
  type: ActionTypes.RETRIEVE_ANCILLARIES_API,
  storefront,
  cartId,
  operation,
  language,
  getPromise: fetchWithCartRenewal(cartId, (id) =>
    ApiService.getAncillaries(storefront, id, operation, language),
  ),
});

export const _retrieveAncillaries = retryable(
  (...asked: Parameters<typeof createAncillariesAction>) => {
    const { getPromise, ...action } = createAncillariesAction(...asked);
    return { ...action, getPromise: (_state: RootState, store: StoreAccess) => getPromise(store) };
  },
);

/** The extras that the cart can buy, with the words that describe them. */
export const retrieveAncillaries = retryable(
  (
    storefront: string,
    cartId: string,
    operation: OperationType,
    language: string,
    page?: string,
  ) => ({
    type: ActionTypes.RETRIEVE_ANCILLARIES,
    storefront,
    cartId,
    operation,
    language,
    page,
    asyncActions: [
      createAncillariesAction(storefront, cartId, operation, language),
      retrieveAncillaryDescriptions(operation, language, page),
    ],
  }),
);

export const retrieveAncillariesChubb = retryable(
  (storefront: string, pos: string, cartId: string, stateCode?: string) => ({
    type: ActionTypes.RETRIEVE_CHUBB_ANCILLARIES_API,
    storefront,
    cartId,
    stateCode,
    getPromise: () => ApiService.getChubbAncillaries(storefront, pos, cartId, stateCode),
  }),
);

export const removeAncillaries = () => ({ type: REMOVE_ANCILLARIES }) as const;

export const retrieveCarRentalOptions = retryable((pnrCode: string, query: CarQuery) => ({
  type: ActionTypes.RETRIEVE_CAR_RENTAL_OPTIONS,
  // Nobody has asked for the offer.
  failureShownBy: 'screen' as const,
  ...query,
  pnrCode,
  getPromise: () => ApiService.getCarOptions(query),
}));

export const retrieveFormsOfPayment = retryable(
  (storefront: string, cartId: string, operation: OperationType) => ({
    type: ActionTypes.RETRIEVE_FORMS_OF_PAYMENT,
    storefront,
    cartId,
    operation,
    getPromise: () => ApiService.getFormsOfPayment(storefront, cartId, operation),
  }),
);

/** What reducers and analytics read of an order: everything but the cards that pay it. */
const omitPaymentCards = (order: PurchaseOrderUIModel, flow: 'WCI' | 'MYB') => ({
  cartId: order.cartId,
  pnrCode: order.pnrCode,
  operation: order.operation,
  flightType: order.flightType,
  passengers: order.passengers,
  isSavedCC: order.isSavedCC,
  familyFare: order.familyFare,
  isReviewAndPay: order.isReviewAndPay,
  paymentInfo: order.paymentInfo.map(({ paymentAmount }) => ({ paymentAmount })),
  flow,
});

/** What the device keeps of an order beside its cart: what it buys, whose the receipt is, whether it pays a held trip. */
type OrderDetails = Partial<Pick<Order, 'lastName' | 'email' | 'paysHold' | 'things'>>;

const createOrder = (
  { cartId, pnrCode, isReviewAndPay }: PurchaseOrderUIModel,
  flow: 'WCI' | 'MYB',
  { lastName = '', email = '', paysHold, things }: OrderDetails,
): Order => ({
  cartId: cartId ?? '',
  flow,
  subject: pnrCode,
  pnrCode,
  lastName,
  email,
  isPayment: isReviewAndPay,
  ...(paysHold && { paysHold }),
  things,
  sentAt: getDeviceTime(),
});

/**
 * Whether a card was charged is told beside it, and so are a payment that never left, a cart that was renewed, a seat
 * that has gone and a held trip that was paid elsewhere. The overlay tells the rest to who has not left.
 */
const chooseFailureDisplay =
  (purchaseOrder: PurchaseOrderUIModel, { paysHold }: OrderDetails) =>
  (incident: Incident, state: RootState): FailureDisplay =>
    isPaymentInBackground(state, { cartId: purchaseOrder.cartId ?? '' }) ||
    incident.code === IncidentCodes.CART_EXPIRATION_ERROR ||
    incident.code === IncidentCodes.SEAT_TAKEN ||
    (incident.code === IncidentCodes.CART_PAID && paysHold) ||
    (incident.isUnsent && purchaseOrder.isReviewAndPay) ||
    isPossiblyCharged({ incident, purchaseOrder })
      ? 'screen'
      : 'overlay';

// Payments are not kept for a retry: what would repeat them holds the card.

type SubmitPaymentArgs = Parameters<typeof ApiService.submitPaymentManage>;

const submitPayment =
  (flow: 'WCI' | 'MYB', send: (...order: SubmitPaymentArgs) => Promise<OrderResponse>) =>
  (
    storefront: string,
    language: string,
    purchaseOrder: PurchaseOrderUIModel,
    details: OrderDetails = {},
  ) => {
    const order = createOrder(purchaseOrder, flow, details);
    return {
      type: ActionTypes.SUBMIT_PAYMENT,
      storefront,
      language,
      purchaseOrder: omitPaymentCards(purchaseOrder, flow),
      order,
      failureShownBy: chooseFailureDisplay(purchaseOrder, details),
      isMutation: true as const,
      getPromise: async (state: RootState): Promise<OrderResponse> => {
        // The device knows of the order before it leaves, whenever the app ends.
        await flushPersistedState();
        const post = () => send(storefront, language, purchaseOrder, getUserToken(state));
        const find = async () =>
          (await findPurchaseInTrip(order, state)) && {
            paid: createConfirmationFromOrder(purchaseOrder, flow),
          };
        const answer = await (order.isPayment ? sendPayment(post, find) : sendFreeOrder(post));
        const { points } = purchaseOrder;
        return 'paid' in answer ? { paid: answer.paid.change({ points }) } : answer;
      },
    };
  };

export const submitPaymentCheckIn = submitPayment('WCI', (...order) =>
  ApiService.submitPaymentCheckIn(...order),
);

export const submitPaymentManage = submitPayment('MYB', (...order) =>
  ApiService.submitPaymentManage(...order),
);
