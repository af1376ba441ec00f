import type { MoneyAndPoints } from '#/models/base/money';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { PAYMENT_FORM_ID } from '#/models/booking/formIds';
import { SINGLE_PAYMENT } from '#/models/booking/financing';
import { readPaymentMethod } from '#/models/booking/paymentSummary';
import type { BookingPurchase } from '#/models/booking/PurchaseOrderTransformer';
import { FORMS_OF_PAYMENT_CLASSES } from '#/models/cart/paymentClasses';
import {
  formatCardExpDateToApidDate,
  formatFormPhoneToApi,
  getCardCode,
} from '#/models/profile/cardHelpers';
import { waitForConnection } from '#/platform/network/waitForConnection';
import { destroy } from '#/reducers/form';
import type { SavedCard } from '#/models/profile/savedCards';
import type { BookingPayment } from '#/services/api/booking';
import { hasLostSeat } from '#/store/lostSeat';
import { IncidentCodes, isServerUnavailable } from '#/services/incidents';
import {
  getBookingRejectionReason,
  getBookingSubject,
  retrieveBookingPaymentMethods,
  retrieveBookingShoppingCart,
  submitBookingPayment,
} from '#/store/api/bookingActions';
import { getAllPNRFromTripCollection } from '#/store/api/reservationSelectors';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { saveBookingCart } from '#/store/bookingCart';
import { clearCardAddedToProfile, setIsUsingSavedCard } from '#/store/bookingFlowActions';
import { getCartWithCurrentTravelers } from '#/store/bookingTravelers';
import { isOrderedInCash } from '#/store/orders/orderSelectors';
import { findEarlierPurchase } from '#/store/orders/paidBookings';
import { reconcileOrders } from '#/store/orders/reconcileOrders';
import { payOnce } from '#/store/orders/payOnce';
import {
  getLanguage,
  getMemberNumber,
  getStorefront,
  getUserToken,
} from '#/store/sessionSelectors';
import { suppressErrorOverlay } from '#/store/suppressErrorOverlay';

import { saveCardToWallet } from './saveCardToWallet';
import type { Payable, PaymentResult } from './payable';
import type { NewCard, PaymentEntry } from './paymentEntry';
import { getUnmaskedCard } from './unmaskedCards';

type PaymentFields = Pick<BookingPayment, 'paymentType' | 'paymentInfo'>;

const NO_BANK = 'noBankName';

const toPaymentCard = ({ cvc: _code, phone, expiryDate, ...card }: NewCard) => ({
  ...card,
  cardCode: getCardCode(card.cardType),
  expiryDate: formatCardExpDateToApidDate(expiryDate),
  phone: formatFormPhoneToApi(phone),
});

/** What the airline is told of the payment. */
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

/** The card that the member wanted to keep goes into the wallet once it has paid. Until then it waits. */
const followUp =
  (
    purchase: BookingPurchase,
    entry: PaymentEntry,
    cardToSave?: SavedCard,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(destroy(PAYMENT_FORM_ID));
    const typed = getUnmaskedCard(cardToSave);
    if (typed?.kind !== 'new-card' || entry.kind !== 'new-card') return;
    const hasPaid = readPaymentMethod(purchase) !== 'FAILED';
    // Another one may have been refused before.
    if (!hasPaid || typed.card.ccNumber !== entry.card.ccNumber) return;
    const answer = await dispatch(saveCardToWallet(typed.card));
    // Whoever has left a slow payment may want to keep another card by now.
    const isSame = getState().booking.cardToSave === cardToSave;
    if (!isFailure(answer) && isSame) dispatch(clearCardAddedToProfile());
  };

/** Before a save is tried once more, in milliseconds. */
const RETRY_DELAY_MS = 2500;

/** Saves the cart that is about to be paid. A bad line gets a second try: nothing is charged by it. */
const saveBeforePayment =
  (cart: BookingShoppingCartUIModel): AppThunk<ReturnType<ReturnType<typeof saveBookingCart>>> =>
  async (dispatch) => {
    const save = () => suppressErrorOverlay(dispatch, isServerUnavailable)(saveBookingCart(cart));
    const saved = await save();
    if (!isFailure(saved) || saved.incident.isSilent || !isServerUnavailable(saved.incident))
      return saved;
    await waitForConnection(RETRY_DELAY_MS);
    return save();
  };

const submit =
  (
    cart: BookingShoppingCartUIModel,
    price: MoneyAndPoints,
    entry?: PaymentEntry,
    /** The same with its travellers as they are known by now. */
    corrected = cart,
  ): AppThunk<Promise<PaymentResult<BookingPurchase>>> =>
  async (dispatch, getState) => {
    if (!entry) throw new Error('No booking is free');
    const paid = await dispatch(findEarlierPurchase(cart));
    if (paid === 'already-booked') return { kind: 'ended', blockReason: paid };
    if (paid) return { kind: 'paid', paid };
    // The airline has to know what it is to charge: to hold the fare is chosen on the device, and another tab may have put
    // other flights or people into the cart.
    const known = await dispatch(saveBeforePayment(corrected));
    if (isFailure(known)) {
      return isServerUnavailable(known.incident)
        ? { kind: 'refused', rejectionReason: 'unsent' }
        : { kind: 'failed', failure: known };
    }
    // Nobody pays for another trip than the one that they saw, nor another price. A near flight is held no more.
    if (hasLostSeat(known)) return { kind: 'refused', rejectionReason: 'seat-taken' };
    const isAsSeen =
      known.getTotal() === cart.getTotal() &&
      known.isFareLockOfferSelected === cart.isFareLockOfferSelected;
    if (!isAsSeen) return { kind: 'refused', rejectionReason: 'price-changed' };
    const state = getState();
    const isSavedGift = entry.kind === 'gift-card' && entry.isSaved;
    dispatch(setIsUsingSavedCard(entry.kind === 'saved-card' || isSavedGift));
    const answer = await dispatch(
      submitBookingPayment(
        getStorefront(state),
        getLanguage(state),
        {
          ...toPayment(entry),
          model: known,
          // The airline adds the fees of the plan or of cash by itself.
          currentTotal: known.getTotal(),
          currency: known.getCurrencyCode() ?? '',
        },
        getUserToken(state),
        {
          price,
          knownTrips: [...getAllPNRFromTripCollection(state), ...state.profile.myTrips].map(
            ({ pnrCode }) => pnrCode,
          ),
        },
      ),
    );
    if (isFailure(answer)) {
      const { verdict } = answer.incident;
      if (verdict === 'paid' || verdict === 'unknown') {
        // The airline may know more of the booking by now than the response to its order has told.
        await dispatch(reconcileOrders());
        const order = getState().orders.find(({ cartId }) => cartId === cart.getCartId());
        if (order?.purchase) return { kind: 'paid', paid: order.purchase };
        const blockReason = order?.state === 'paid' ? 'booked' : 'perhaps-charged';
        return { kind: 'ended', blockReason };
      }
      // Another tab has changed the booking: its new total comes into view.
      if (answer.incident.code === IncidentCodes.PRICE_CHANGED) {
        await suppressErrorOverlay(dispatch)(
          retrieveBookingShoppingCart(getStorefront(state), getLanguage(state), cart),
        );
      }
      const rejectionReason = getBookingRejectionReason(answer.incident);
      // The seat leaves the cart, which can then be paid without it.
      if (rejectionReason === 'seat-taken')
        await suppressErrorOverlay(dispatch)(saveBookingCart(known));
      return rejectionReason
        ? { kind: 'refused', rejectionReason }
        : { kind: 'failed', failure: answer };
    }
    // Somebody else may be signed in by now: the card is not for their wallet.
    const isSameMember = getMemberNumber(getState()) === getMemberNumber(state);
    void dispatch(followUp(answer, entry, isSameMember ? state.booking.cardToSave : undefined));
    return { kind: 'paid', paid: answer };
  };

/** A new booking to be paid, or its fare to be held; `due` tells what that costs by now. */
export const createPayableBooking = (
  cart: BookingShoppingCartUIModel,
  due: MoneyAndPoints,
): Payable<BookingPurchase> => {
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
    submit: (entry) => async (dispatch, getState) => {
      const subject = getBookingSubject(cart);
      // The profile may have been read, and somebody corrected in it, since the travellers were saved.
      const corrected = getCartWithCurrentTravelers(getState());
      const outcome = await dispatch(payOnce(subject, submit(cart, due, entry, corrected)));
      const isOpen = outcome.kind === 'ended' && outcome.blockReason === 'perhaps-charged';
      return isOpen && isOrderedInCash(getState(), subject)
        ? { kind: 'ended', blockReason: 'perhaps-booked' }
        : outcome;
    },
  };
};
