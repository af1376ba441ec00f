import type { MoneyAndPoints } from '#/models/base/money';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { PAYMENT_FORM_ID } from '#/models/booking/formIds';
import { SINGLE_PAYMENT } from '#/models/booking/financing';
import { mayShareTravelers } from '#/models/booking/paidBooking';
import { readPaymentMethod } from '#/models/booking/paymentSummary';
import type { BookingPurchase } from '#/models/booking/PurchaseOrderTransformer';
import { FORMS_OF_PAYMENT_CLASSES } from '#/models/cart/paymentClasses';
import {
  formatCardExpDateToApidDate,
  formatFormPhoneToApi,
  getCardCode,
} from '#/models/profile/cardHelpers';
import type { SentOrder } from '#/models/purchases/order';
import { waitForConnection } from '#/platform/network/waitForConnection';
import { destroy } from '#/reducers/form';
import type { BookingPayment } from '#/services/api/booking';
import { type Incident, IncidentCodes, isServerUnavailable } from '#/services/incidents';
import {
  getBookingSubject,
  retrieveBookingPaymentMethods,
  submitBookingPayment,
} from '#/store/api/bookingActions';
import { type AppThunk, type Failure, isFailure, type RootState } from '#/store/asyncActions';
import { saveBookingCart } from '#/store/booking/bookingCart';
import { setIsUsingSavedCard } from '#/store/booking/bookingFlowActions';
import { getCartWithCurrentTravelers } from '#/store/booking/bookingTravelers';
import { reconcileOrders } from '#/store/orders/reconcileOrders';
import { payOnce } from '#/store/orders/payOnce';
import { restrictDispatch } from '#/store/restrictDispatch';
import {
  getLanguage,
  getMemberNumber,
  getStorefront,
  getUserToken,
} from '#/store/sessionSelectors';
import { getAllPNRFromTripCollection } from '#/store/trips/reservationSelectors';

import { saveCardToWallet } from './saveCardToWallet';
import { getBlockReason, type Payable, type PaymentResult, rejectLostItems } from './payable';
import type { NewCard, PaymentEntry } from './paymentEntry';
import { getBookingRejection } from './rejectionReasons';

type Cart = BookingShoppingCartUIModel;
type PaymentFields = Pick<BookingPayment, 'paymentType' | 'paymentInfo'>;

const NO_BANK = 'noBankName';

const toPaymentCard = ({ cvc: _code, phone, expiryDate, ...card }: NewCard) => ({
  ...card,
  cardCode: getCardCode(card.cardType),
  expiryDate: formatCardExpDateToApidDate(expiryDate),
  phone: formatFormPhoneToApi(phone),
});

const toPayment = (entry: PaymentEntry): PaymentFields => {
  switch (entry.kind) {
    case 'new-card':
    case 'saved-card': {
      const { bank = NO_BANK, installments = SINGLE_PAYMENT } = entry;
      const isNew = entry.kind === 'new-card';
      return {
        paymentType: 'CARD',
        paymentInfo: {
          paymentCard: isNew ? toPaymentCard(entry.card) : entry.card,
          securityCode: isNew ? entry.card.cvc : entry.securityCode,
          bank,
          installments,
        },
      };
    }
    case 'gift-card': {
      const { cardCode, email, expiryDate } = entry;
      const paymentCard = { cardCode, email, expiryDate: formatCardExpDateToApidDate(expiryDate) };
      return { paymentType: 'GIFTCARD', paymentInfo: { paymentCard } };
    }
    case 'cash':
      return { paymentType: 'CASH', paymentInfo: entry.fee ?? {} };
  }
};

const SAVE_RETRY_DELAY_MS = 2500;

const isPaidBefore = ({ code }: Incident): boolean => code === IncidentCodes.CART_PAID;

/** Saves the cart that is about to be paid, and once more after a bad connection: saving charges nothing. */
const saveBeforePayment =
  (cart: Cart): AppThunk<ReturnType<ReturnType<typeof saveBookingCart>>> =>
  async (dispatch) => {
    const showsFailure = (incident: Incident) =>
      !isServerUnavailable(incident) && !isPaidBefore(incident);
    const save = () => restrictDispatch(dispatch, { showsFailure })(saveBookingCart(cart));
    const saved = await save();
    if (!isFailure(saved) || saved.incident.isSilent || !isServerUnavailable(saved.incident))
      return saved;
    await waitForConnection(SAVE_RETRY_DELAY_MS);
    return save();
  };

const createOrderAction = (
  state: RootState,
  cart: Cart,
  price: MoneyAndPoints,
  entry: PaymentEntry,
) =>
  submitBookingPayment(
    getStorefront(state),
    getLanguage(state),
    {
      ...toPayment(entry),
      model: cart,
      // The airline adds the fees of the plan or of cash by itself.
      currentTotal: cart.getTotal(),
      currency: cart.getCurrencyCode() ?? '',
    },
    getUserToken(state),
    {
      price,
      knownTrips: [...getAllPNRFromTripCollection(state), ...state.profile.myTrips].map(
        ({ pnrCode }) => pnrCode,
      ),
    },
  );

const findBooking =
  (cart: Cart): AppThunk<Promise<PaymentResult<BookingPurchase>>> =>
  async (dispatch, getState) => {
    await dispatch(reconcileOrders());
    const order = getState().orders.find(({ cartId }) => cartId === cart.getCartId());
    if (order?.purchase) return { kind: 'paid', paid: order.purchase };
    if (order?.state === 'refused') return { kind: 'refused', rejectionReason: 'declined' };
    const blockReason = order?.state === 'paid' ? 'already-paid' : getBlockReason(order);
    return { kind: 'ended', blockReason };
  };

const handleFailure =
  (cart: Cart, failure: Failure): AppThunk<Promise<PaymentResult<BookingPurchase>>> =>
  async (dispatch) => {
    const { verdict } = failure.incident;
    if (verdict === 'paid' || verdict === 'unknown') return dispatch(findBooking(cart));
    const rejectionReason = getBookingRejection(failure.incident);
    if (rejectionReason === 'items-lost' || rejectionReason === 'price-changed') {
      // The response is the cart as it can be paid for now: at another price, or without an item.
      const quietly = restrictDispatch(dispatch, { showsFailure: false });
      const saved = await quietly(saveBookingCart(cart));
      const rejection = isFailure(saved) ? undefined : rejectLostItems(saved);
      if (rejection) return rejection;
    }
    return rejectionReason ? { kind: 'refused', rejectionReason } : { kind: 'failed', failure };
  };

const submit =
  (
    cart: Cart,
    price: MoneyAndPoints,
    corrected: Cart,
    entry?: PaymentEntry,
  ): AppThunk<Promise<PaymentResult<BookingPurchase>>> =>
  async (dispatch, getState) => {
    if (!entry) throw new Error('No booking is free');
    // The airline must know what it charges: the device decides whether the fare is held, and
    // another tab may have changed the flights or travelers in the cart.
    const saved = await dispatch(saveBeforePayment(corrected));
    const state = getState();
    if (isFailure(saved)) {
      const { incident } = saved;
      if (isServerUnavailable(incident)) return { kind: 'refused', rejectionReason: 'unsent' };
      if (!isPaidBefore(incident)) return { kind: 'failed', failure: saved };
      // The order is recorded without being sent, so that its booking is found.
      const action = createOrderAction(state, cart, price, entry);
      const getPromise = () => Promise.reject({ code: incident.code, verdict: 'paid' });
      await dispatch({ ...action, getPromise });
      return dispatch(findBooking(cart));
    }
    // The user pays only for the trip and the price that they saw. A flight that leaves soon can't be held any more.
    const rejection = rejectLostItems(saved);
    if (rejection) return rejection;
    const isPriceUnchanged =
      saved.getTotal() === cart.getTotal() &&
      saved.isFareLockOfferSelected === cart.isFareLockOfferSelected;
    if (!isPriceUnchanged) return { kind: 'refused', rejectionReason: 'price-changed' };
    const isSavedGift = entry.kind === 'gift-card' && entry.isSaved;
    dispatch(setIsUsingSavedCard(entry.kind === 'saved-card' || isSavedGift));
    const purchase = await dispatch(createOrderAction(state, saved, price, entry));
    if (isFailure(purchase)) return dispatch(handleFailure(saved, purchase));
    // Another member may be signed in by now: the card is not for their wallet.
    const isSameMember = getMemberNumber(getState()) === getMemberNumber(state);
    const hasPaid = readPaymentMethod(purchase) !== 'FAILED';
    if (entry.kind === 'new-card' && entry.shouldSaveCard && hasPaid && isSameMember) {
      void dispatch(saveCardToWallet(entry.card));
    }
    dispatch(destroy(PAYMENT_FORM_ID));
    return { kind: 'paid', paid: purchase };
  };

export const createPayableBooking = (cart: Cart, due: MoneyAndPoints): Payable<BookingPurchase> => {
  const id = cart.getCartId() ?? '';
  return {
    id,
    due,
    getPaymentOptions: () => async (dispatch, getState) => {
      const forms = await dispatch(retrieveBookingPaymentMethods(getStorefront(getState()), id));
      if (isFailure(forms)) return forms;
      return {
        acceptsCards: forms.collection.some(
          ({ type }) => type === FORMS_OF_PAYMENT_CLASSES.CREDIT_CARD,
        ),
      };
    },
    submit: (entry) => (dispatch, getState) => {
      // Travelers may have been corrected in the profile since the cart was saved.
      const corrected = getCartWithCurrentTravelers(getState()) ?? cart;
      const payBooking = submit(cart, due, corrected, entry);
      const sharesTravelers = (order: SentOrder) => mayShareTravelers(order, cart);
      return dispatch(payOnce(getBookingSubject(cart), payBooking, sharesTravelers));
    },
  };
};
