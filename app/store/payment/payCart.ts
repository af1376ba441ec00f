import type { MoneyAndPoints } from '#/models/base/money';
import type { CartPNR } from '#/models/cart/CartPNR';
import { PAYMENT_FORM_ID } from '#/models/booking/formIds';
import type { PaymentConfirmation } from '#/models/cart/confirmations';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import type { OrderResponse } from '#/models/cart/orderResponse';
import { getOrderedItemKeys } from '#/models/cart/purchasedItemKeys';
import { PurchaseOrderUIModel } from '#/models/cart/PurchaseOrderUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { destroy } from '#/reducers/form';
import { isActiveCart } from '#/reducers/shoppingCart';
import {
  actionableCodes,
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
import { getUnacknowledgedOrders } from '#/store/orders/orderSelectors';
import { reconcileOrders } from '#/store/orders/reconcileOrders';
import { updateLQPoints } from '#/store/profile/profileActions';
import { refreshProfile } from '#/store/profile/renewSession';
import { getPurchaseStatus, isTripPaid } from '#/store/purchases/purchaseStatus';
import { restrictDispatch } from '#/store/restrictDispatch';
import { getLanguage, getMember, getStorefront } from '#/store/sessionSelectors';
import { refreshTripIfRejected } from '#/store/trips/refreshTripAfterPurchase';
import { expireHold } from '#/store/trips/tripCollectionActions';

import { saveCardToWallet } from './saveCardToWallet';
import { type PaymentResult, rejectLostItems } from './payable';
import { type PaymentEntry, toPaymentInfo } from './paymentEntry';
import { getCartRejection, getPaymentRejection } from './rejectionReasons';

export interface Purchase {
  cart: CartPNR;
  pnrUIModel: Pick<PNRUIModel, 'pnrCode' | 'lastName' | 'flightItineraryType'>;
  entry?: PaymentEntry;
  /** The cart buys a cabin upgrade. Its order always goes to check-in, even for a managed trip. */
  isUpgrade?: boolean;
  /** The order changes the booking and must not check anyone in. */
  isBookingChange?: boolean;
}

export const getCartPrice = (cart: CartPNR): MoneyAndPoints => ({
  money: cart.getCartTotal(),
  points: cart.getTotalShoppingCartPoints(),
  currencyCode: cart.getCartCurrencyCode(),
});

export const isPayment = ({ cart, entry }: Pick<Purchase, 'cart' | 'entry'>): boolean =>
  entry !== undefined || cart.getTotalShoppingCartPoints() > 0;

const getReceiptEmail = (state: RootState, entry?: PaymentEntry): string => {
  const enteredEmail =
    entry?.kind === 'new-card' ? entry.card.email : entry && 'email' in entry && entry.email;
  return enteredEmail || (getMember(state)?.passengerData.email ?? '');
};

const submitOrder =
  (purchase: Purchase): AppThunk<Promise<OrderResponse | Failure>> =>
  (dispatch, getState) => {
    const { cart, pnrUIModel, entry, isUpgrade = false, isBookingChange = false } = purchase;
    const state = getState();
    const [storefront, language] = [getStorefront(state), getLanguage(state)];
    const { CHECKIN, MANAGE, UPGRADE } = OPERATION_TYPES;
    const isManage = cart.type === MANAGE;
    const paymentInfo = entry && toPaymentInfo(entry, cart);
    const operation = isUpgrade && paymentInfo ? UPGRADE : isManage ? MANAGE : CHECKIN;
    const order = new PurchaseOrderUIModel({
      shoppingCartModel: cart,
      paymentInfo,
      formsOfPaymentCollectionModel: state.formsOfPayment.formOfPaymentCollection,
      operation,
      pnrCode: pnrUIModel.pnrCode,
      storefront,
      language,
      flightType: pnrUIModel.flightItineraryType,
      isReviewAndPay: isPayment(purchase),
      isPurchaseOnly: isBookingChange && !isManage,
    });
    const details = {
      lastName: pnrUIModel.lastName ?? '',
      // Free orders get no receipt.
      email: isPayment(purchase) ? getReceiptEmail(state, entry) : '',
      paysHold: getPurchaseStatus(state, pnrUIModel.pnrCode).kind === 'held',
      things: cart.getTravelerArray().flatMap(getOrderedItemKeys),
      price: getCartPrice(cart),
    };
    const submit = operation === MANAGE ? submitPaymentManage : submitPaymentCheckIn;
    return dispatch(submit(storefront, language, order, details));
  };

const updateAfterPayment =
  ({ cart, entry }: Purchase, payer: ReturnType<typeof getMember>): AppThunk =>
  (dispatch, getState) => {
    void dispatch(reconcileOrders());
    dispatch(destroy(PAYMENT_FORM_ID));
    const now = getMember(getState());
    // Another member may be signed in by now.
    const member = now?.ffNumber === payer?.ffNumber ? now : undefined;
    const balance = payer?.account.balance ?? 0;
    const points = cart.getTotalShoppingCartPoints();
    // If the response was late, the profile may already have the new balance.
    if (member && points > 0)
      dispatch(updateLQPoints(Math.min(balance - points, member.account.balance ?? 0)));
    if (entry?.kind === 'new-card' && entry.shouldSaveCard && member)
      dispatch(saveCardToWallet(entry.card));
  };

const toPaymentResult = (purchase: Purchase, failure: Failure): PaymentResult<never> => {
  const { incident } = failure;
  const getRejection = isPayment(purchase) ? getPaymentRejection : getCartRejection;
  const rejectionReason = getRejection(incident);
  if (rejectionReason) return { kind: 'refused', rejectionReason, failure };
  return isPayment(purchase) && incident.verdict === 'unknown'
    ? { kind: 'ended', blockReason: 'perhaps-charged' }
    : { kind: 'failed', failure };
};

/**
 * True if the airline rejects a free check-in as incomplete. A second device that checks in another
 * traveler of the trip can overwrite the details that were entered on this one.
 */
const lacksDetails = (purchase: Purchase, { actionable }: Incident): boolean =>
  !isPayment(purchase) && actionable === actionableCodes.FIX;

const resaveCart =
  ({ cart, pnrUIModel }: Purchase): AppThunk<Promise<CartPNR | Failure>> =>
  (dispatch, getState) => {
    const [language, storefront] = [getLanguage(getState()), getStorefront(getState())];
    const save = saveShoppingCart({ language, storefront, cart, pnrCode: pnrUIModel.pnrCode });
    // A user who didn't wait for the response may already be at another trip.
    return dispatch({ ...save, isBackgroundSave: true });
  };

/**
 * Orders a cart of check-in or manage booking, free ones too. If the cart has expired or lacks
 * details, or its price or seats have changed, it is saved again afterwards, for the next attempt. It
 * may have another price then. Items that the saved cart lacks are returned.
 */
export const payCart =
  (purchase: Purchase): AppThunk<Promise<PaymentResult<PaymentConfirmation>>> =>
  async (dispatch, getState) => {
    const { cart, pnrUIModel } = purchase;
    const { lastSaveFailed } = getState().shoppingCart;
    // The airline may have applied the failed save, and would then sell items that the user no
    // longer sees.
    if (lastSaveFailed && isActiveCart(getState(), cart)) {
      const saved = await dispatch(resaveCart(purchase));
      if (isFailure(saved)) return toPaymentResult(purchase, saved);
      const rejection = rejectLostItems(saved);
      if (rejection) return rejection;
    }
    const payer = getMember(getState());
    const response = await dispatch(submitOrder(purchase));
    if (!isFailure(response)) {
      if (!('paid' in response))
        return { kind: 'refused', rejectionReason: response.rejectionReason };
      dispatch(updateAfterPayment(purchase, payer));
      return { kind: 'paid', paid: response.paid };
    }
    const code = String(response.incident.code);
    // The points were spent elsewhere.
    if (code === IncidentCodes.POINTS_MISSING) void dispatch(refreshProfile());
    dispatch(refreshTripIfRejected(pnrUIModel.pnrCode, response));
    const result = toPaymentResult(purchase, response);
    const hasLeft = getUnacknowledgedOrders(getState()).some(({ cartId }) => cartId === cart.id);
    const needsSave =
      getCartRejection(response.incident) || lacksDetails(purchase, response.incident);
    if (!needsSave || hasLeft) return result;
    const { pnrCode } = pnrUIModel;
    // The checkout explains that the hold has expired.
    const hasHoldExpired = (incident: Incident) =>
      isNotFound(incident) && !isTripPaid(getState(), pnrCode);
    const renewed = await restrictDispatch(dispatch, {
      showsFailure: (incident) => !isServerUnavailable(incident) && !hasHoldExpired(incident),
    })(resaveCart(purchase));
    if (!isFailure(renewed)) return rejectLostItems(renewed) ?? result;
    if (hasHoldExpired(renewed.incident)) dispatch(expireHold(pnrCode));
    // If the airline can't be reached, the old cart stays, and the next attempt renews it.
    return isServerUnavailable(renewed.incident) ? result : toPaymentResult(purchase, renewed);
  };
