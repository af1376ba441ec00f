import { lacksSeat } from '#/store/lostSeat';
import type { CartPNR } from '#/models/cart/CartPNR';
import { PAYMENT_FORM_ID } from '#/models/booking/formIds';
import type { PaymentConfirmation } from '#/models/cart/confirmations';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import type { OrderAnswer } from '#/models/cart/orderAnswer';
import { listOrdered } from '#/models/cart/ownedThings';
import { PurchaseOrderUIModel } from '#/models/cart/PurchaseOrderUIModel';
import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { destroy } from '#/reducers/form';
import { isInView } from '#/reducers/shoppingCart';
import { type Incident, IncidentCodes, isAirlineDown, isNotFound } from '#/services/incidents';
import { type AppThunk, type Failure, isFailure, type RootState } from '#/store/asyncActions';
import {
  saveShoppingCart,
  submitPaymentCheckIn,
  submitPaymentManage,
} from '#/store/api/cartActions';
import { setResevationStatusMyTrips, updateLQPoints } from '#/store/api/profileActions';
import { readMember } from '#/store/api/renewSession';
import { endHold } from '#/store/api/tripCollectionActions';
import { getUntoldOrders, hasOpenOrder } from '#/store/orders/orderSelectors';
import { settleOrders } from '#/store/orders/settleOrders';
import { getPurchaseStatus, isTripPaid } from '#/store/purchases/purchaseStatus';
import { getLanguage, getMember, getStorefront } from '#/store/sessionSelectors';
import { shownByScreen } from '#/store/shownByScreen';
import { readIfRefused } from '#/store/trips/readChangedTrip';

import { keepCard } from './keepCard';
import type { PaymentOutcome, Refusal } from './payable';
import { type PaymentEntry, toPaymentInfo } from './paymentEntry';

export interface Purchase {
  cart: CartPNR;
  pnrUIModel: Pick<PNRUIModel, 'pnrCode' | 'lastName' | 'flightItineraryType'>;
  /** Left out where nothing is due. */
  entry?: PaymentEntry;
  /** A cabin upgrade, which check-in sells whatever the cart is of. */
  isUpgrade?: boolean;
  /** Changes what is booked, and checks nobody in. */
  isChange?: boolean;
}

/** Whether it costs money or points. */
export const isPayment = ({ cart, entry }: Pick<Purchase, 'cart' | 'entry'>): boolean =>
  entry !== undefined || cart.getTotalShoppingCartPoints() > 0;

const awaitsPayment = (state: RootState, pnrCode: string): boolean =>
  getPurchaseStatus(state, pnrCode).kind === 'held';

const getReceiptEmail = (state: RootState, entry?: PaymentEntry): string => {
  const given =
    entry?.kind === 'new-card' ? entry.card.email : entry && 'email' in entry && entry.email;
  return given || (getMember(state)?.passengerData.email ?? '');
};

const submitOrder =
  (purchase: Purchase): AppThunk<Promise<OrderAnswer | Failure>> =>
  (dispatch, getState) => {
    const { cart, pnrUIModel, entry, isUpgrade = false, isChange = false } = purchase;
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
      onlyBuys: isChange && !isManage,
    });
    const details = {
      lastName: pnrUIModel.lastName ?? '',
      // Who buys without paying gets no receipt.
      email: isPayment(purchase) ? getReceiptEmail(state, entry) : '',
      paysHold: awaitsPayment(state, pnrUIModel.pnrCode),
      things: cart.getTravelerArray().flatMap(listOrdered),
    };
    return isManage && !(isUpgrade && paymentInfo)
      ? dispatch(submitPaymentManage(storefront, language, order, details))
      : dispatch(submitPaymentCheckIn(storefront, language, order, details));
  };

/** What follows a purchase and holds nobody up: the receipt and what was bought, the points that are left, the wallet. */
const followUp =
  ({ cart, entry }: Purchase, payer: UserProfileUIModel | null | undefined): AppThunk =>
  (dispatch, getState) => {
    void dispatch(settleOrders());
    dispatch(destroy(PAYMENT_FORM_ID));
    const now = getMember(getState());
    // Somebody else may be signed in by now.
    const member = now?.ffNumber === payer?.ffNumber ? now : undefined;
    const balance = payer?.account.balance ?? 0;
    const points = cart.getTotalShoppingCartPoints();
    // Where the answer came late, the profile may have been read meanwhile, without the points.
    if (member && points > 0)
      dispatch(updateLQPoints(Math.min(balance - points, member.account.balance ?? 0)));
    if (entry?.kind === 'new-card' && entry.isToBeKept && member) dispatch(keepCard(entry.card));
  };

/** Why a cart could not be saved or ordered. A free one charges nobody, whatever became of it. */
const describeFailure =
  (purchase: Purchase, failure: Failure): AppThunk<PaymentOutcome<never>> =>
  (_dispatch, getState) => {
    const refused = (refusal: Refusal) => ({ kind: 'refused', refusal, failure }) as const;
    const code = String(failure.incident.code);
    if (code === IncidentCodes.SEAT_TAKEN) return refused('seat-taken');
    if (code === IncidentCodes.CART_EXPIRATION_ERROR) return refused('expired');
    if (!isPayment(purchase)) return { kind: 'failed', failure };
    const isUnclear = hasOpenOrder(getState(), purchase.pnrUIModel.pnrCode);
    if (isUnclear) return { kind: 'ended', ending: 'perhaps-charged' };
    return failure.incident.isUnsent ? refused('unsent') : { kind: 'failed', failure };
  };

/** After these the cart has expired or changed. Nothing was charged. */
const RENEWED_AFTER: readonly string[] = [
  IncidentCodes.CART_EXPIRATION_ERROR,
  IncidentCodes.PRICE_CHANGED,
  IncidentCodes.SEAT_TAKEN,
];

const saveAgain =
  ({ cart, pnrUIModel }: Purchase): AppThunk<Promise<CartPNR | Failure>> =>
  (dispatch, getState) => {
    const [language, storefront] = [getLanguage(getState()), getStorefront(getState())];
    const save = saveShoppingCart(language, storefront, cart, null, pnrUIModel.pnrCode);
    // Whoever did not wait for the answer may be choosing for another trip by now.
    return dispatch({ ...save, isLate: true });
  };

/**
 * Pays a cart of check-in or manage booking, or buys one in which nothing is due. A lost connection
 * is waited for, and the trip then tells what became of the order. In place of a cart that has expired,
 * or whose price or seats are no longer right, stands a new one afterwards, which may cost something else.
 */
export const payCart =
  (purchase: Purchase): AppThunk<Promise<PaymentOutcome<PaymentConfirmation>>> =>
  async (dispatch, getState) => {
    const { cart, pnrUIModel } = purchase;
    const { lastSaveFailed } = getState().shoppingCart;
    // The airline may have heard of it all the same, and would sell what is not in the cart that is seen.
    if (lastSaveFailed && isInView(getState(), cart)) {
      const saved = await dispatch(saveAgain(purchase));
      if (isFailure(saved)) return dispatch(describeFailure(purchase, saved));
      if (lacksSeat(saved)) return { kind: 'refused', refusal: 'seat-taken' };
    }
    const payer = getMember(getState());
    const answer = await dispatch(submitOrder(purchase));
    if (!isFailure(answer)) {
      if (!('paid' in answer)) return { kind: 'refused', refusal: answer.refusal };
      dispatch(followUp(purchase, payer));
      return { kind: 'paid', paid: answer.paid };
    }
    const code = String(answer.incident.code);
    // They were spent elsewhere.
    if (code === IncidentCodes.POINTS_MISSING) void dispatch(readMember());
    // Somebody has paid it elsewhere: its checkout says so.
    if (code === IncidentCodes.CART_PAID && awaitsPayment(getState(), pnrUIModel.pnrCode)) {
      dispatch(setResevationStatusMyTrips(pnrUIModel.pnrCode, 'PAID'));
    }
    dispatch(readIfRefused(pnrUIModel.pnrCode, answer));
    const outcome = dispatch(describeFailure(purchase, answer));
    // Home tells it to whoever has left.
    const isLeft = getUntoldOrders(getState()).some(({ cartId }) => cartId === cart.id);
    if (!RENEWED_AFTER.includes(code) || isLeft) return outcome;
    const { pnrCode } = pnrUIModel;
    // Nobody has paid it in time: its checkout says so.
    const hasLapsed = (incident: Incident) =>
      isNotFound(incident) && !isTripPaid(getState(), pnrCode);
    const renewed = await shownByScreen(
      dispatch,
      (incident) => isAirlineDown(incident) || hasLapsed(incident),
    )(saveAgain(purchase));
    if (!isFailure(renewed)) {
      return lacksSeat(renewed) ? { kind: 'refused', refusal: 'seat-taken' } : outcome;
    }
    if (hasLapsed(renewed.incident)) dispatch(endHold(pnrCode));
    // Without an airline the old cart stays, which the next try renews.
    return isAirlineDown(renewed.incident) ? outcome : dispatch(describeFailure(purchase, renewed));
  };
