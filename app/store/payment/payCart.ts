import { hasLostSeat } from '#/store/lostSeat';
import type { MoneyAndPoints } from '#/models/base/money';
import type { CartPNR } from '#/models/cart/CartPNR';
import { PAYMENT_FORM_ID } from '#/models/booking/formIds';
import type { PaymentConfirmation } from '#/models/cart/confirmations';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import type { OrderResponse } from '#/models/cart/orderResponse';
import { getOrderedItemKeys } from '#/models/cart/purchasedItemKeys';
import { PurchaseOrderUIModel } from '#/models/cart/PurchaseOrderUIModel';
import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { destroy } from '#/reducers/form';
import { isActiveCart } from '#/reducers/shoppingCart';
import {
  type Incident,
  IncidentCodes,
  isServerUnavailable,
  isNotFound,
} from '#/services/incidents';
import { type AppThunk, type Failure, isFailure, type RootState } from '#/store/asyncActions';
import {
  saveShoppingCart,
  submitPaymentCheckIn,
  submitPaymentManage,
} from '#/store/api/cartActions';
import { updateLQPoints } from '#/store/api/profileActions';
import { refreshProfile } from '#/store/api/renewSession';
import { expireHold } from '#/store/api/tripCollectionActions';
import { getUnacknowledgedOrders } from '#/store/orders/orderSelectors';
import { reconcileOrders } from '#/store/orders/reconcileOrders';
import { getPurchaseStatus, isTripPaid } from '#/store/purchases/purchaseStatus';
import { restrictDispatch } from '#/store/restrictDispatch';
import { getLanguage, getMember, getStorefront } from '#/store/sessionSelectors';
import { refreshTripIfRejected } from '#/store/trips/refreshTripAfterPurchase';

import { saveCardToWallet } from './saveCardToWallet';
import type { PaymentResult, PaymentRejectionReason } from './payable';
import { type PaymentEntry, toPaymentInfo } from './paymentEntry';

export interface Purchase {
  cart: CartPNR;
  pnrUIModel: Pick<PNRUIModel, 'pnrCode' | 'lastName' | 'flightItineraryType'>;
  /** Left out where nothing is due. */
  entry?: PaymentEntry;
  /** A cabin upgrade, which check-in sells whatever the cart is of. */
  isUpgrade?: boolean;
  /** Changes what is booked, and checks nobody in. */
  isBookingChange?: boolean;
}

export const getCartPrice = (cart: CartPNR): MoneyAndPoints => ({
  money: cart.getCartTotal(),
  points: cart.getTotalShoppingCartPoints(),
  currencyCode: cart.getCartCurrencyCode(),
});

/** Whether it costs money or points. */
export const isPayment = ({ cart, entry }: Pick<Purchase, 'cart' | 'entry'>): boolean =>
  entry !== undefined || cart.getTotalShoppingCartPoints() > 0;

const isOnHold = (state: RootState, pnrCode: string): boolean =>
  getPurchaseStatus(state, pnrCode).kind === 'held';

const getReceiptEmail = (state: RootState, entry?: PaymentEntry): string => {
  const given =
    entry?.kind === 'new-card' ? entry.card.email : entry && 'email' in entry && entry.email;
  return given || (getMember(state)?.passengerData.email ?? '');
};

const submitOrder =
  (purchase: Purchase): AppThunk<Promise<OrderResponse | Failure>> =>
  (dispatch, getState) => {
    const { cart, pnrUIModel, entry, isUpgrade = false, isBookingChange = false } = purchase;
    const state = getState();
    const [storefront, language] = [getStorefront(state), getLanguage(state)];
    const isManage = cart.type === OPERATION_TYPES.MANAGE;
    const operation = isManage ? OPERATION_TYPES.MANAGE : OPERATION_TYPES.CHECKIN;
    const paymentInfo = entry && toPaymentInfo(entry, cart);
    const order = new PurchaseOrderUIModel({
      shoppingCartModel: cart,
      paymentInfo,
      formsOfPaymentCollectionModel: state.formsOfPayment.formOfPaymentCollection,
      operation: isUpgrade && paymentInfo ? OPERATION_TYPES.UPGRADE : operation,
      pnrCode: pnrUIModel.pnrCode,
      storefront,
      language,
      flightType: pnrUIModel.flightItineraryType,
      isReviewAndPay: isPayment(purchase),
      isPurchaseOnly: isBookingChange && !isManage,
    });
    const details = {
      lastName: pnrUIModel.lastName ?? '',
      // Who buys without paying gets no receipt.
      email: isPayment(purchase) ? getReceiptEmail(state, entry) : '',
      paysHold: isOnHold(state, pnrUIModel.pnrCode),
      things: cart.getTravelerArray().flatMap(getOrderedItemKeys),
      price: getCartPrice(cart),
    };
    return isManage && !(isUpgrade && paymentInfo)
      ? dispatch(submitPaymentManage(storefront, language, order, details))
      : dispatch(submitPaymentCheckIn(storefront, language, order, details));
  };

/** What follows a purchase and holds nobody up: the receipt and what was bought, the points that are left, the wallet. */
const followUp =
  ({ cart, entry }: Purchase, payer: UserProfileUIModel | null | undefined): AppThunk =>
  (dispatch, getState) => {
    void dispatch(reconcileOrders());
    dispatch(destroy(PAYMENT_FORM_ID));
    const now = getMember(getState());
    // Somebody else may be signed in by now.
    const member = now?.ffNumber === payer?.ffNumber ? now : undefined;
    const balance = payer?.account.balance ?? 0;
    const points = cart.getTotalShoppingCartPoints();
    // Where the answer came late, the profile may have been read meanwhile, without the points.
    if (member && points > 0)
      dispatch(updateLQPoints(Math.min(balance - points, member.account.balance ?? 0)));
    if (entry?.kind === 'new-card' && entry.shouldSaveCard && member)
      dispatch(saveCardToWallet(entry.card));
  };

/** Why a cart could not be saved or ordered. A free one charges nobody, whatever became of it. */
const toPaymentResult = (purchase: Purchase, failure: Failure): PaymentResult<never> => {
  const refused = (rejectionReason: PaymentRejectionReason) =>
    ({ kind: 'refused', rejectionReason, failure }) as const;
  const code = String(failure.incident.code);
  if (code === IncidentCodes.SEAT_TAKEN) return refused('seat-taken');
  if (code === IncidentCodes.CART_EXPIRATION_ERROR) return refused('expired');
  if (!isPayment(purchase)) return { kind: 'failed', failure };
  if (failure.incident.verdict === 'unknown')
    return { kind: 'ended', blockReason: 'perhaps-charged' };
  return failure.incident.isUnsent ? refused('unsent') : { kind: 'failed', failure };
};

/** After these the cart has expired or changed. Nothing was charged. */
const CART_RENEWAL_CODES: readonly string[] = [
  IncidentCodes.CART_EXPIRATION_ERROR,
  IncidentCodes.PRICE_CHANGED,
  IncidentCodes.SEAT_TAKEN,
];

const resaveCart =
  ({ cart, pnrUIModel }: Purchase): AppThunk<Promise<CartPNR | Failure>> =>
  (dispatch, getState) => {
    const [language, storefront] = [getLanguage(getState()), getStorefront(getState())];
    const save = saveShoppingCart(language, storefront, cart, null, pnrUIModel.pnrCode);
    // Whoever did not wait for the answer may be choosing for another trip by now.
    return dispatch({ ...save, isBackgroundSave: true });
  };

/**
 * Pays a cart of check-in or manage booking, or buys one in which nothing is due. A lost connection
 * is waited for, and the trip then tells what became of the order. In place of a cart that has expired,
 * or whose price or seats are no longer right, stands a new one afterwards, which may cost something else.
 */
export const payCart =
  (purchase: Purchase): AppThunk<Promise<PaymentResult<PaymentConfirmation>>> =>
  async (dispatch, getState) => {
    const { cart, pnrUIModel } = purchase;
    const { lastSaveFailed } = getState().shoppingCart;
    // The airline may have heard of it all the same, and would sell what is not in the cart that is seen.
    if (lastSaveFailed && isActiveCart(getState(), cart)) {
      const saved = await dispatch(resaveCart(purchase));
      if (isFailure(saved)) return toPaymentResult(purchase, saved);
      if (hasLostSeat(saved)) return { kind: 'refused', rejectionReason: 'seat-taken' };
    }
    const payer = getMember(getState());
    const answer = await dispatch(submitOrder(purchase));
    if (!isFailure(answer)) {
      if (!('paid' in answer)) return { kind: 'refused', rejectionReason: answer.rejectionReason };
      dispatch(followUp(purchase, payer));
      return { kind: 'paid', paid: answer.paid };
    }
    const code = String(answer.incident.code);
    // They were spent elsewhere.
    if (code === IncidentCodes.POINTS_MISSING) void dispatch(refreshProfile());
    dispatch(refreshTripIfRejected(pnrUIModel.pnrCode, answer));
    const outcome = toPaymentResult(purchase, answer);
    // Home tells it to whoever has left.
    const isLeft = getUnacknowledgedOrders(getState()).some(({ cartId }) => cartId === cart.id);
    if (!CART_RENEWAL_CODES.includes(code) || isLeft) return outcome;
    const { pnrCode } = pnrUIModel;
    // Nobody has paid it in time: its checkout says so.
    const hasLapsed = (incident: Incident) =>
      isNotFound(incident) && !isTripPaid(getState(), pnrCode);
    const renewed = await restrictDispatch(dispatch, {
      showsFailure: (incident) => !isServerUnavailable(incident) && !hasLapsed(incident),
    })(resaveCart(purchase));
    if (!isFailure(renewed)) {
      return hasLostSeat(renewed) ? { kind: 'refused', rejectionReason: 'seat-taken' } : outcome;
    }
    if (hasLapsed(renewed.incident)) dispatch(expireHold(pnrCode));
    // Without an airline the old cart stays, which the next try renews.
    return isServerUnavailable(renewed.incident) ? outcome : toPaymentResult(purchase, renewed);
  };
