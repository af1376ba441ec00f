import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';

import TranslateManager from '#/config/TranslateManager';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { BookingTravelerFields } from '#/models/booking/BookingTravelerUIModel';
import { getCardMask } from '#/models/profile/cardHelpers';
import { showDialog } from '#/platform/dialog';
import type { Order } from '#/models/purchases/order';
import { respondWith, connectToAirline, createCredentials } from '#/services/airlineTestUtils';
import type { AppStore } from '#/store/asyncActions';

import type { SampleBookingOptions } from '#/pages/developer/shared/prepareBooking';
import type { NewCard } from '#/store/payment/paymentEntry';
import { getBankCards } from '#/store/profile/paymentCards';

jest.mock('#/platform/dialog', () => ({ showDialog: jest.fn() }));

let airline: Awaited<ReturnType<typeof connectToAirline>>;
let store: AppStore;
let payment: typeof import('.');
let createPayableCart: typeof import('#/store/payment/createPayableCart').createPayableCart;
let openCart: (pnrCode: string) => Promise<CartPNR>;

beforeAll(async () => {
  airline = await connectToAirline();
  payment = await import('.');
  ({ createPayableCart } = await import('#/store/payment/createPayableCart'));
  const { retrieveManageCart } = await import('#/flows/retrieveManageCart');
  openCart = (pnrCode) =>
    store.dispatch(retrieveManageCart({ pnrCode, lastName: 'Rivera' })) as Promise<CartPNR>;
});
beforeEach(async () => {
  await airline.restart();
  const { createAppStore } = await import('#/store/createAppStore');
  store = await createAppStore({ reset: true });
});
afterAll(() => airline.close());

const card = {
  ccNumber: '4012888888881881',
  cardType: 'VISA',
  expiryDate: '09/35',
  cvc: '987',
  billingAddress: { country: 'MX' },
  phone: { isoCode: 'MX' },
} as NewCard;

const signIn = async () => {
  const { signInUserProfileErrorHandle } = await import('#/store/api/signInActions');
  await store.dispatch(signInUserProfileErrorHandle(createCredentials('100200300')));
};

const orders = () => airline.getRequestsTo('purchase-order').map(({ body }) => body);

const Checkout = ({ cart, pnrCode }: { cart: CartPNR; pnrCode: string }) => {
  const pnrUIModel = { pnrCode, lastName: 'Rivera' };
  const checkout = payment.usePayment(createPayableCart({ cart, pnrUIModel }));
  return (
    <>
      <payment.PaymentSection payment={checkout} />
      <Text onPress={() => void checkout.pay()}>{checkout.isReady ? 'Pay' : 'Not yet'}</Text>
      {checkout.notices}
    </>
  );
};

const open = async (pnrCode: string) => {
  const cart = await openCart(pnrCode);
  render(
    <Provider store={store}>
      <Checkout cart={cart} pnrCode={pnrCode} />
    </Provider>,
  );
};

const openCards = async () => {
  const cardOption = await screen.findByText(TranslateManager.get('NATIVE_CHECKOUT_CREDIT_DEBIT'));
  expect(screen.queryByLabelText(TranslateManager.get(NUMBER))).toBeNull();
  fireEvent.press(cardOption);
};

type Key = Parameters<typeof TranslateManager.get>[0];
const field = (key: Key) => screen.findByLabelText(TranslateManager.get(key));
const type = async (key: Key, text: string) => fireEvent.changeText(await field(key), text);

const CODE = 'NATIVE_BOOKING_PAYMENT_CARD_LABEL_CVC';
const HOLDER = 'NATIVE_ADD_CARD_FULL_NAME_LABEL';
const NUMBER = 'NATIVE_PAYMENT_FORM_INPUT_CARD_NUMBER';

test('a declined card buys nothing, and the form keeps all values except the security code, even after a restart', async () => {
  const { setStoredFormPayment } = await import('#/store/appActions');
  const earlier = { ...card, email: 'earlier@example.com' };
  store.dispatch(setStoredFormPayment(earlier));
  await open('APARTA');
  await openCards();
  // The security code is validated by the brand even if it is entered before the number.
  await type(CODE, '987');
  await type(NUMBER, '378282246310005');
  await type(HOLDER, 'Ana Rivera');
  await type('NATIVE_ADD_CARD_EXPIRY_DATE_LABEL', '0935');
  screen.getByText('Not yet');
  await type(NUMBER, '4000000000000002');

  const pay = screen.getByText('Pay');
  await act(async () => {
    fireEvent.press(pay);
    fireEvent.press(pay);
  });
  await screen.findByText(TranslateManager.get('NATIVE_PAYMENT_DECLINED_TITLE'));
  expect(orders()).toHaveLength(1);
  expect(JSON.stringify(orders())).toContain('"expiryDate":"2035-09"');
  // The email of an earlier payer must not be filled in.
  expect(JSON.stringify(orders())).not.toContain(earlier.email);
  expect((await field(NUMBER)).props.value).toBe('4000 0000 0000 0002');
  fireEvent.press(screen.getByText(TranslateManager.get('NATIVE_PAYMENT_UNDERSTOOD')));
  await waitFor(async () => expect((await field(CODE)).props.value).toBe(''));
  screen.getByText('Not yet');
  expect(JSON.stringify(store.getState())).not.toMatch(/4000000000000002|"987"/);

  await waitFor(() => expect(store.getState().form.payment).toBeDefined());
  await type(HOLDER, 'Ana Rivera Sol');
  screen.unmount();
  await open('APARTA');
  await openCards();
  expect((await field(HOLDER)).props.value).toBe('Ana Rivera Sol');
  expect((await field(NUMBER)).props.value).toBe('');
});

const payWithCard = async (ccNumber: string) => {
  await type(NUMBER, ccNumber);
  await type(CODE, '987');
  await type(HOLDER, 'Halden & Partners Ltd');
  await type('NATIVE_ADD_CARD_EXPIRY_DATE_LABEL', '0935');
  fireEvent.press(await screen.findByText('Pay'));
};

test('a user who has called about an uncertain payment can pay again at the checkout', async () => {
  const uncertain = TranslateManager.get('NATIVE_MYB_MODAL_INVALID_CUPON_STATUS_TITLE_APP');
  const hasCalled = TranslateManager.get('NATIVE_PAYMENT_HAS_CALLED');
  const { findTrips } = await import('#/store/trips/tripActions');
  await store.dispatch(findTrips({ code: 'APARTA', lastName: 'Rivera' }));
  await open('APARTA');
  await openCards();
  await payWithCard('4000000000000119');
  await screen.findByText(uncertain);
  expect(screen.queryByText(hasCalled)).toBeNull();
  screen.unmount();

  await open('APARTA');
  await openCards();
  await payWithCard(card.ccNumber);
  fireEvent.press(await screen.findByText(hasCalled));
  expect(screen.queryByText(uncertain)).toBeNull();
  fireEvent.press(await screen.findByText('Pay'));
  await waitFor(() =>
    expect(store.getState().confirmation.confirmationModel).toMatchObject({ paymentFailed: false }),
  );
});

test('a member whose password was changed elsewhere reads at the checkout that nothing was charged', async () => {
  await signIn();
  await open('APARTA');
  await openCards();
  fireEvent.press(
    await screen.findByText(TranslateManager.get('NATIVE_CHECKOUT_ADD_OTHER_CARD_BUTTON')),
  );
  const expired = '{"code":"27531301","actionable":"FIX"}';
  const wrongPassword = '{"code":"500010","actionable":"FIX"}';
  airline.setFault(({ path }) => {
    if (path.includes('purchase-order')) return respondWith(expired, 401);
    return path.includes('sign-in') ? respondWith(wrongPassword, 401) : undefined;
  });
  await payWithCard(card.ccNumber);
  await screen.findByText(TranslateManager.get('NATIVE_PAYMENT_SIGNED_OUT_TEXT'));
  airline.setFault();
  fireEvent.press(screen.getByText(TranslateManager.get('NATIVE_WELCOMELOGIN_CONTINUE')));
  expect((await field(HOLDER)).props.value).toBe('Halden & Partners Ltd');
});

test('a member pays with a saved card and its security code alone', async () => {
  await signIn();
  await open('APARTA');
  await openCards();
  const [card] = await screen.findAllByRole('radio');
  fireEvent.press(card);
  expect(await screen.findByText(/^\*{4} \d{4}$/)).toBeVisible();
  await type('NATIVE_PAYMENT_FORM_INPUT_CVC', '987');
  fireEvent.press(await screen.findByText('Pay'));
  await waitFor(() =>
    expect(store.getState().confirmation.confirmationModel).toMatchObject({ paymentFailed: false }),
  );
  expect(orders()).toHaveLength(1);
  expect(JSON.stringify(orders())).toMatch(/"cardId":"?\d+/);
  expect(JSON.stringify(store.getState())).not.toContain('"987"');
});

test("billing data of a booking's card is neither sent nor stored with a card whose form doesn't ask for it", async () => {
  const { NewCardForm } = await import('./NewCardForm');
  await signIn();
  render(
    <Provider store={store}>
      <NewCardForm hasBilling onEntryChange={jest.fn()} />
    </Provider>,
  );
  await type('NATIVE_ADD_CARD_STREET_LABEL', 'Calle Luna');
  fireEvent.press(
    screen.getByRole('checkbox', { name: TranslateManager.get('NATIVE_ADD_CARD_TO_PROFILE') }),
  );
  screen.unmount();
  expect(store.getState().form.payment?.values).toMatchObject({ saveCard: true });

  await open('APARTA');
  await openCards();
  fireEvent.press(
    await screen.findByText(TranslateManager.get('NATIVE_CHECKOUT_ADD_OTHER_CARD_BUTTON')),
  );
  await type(NUMBER, card.ccNumber);
  await type(CODE, '987');
  await type('NATIVE_ADD_CARD_EXPIRY_DATE_LABEL', '0935');
  await type(HOLDER, 'Eva Sol');
  fireEvent.press(await screen.findByText('Pay'));
  await waitFor(() => expect(store.getState().confirmation.confirmationModel).toBeTruthy());
  await act(() => airline.waitForResponses());
  expect(JSON.stringify(orders())).toContain('Eva Sol');
  expect(JSON.stringify(orders())).not.toContain('Calle Luna');
  expect(airline.getRequestsTo('credit-card')).toEqual([]);
});

test('a seat that another user has bought first leaves the cart, and the user is told', async () => {
  await open('VISADO');
  const taken = JSON.stringify({ code: 'SEAT_TAKEN', actionable: 'FIX' });
  airline.setFault(({ path }) =>
    path.includes('purchase-order') ? respondWith(taken, 409) : undefined,
  );
  fireEvent.press(await screen.findByText('Pay'));
  await screen.findByText(TranslateManager.get('NATIVE_SEATS_WARNING_NOT_AVAILABLE'));
  airline.setFault();
  expect(airline.requests.filter(({ method }) => method === 'PUT')).toHaveLength(1);
  screen.unmount();
});

test("a member is told once that the card of their payment couldn't be saved to the wallet", async () => {
  const { saveCardToWallet } = await import('#/store/payment/saveCardToWallet');
  const { CardNotSavedNotice } = await import('./CardNotSavedNotice');
  const notice = () =>
    screen.queryByText(TranslateManager.get('NATIVE_PAYMENT_CARD_NOT_KEPT'), { exact: false });
  const show = () =>
    render(
      <Provider store={store}>
        <CardNotSavedNotice />
      </Provider>,
    );
  await signIn();
  show();
  expect(notice()).toBeNull();
  airline.setFault(({ path }) =>
    path.includes('credit-card') ? respondWith('{}', 500) : undefined,
  );
  await act(() => store.dispatch(saveCardToWallet(card)));
  await waitFor(() => expect(notice()).toBeOnTheScreen());

  screen.unmount();
  show();
  expect(notice()).toBeNull();

  airline.setFault(({ path, method, headers, body }) => {
    if (!path.includes('credit-card')) return undefined;
    airline.setFault(undefined);
    const address = `${process.env.EXPO_PUBLIC_AIRLINE_URL}${path}`;
    return fetch(address, { method, headers, body: JSON.stringify(body) }).then(() => {
      throw new TypeError('The connection was lost');
    });
  });
  await act(() => store.dispatch(saveCardToWallet({ ...card, ccNumber: '5555555555554444' })));
  expect(notice()).toBeNull();
  expect(getBankCards(store.getState()).map(getCardMask)).toContain('4444');

  // A second card with the same last digits never reaches the airline.
  airline.setFault(({ path }) =>
    path.includes('credit-card') ? Promise.reject(new TypeError('No connection')) : undefined,
  );
  const other = { ...card, ccNumber: '4111111111114444', expiryDate: '01/33' };
  await act(() => store.dispatch(saveCardToWallet(other)));
  await waitFor(() => expect(notice()).toBeOnTheScreen());
  airline.setFault();
});

test('a held fare costs its fee, and without the hold the whole trip is due', async () => {
  const { prepareBooking, defaultBookingOptions } =
    await import('#/pages/developer/shared/prepareBooking');
  const { createPayableBooking } = await import('#/store/payment/createPayableBooking');
  const { saveBookingCart } = await import('#/store/booking/bookingCart');
  const { getBookingAmountDue } = await import('#/store/booking/bookingSelectors');
  const { updateFareLock } = await import('#/store/api/bookingActions');
  const getCart = () => store.getState().booking.bookingShoppingCart!;
  const amountsDue: number[] = [];
  for (const isHeld of [true, false]) {
    // Another day, because the flights of the first case count as ordered.
    const days = isHeld
      ? { departsInDays: 40, returnsInDays: 47 }
      : { departsInDays: 41, returnsInDays: 48 };
    await store.dispatch(prepareBooking({ ...defaultBookingOptions, ...days }));
    // Before, the cart at the airline had the opposite choice.
    await store.dispatch(saveBookingCart(getCart().setFareLockOfferSelect(!isHeld)));
    store.dispatch(updateFareLock(getCart().setFareLockOfferSelect(isHeld)));
    const due = getBookingAmountDue(store.getState());
    const booking = createPayableBooking(getCart(), due);
    const result = await store.dispatch(
      booking.submit({ kind: 'new-card', card, shouldSaveCard: false }),
    );
    const paymentSummary = { _collection: [{ paymentAmount: { total: due.money } }] };
    expect(result).toMatchObject({ paid: { paymentSummary } });
    amountsDue.push(due.money);
  }
  expect(amountsDue[0]).toBeLessThan(amountsDue[1]!);
});

test("flights that are paid for can't be paid for again, even if the purchase can't be loaded", async () => {
  const { prepareBooking, defaultBookingOptions } =
    await import('#/pages/developer/shared/prepareBooking');
  const { createPayableBooking } = await import('#/store/payment/createPayableBooking');
  const { getBookingAmountDue } = await import('#/store/booking/bookingSelectors');
  const { getBookingSubject } = await import('#/store/api/bookingActions');
  const { resetBooking } = await import('#/store/booking/bookingFlowActions');
  const { orderResolved } = await import('#/store/orders/orderActions');
  const { ActionTypes } = await import('#/reducers/asyncActionTypes');
  store.dispatch(resetBooking());
  await store.dispatch(prepareBooking({ ...defaultBookingOptions, departsInDays: 42 }));
  const cart = store.getState().booking.bookingShoppingCart!;
  const order: Order = {
    cartId: 'earlier',
    flow: 'BOOKING',
    subject: getBookingSubject(cart),
    pnrCode: 'ABIERT',
    lastName: 'Rivera',
    email: '',
    isPayment: true,
    sentAt: Date.now(),
  };
  store.dispatch({ type: ActionTypes.SUBMIT_BOOKING_PAYMENT.START, order });
  store.dispatch(orderResolved(store.getState().orders.at(-1)!, 'paid'));
  airline.setFault(({ path }) =>
    path.includes('purchase-order') ? respondWith('{}', 500) : undefined,
  );
  airline.requests.length = 0;
  const booking = createPayableBooking(cart, getBookingAmountDue(store.getState()));
  const result = await store.dispatch(
    booking.submit({ kind: 'new-card', card, shouldSaveCard: false }),
  );
  airline.setFault();
  expect(result).toEqual({ kind: 'ended', blockReason: 'already-booked' });
  expect(JSON.stringify(airline.requests)).not.toContain(card.ccNumber);
});

const byCard = { kind: 'new-card', card, shouldSaveCard: false } as const;

/**
 * Use another day or another traveler for each booking: otherwise its flights count as paid for.
 */
const book = async (
  departsInDays: number,
  person?: Partial<BookingTravelerFields>,
  options?: Partial<SampleBookingOptions>,
) => {
  const { prepareBooking, defaultBookingOptions } =
    await import('#/pages/developer/shared/prepareBooking');
  const { createPayableBooking } = await import('#/store/payment/createPayableBooking');
  const { getBookingAmountDue } = await import('#/store/booking/bookingSelectors');
  const { saveBookingCart } = await import('#/store/booking/bookingCart');
  const passengers = { ADULT: 1, CHILD: 0, INFANT: 0 };
  const usual = {
    ...defaultBookingOptions,
    passengers,
    departsInDays,
    returnsInDays: departsInDays + 7,
  };
  await store.dispatch(prepareBooking({ ...usual, ...options }));
  const cart = store.getState().booking.bookingShoppingCart!;
  const [first, ...others] = cart.getTravelersCollection()!;
  if (person) {
    const travelers = [first!.change(person), ...others];
    await store.dispatch(saveBookingCart(cart.setTravelers(travelers)));
  }
  const { bookingShoppingCart } = store.getState().booking;
  return createPayableBooking(bookingShoppingCart!, getBookingAmountDue(store.getState()));
};

const payAndLeave = async (
  booking: Awaited<ReturnType<typeof book>>,
  heldBack: string,
  delayedPart?: 'request',
) => {
  const Page = () => {
    const { pay } = payment.usePayment(booking, byCard);
    return <Text onPress={() => void pay()}>Pay</Text>;
  };
  render(
    <Provider store={store}>
      <Page />
    </Provider>,
  );
  const releaseRequest = airline.delayResponse(heldBack, delayedPart);
  fireEvent.press(screen.getByText('Pay'));
  await act(() => airline.waitForResponses());
  screen.unmount();
  return () => {
    releaseRequest();
    return airline.waitForResponses();
  };
};

const orderOf = ({ id }: { id: string }) =>
  store.getState().orders.find(({ cartId }) => cartId === id);

test('a user who pays in a shop reads that their booking is being confirmed, not a payment', async () => {
  const { BaseModel } = await import('#/models/base/BaseModel');
  const booking = await book(37);
  const inCash = { kind: 'cash', fee: new BaseModel({}) } as const;
  const Page = () => {
    const { pay, notices } = payment.usePayment(booking, inCash);
    return (
      <>
        <Text onPress={() => void pay()}>Pay</Text>
        {notices}
      </>
    );
  };
  render(
    <Provider store={store}>
      <Page />
    </Provider>,
  );
  const releaseRequest = airline.delayResponse('purchase-order');
  fireEvent.press(screen.getByText('Pay'));
  await screen.findByText(TranslateManager.get('NATIVE_HOME_ORDER_CASH_TITLE'));
  expect(screen.queryByText(TranslateManager.get('NATIVE_PAYMENT_CONFIRMING'))).toBeNull();
  screen.unmount();
  releaseRequest();
  await act(() => airline.waitForResponses());
});

test('Home shows the result if the user leaves before the payment is sent', async () => {
  const booking = await book(30);
  const releaseRequest = await payAndLeave(booking, '/booking/cart');
  await releaseRequest();
  expect(orderOf(booking)).toMatchObject({ state: 'paid', isTold: false });
});

test('a user who has left a payment that was never sent reads that nothing was charged', async () => {
  const { leaveCart } = await import('#/store/booking/bookingFlowActions');
  const first = await book(34);
  const releaseRequest = await payAndLeave(first, '/booking/cart');
  store.dispatch(leaveCart());
  await book(35);
  await releaseRequest();
  expect(orderOf(first)).toBeUndefined();
  const title = TranslateManager.get('NATIVE_HOME_ORDER_REFUSED_TITLE');
  expect(showDialog).toHaveBeenCalledWith(expect.objectContaining({ title }));
});

test('a payment that is refused after the user has left does not replace the result of another one', async () => {
  const { ActionTypes } = await import('#/reducers/asyncActionTypes');
  const { setCustomErrorMessage } = await import('#/store/errors/errorActions');
  const booking = await book(33);
  const refusal = JSON.stringify({ code: '22111310', actionable: 'FIX' });
  airline.setFault(({ path }) =>
    path.includes('purchase-order') ? respondWith(refusal, 402) : undefined,
  );
  const releaseRequest = await payAndLeave(booking, 'purchase-order');
  const { START, SUCCESS } = ActionTypes.SUBMIT_PAYMENT;
  const other = { purchaseOrder: { cartId: 'other' }, order: {} };
  store.dispatch({ type: START, ...other } as never);
  store.dispatch({ type: SUCCESS, ...other, result: { refusal: 'declined' } } as never);
  store.dispatch(setCustomErrorMessage({ type: 'other' }));
  const { confirmation, errorHandling } = store.getState();
  await releaseRequest();
  airline.setFault();
  expect(orderOf(booking)).toMatchObject({ state: 'refused', isTold: false });
  expect(store.getState()).toMatchObject({ confirmation, errorHandling });
});

test.each([
  ['of another flight', 31, 32, undefined],
  [
    'of the same flights for another traveler',
    36,
    36,
    { firstName: 'Hugo', dateOfBirth: '1988-05-06' },
  ],
])(
  'a slow payment that the user has left does not change the next booking, %s, and neither does closing its confirmation',
  async (_what, day, nextDay, person) => {
    const { leaveCart, updateBookingFlowCachedCards } =
      await import('#/store/booking/bookingFlowActions');
    const { clearPaidBooking } = await import('#/flows/actions/discardBooking');
    const { dispatch, getState } = store;
    const first = await book(day);
    const releaseRequest = await payAndLeave(first, 'purchase-order');
    dispatch(leaveCart());
    const second = await book(nextDay, person);
    dispatch(updateBookingFlowCachedCards(0, {} as never));
    await releaseRequest();
    expect(getState().booking.bookingCachedCards).toHaveLength(1);
    const result = await dispatch(second.submit(byCard));
    const codes = [orderOf(first)!.pnrCode, orderOf(second)!.pnrCode] as const;
    expect(result).toEqual({ kind: 'paid', paid: orderOf(second)!.purchase });

    dispatch(clearPaidBooking(codes[0]));
    expect(getState().booking.bookingShoppingCart?.getCartId()).toBe(second.id);
    dispatch(clearPaidBooking(codes[1]));
    expect(getState().booking.bookingShoppingCart).toBeNull();
    expect(orderOf(second)?.purchase).toBeUndefined();
  },
);

test.each([
  ['as before', 43, {}, {}],
  ['with another name', 44, { firstName: 'Anna', lastName: 'Ribera' }, {}],
  ['with another birth date', 45, { dateOfBirth: '1990-01-02' }, {}],
  ['with another traveler', 46, {}, { passengers: { ADULT: 2, CHILD: 0, INFANT: 0 } }],
  ['with another flight home', 28, {}, { returnsInDays: 36 }],
])('a user does not pay twice for one flight, %s', async (_how, day, corrected, options) => {
  const { leaveCart } = await import('#/store/booking/bookingFlowActions');
  const first = await book(day);
  const releaseRequest = await payAndLeave(first, 'purchase-order', 'request');
  store.dispatch(leaveCart());
  const secondResult = await book(day, corrected, options);
  // The first order hasn't arrived yet.
  expect(await store.dispatch(secondResult.submit(byCard))).toEqual({
    kind: 'refused',
    rejectionReason: 'earlier-payment',
  });
  await releaseRequest();
  expect(await store.dispatch(secondResult.submit(byCard))).toEqual({
    kind: 'ended',
    blockReason: 'already-booked',
  });
  expect(orderOf(secondResult)).toBeUndefined();
});

test.each([
  ['will pay for a flight in a shop', 29, undefined],
  ['has places kept, as their card was declined', 27, '4000000000000127'],
])(
  'a user who %s, and books it with another return flight, does not read that they were charged',
  async (_who, day, ccNumber) => {
    const { leaveCart } = await import('#/store/booking/bookingFlowActions');
    const { BaseModel } = await import('#/models/base/BaseModel');
    store.dispatch({ type: 'SET_STOREFRONT_AND_LANGUAGE', storefront: 'mx', language: 'en' });
    const first = await book(day);
    const entry = ccNumber
      ? { ...byCard, card: { ...card, ccNumber } }
      : ({ kind: 'cash', fee: new BaseModel({}) } as const);
    expect(await store.dispatch(first.submit(entry))).toHaveProperty('paid');
    store.dispatch(leaveCart());
    const secondResult = await book(day, {}, { returnsInDays: day + 10 });
    expect(await store.dispatch(secondResult.submit(byCard))).toEqual({
      kind: 'ended',
      blockReason: 'already-booked',
    });
  },
);
