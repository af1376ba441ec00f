import { type CartPNR } from '#/models/cart/CartPNR';
import { createConfirmationFromOrder } from '#/models/cart/createConfirmationFromOrder';
import { type OperationType } from '#/models/cart/operationTypes';
import type { OrderResponse } from '#/models/cart/orderResponse';
import { type PurchaseOrderUIModel } from '#/models/cart/PurchaseOrderUIModel';
import type { SeatmapCollectionUIModel } from '#/models/cart/seatmaps';
import { now } from '#/platform/clock';
import type { Order } from '#/models/purchases/order';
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
import { showLostItems } from '#/store/cart/lostItems';
import { isPaymentInBackground } from '#/store/orders/orderSelectors';
import { sendFreeOrder, sendPayment } from '#/store/orders/sendOrder';
import { getCartRejection, getPaymentRejection } from '#/store/payment/rejectionReasons';
import { flushPersistedState } from '#/store/persistence/storeWriter';
import { restrictDispatch } from '#/store/restrictDispatch';
import { getLanguage, getStorefront, getUserToken } from '#/store/sessionSelectors';

import { isSameOwner, isUnchanged, retryable } from './asyncHelpers';
import { retrieveAncillaryDescriptions } from './contentActions';
import { sendCart } from './sendCart';

type OnSuccess = (state: RootState, store: StoreAccess) => void;

interface SaveCartOptions {
  language: string;
  storefront: string;
  cart: CartPNR;
  pnrCode?: string;
  passengerSelect?: boolean;
  onSuccess?: OnSuccess;
}

const createSaveCartAction = ({
  language,
  storefront,
  cart,
  pnrCode = '',
  passengerSelect = false,
  onSuccess,
}: SaveCartOptions) => ({
  type: ActionTypes.SAVE_SHOPPING_CART,
  cartId: cart.id,
  language,
  storefront,
  pnrCode,
  onSuccess,
  isMutation: true as const,
  getPromise: sendCart({
    pnrCode,
    cart,
    send: (cartToSend) =>
      ApiService.saveShoppingCart(language, storefront, cartToSend, passengerSelect),
  }),
  isCurrent: isSameOwner,
});

export const saveShoppingCart = retryable(createSaveCartAction);

const findStoredCart = ({ manageCarts, pnr, shoppingCart }: RootState, cartId: string | null) =>
  manageCarts.pnrs.find(({ cart }) => cart.id === cartId) ??
  (shoppingCart.cartModel.id === cartId
    ? { cart: shoppingCart.cartModel, pnrCode: pnr.pnr.pnrCode }
    : undefined);

/**
 * Fetches the seats or ancillaries of a cart. If the cart has expired while the device was not
 * used, its content is first saved into a new cart.
 */
const fetchWithCartRenewal =
  <Result>(cartId: string, fetchForCart: (cartId: string) => Promise<Result>) =>
  async ({ dispatch, getState }: StoreAccess): Promise<Result> => {
    try {
      return await fetchForCart(cartId);
    } catch (failure) {
      const isExpired = getIncidentFromAPI(failure).code === IncidentCodes.CART_EXPIRATION_ERROR;
      const storedCart = isExpired && findStoredCart(getState(), cartId);
      if (!storedCart) throw failure;
      const [language, storefront] = [getLanguage(getState()), getStorefront(getState())];
      const save = createSaveCartAction({
        language,
        storefront,
        cart: storedCart.cart,
        pnrCode: storedCart.pnrCode,
      });
      // The user may have opened another trip meanwhile.
      const result = await restrictDispatch(dispatch, { showsFailure: false })({
        ...save,
        isBackgroundSave: true,
      });
      if (isFailure(result)) throw failure;
      dispatch(showLostItems(result));
      return fetchForCart(result.id ?? '');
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
  getPromise: (state: RootState, store: StoreAccess) =>
    fetchWithCartRenewal(getCartId(state) ?? '', (id) =>
      ApiService.getSeatmap(storefront, id, operation),
    )(store),
  // The user may open other seat maps meanwhile, or leave the seats.
  isCurrent: isUnchanged(({ seatmap }) => seatmap.api),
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
      createSaveCartAction({
        language,
        storefront,
        cart: newCart,
        pnrCode,
        onSuccess: ({ shoppingCart }) => onSaveCartSuccess?.(shoppingCart.cartModel),
      }),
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
      send: (cartToSend) => ApiService.manageAddBagByBenefit(storefront, language, cartToSend),
    }),
    isCurrent: isSameOwner,
  }),
);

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
  (...args: Parameters<typeof createAncillariesAction>) => {
    const { getPromise, ...action } = createAncillariesAction(...args);
    return { ...action, getPromise: (_state: RootState, store: StoreAccess) => getPromise(store) };
  },
);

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
  // The user has not requested this offer, so a failure opens no overlay.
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

type OrderDetails = Partial<Pick<Order, 'lastName' | 'email' | 'paysHold' | 'things' | 'price'>>;

const createOrder = (
  { cartId, pnrCode, isReviewAndPay }: PurchaseOrderUIModel,
  flow: 'WCI' | 'MYB',
  { lastName = '', email = '', paysHold, things, price }: OrderDetails,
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
  price,
  sentAt: now().getTime(),
});

/**
 * The payment screen itself shows why an order was rejected, an uncertain charge, and a hold that
 * was paid before. The error overlay shows all other errors, unless the user has left the payment.
 */
const chooseFailureDisplay =
  ({ cartId, isReviewAndPay }: PurchaseOrderUIModel, { paysHold }: OrderDetails) =>
  (incident: Incident, state: RootState): FailureDisplay =>
    isPaymentInBackground(state, { cartId: cartId ?? '' }) ||
    getCartRejection(incident) ||
    (incident.verdict === 'paid' && paysHold) ||
    (isReviewAndPay && (getPaymentRejection(incident) || incident.verdict === 'unknown'))
      ? 'screen'
      : 'overlay';

// Payments cannot be retried, because a retry would have to store the card.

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
      getPromise: async (state: RootState, store: StoreAccess): Promise<OrderResponse> => {
        // Write the order to the device before it is sent: the app may end before the response
        // arrives.
        await flushPersistedState();
        const post = () => send(storefront, language, purchaseOrder, getUserToken(state));
        const response = await (order.isPayment
          ? sendPayment(
              order,
              post,
              ({ trip }) => ({ paid: createConfirmationFromOrder(purchaseOrder, flow, trip) }),
              store,
            )
          : sendFreeOrder(post));
        if (!('paid' in response)) return response;
        const { points, currencyTotal } = purchaseOrder;
        const { cart } = response.paid;
        const hasPrice = Number.isFinite(cart.currencyTotal.total);
        const paidCart = hasPrice ? cart : cart.change({ currencyTotal });
        return { paid: response.paid.change({ points, cart: paidCart }) };
      },
    };
  };

export const submitPaymentCheckIn = submitPayment('WCI', (...order) =>
  ApiService.submitPaymentCheckIn(...order),
);

export const submitPaymentManage = submitPayment('MYB', (...order) =>
  ApiService.submitPaymentManage(...order),
);
