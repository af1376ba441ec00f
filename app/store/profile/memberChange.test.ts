import { showDialog } from '#/platform/dialog';
import { respondWith, connectToAirline, createCredentials } from '#/services/airlineTestUtils';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { AppStore } from '#/store/asyncActions';

jest.mock('#/platform/dialog', () => ({ showDialog: jest.fn() }));

let airline: Awaited<ReturnType<typeof connectToAirline>>;
beforeAll(async () => {
  airline = await connectToAirline();
});
afterAll(() => airline.close());

const billingAddress = {
  country: 'MX',
  state: 'CMX',
  city: 'México',
  zipCode: '06600',
  addressOne: 'Reforma 1',
};
const card = {
  ccNumber: '4012888888881881',
  cardType: 'VISA',
  expiryDate: '09-35',
  cvc: '987',
  cardHolderName: 'Diego',
  email: 'diego@example.com',
  billingAddress,
  phone: { isoCode: 'MX', phoneNumber: '5512345678' },
};

type StartRequest = (store: AppStore) => Promise<{ respond: () => void; end: Promise<unknown> }>;

const saveCard: StartRequest = async ({ dispatch }) => {
  const { saveCardToWallet } = await import('#/store/payment/saveCardToWallet');
  const respond = airline.delayResponse(({ path }) => !/token|sign/.test(path), 'request');
  return { respond, end: dispatch(saveCardToWallet(card)) };
};

const startPayment = async ({ dispatch, getState }: AppStore) => {
  const { prepareBooking, defaultBookingOptions } =
    await import('#/pages/developer/shared/prepareBooking');
  const { getBookingAmountDue } = await import('#/store/booking/bookingSelectors');
  const { createPayableBooking } = await import('#/store/payment/createPayableBooking');
  const entry = { kind: 'new-card', shouldSaveCard: true, card } as const;
  await dispatch(prepareBooking(defaultBookingOptions));
  const { submit } = createPayableBooking(
    getState().booking.bookingShoppingCart!,
    getBookingAmountDue(getState()),
  );
  return () => dispatch(submit(entry));
};

const payBooking =
  (delayedPart?: 'request' | 'response'): StartRequest =>
  async (store) => {
    const pay = await startPayment(store);
    const respond = airline.delayResponse('purchase-order', delayedPart);
    return { respond, end: pay() };
  };

const losePaymentResponse: StartRequest = async (store) => {
  const pay = await startPayment(store);
  airline.setFault(({ path }) => {
    if (!path.includes('purchase-order')) return undefined;
    airline.setFault();
    return Promise.reject(new TypeError('The connection is lost'));
  });
  return { respond: () => {}, end: pay() };
};

const saveCart: StartRequest = async ({ dispatch }) => {
  const { retrieveManageCart } = await import('#/flows/retrieveManageCart');
  const { saveShoppingCart } = await import('#/store/api/cartActions');
  const { findTrips } = await import('#/store/trips/tripActions');
  const pnrCode = 'SEMANA';
  await dispatch(findTrips({ lastName: 'Rivera', code: pnrCode }));
  const cart = (await dispatch(retrieveManageCart({ pnrCode, lastName: 'Rivera' }))) as CartPNR;
  const respond = airline.delayResponse(({ method }) => method === 'PUT');
  return {
    respond,
    end: dispatch(saveShoppingCart({ language: 'es', storefront: 'mx', cart, pnrCode })),
  };
};

const fetchSubscribedFlights: StartRequest = async ({ dispatch }) => {
  const { getDeviceDataForNotification } = await import('#/services/pushRegistration');
  const { addTripCentralFlight } = await import('#/store/api/flightActions');
  const { updateTripCentralAndFlightStatus } =
    await import('#/store/trips/updateTripCentralAndFlightStatus');
  const flight = { number: '404', departureDate: '2031-05-06' };
  const device = await getDeviceDataForNotification('mx', 'es');
  await dispatch(addTripCentralFlight('mx', flight, device));
  await airline.waitForResponses();
  const respond = airline.delayResponse(
    ({ method, path }) => method === 'GET' && path.includes('notifications'),
  );
  return { respond, end: dispatch(updateTripCentralAndFlightStatus()) };
};

const startSubscription =
  (delayedMethod: 'POST' | 'GET'): StartRequest =>
  async ({ dispatch }) => {
    const { findTrips, subscribeToTrip } = await import('#/store/trips/tripActions');
    await dispatch(findTrips({ lastName: 'Rivera', code: 'SEMANA' }));
    const respond = airline.delayResponse(({ method }) => method === delayedMethod);
    return { respond, end: dispatch(subscribeToTrip({ pnrCode: 'SEMANA' })) };
  };

const sendOldPassword: StartRequest = async ({ dispatch }) => {
  const { refreshProfile } = await import('./renewSession');
  let isFirst = true;
  airline.setFault(({ path }) => {
    if (!isFirst || !path.includes('sign-in')) return undefined;
    isFirst = false;
    return respondWith('{"code":"500010"}', 401);
  });
  const respond = airline.delayResponse('sign-in');
  return { respond, end: dispatch(refreshProfile()) };
};

test.each([
  ['a card that is being saved', saveCard],
  ['a booking that is being paid', payBooking()],
  ['a payment that arrives after they have left', payBooking('request')],
  ['a payment that gets lost', losePaymentResponse],
  ['a cart that is being saved', saveCart],
  ['a password that is rejected', sendOldPassword],
  ['the list of subscribed flights', fetchSubscribedFlights],
  ['a subscription to a trip', startSubscription('POST')],
  ['the list after a subscription to a trip', startSubscription('GET')],
])(
  "the next member is not affected by the previous member's request: %s",
  async (_name, startRequest) => {
    await airline.restart();
    const { createAppStore } = await import('#/store/createAppStore');
    const { refreshProfile } = await import('./renewSession');
    const { signInUserProfile } = await import('#/store/api/signInActions');
    const { setStorefrontAndLanguage } = await import('#/store/content/languageActions');
    const { getMember } = await import('#/store/sessionSelectors');
    const { signOut } = await import('./signOut');
    const { updateTripCentralAndFlightStatus } =
      await import('#/store/trips/updateTripCentralAndFlightStatus');
    const store = await createAppStore({ reset: true });
    const { dispatch, getState } = store;
    await dispatch(setStorefrontAndLanguage({ storefront: 'mx', language: 'es', isChoice: true }));
    await dispatch(signInUserProfile(createCredentials('100200301', true)));

    const { respond, end } = await startRequest(store);
    await airline.waitForResponses();
    await dispatch(signOut());
    await dispatch(signInUserProfile(createCredentials('100200302')));
    const cardsOfAna = getMember(getState())!.personalCreditCards.items.length;
    respond();
    await end;
    await airline.waitForResponses();
    airline.setFault();
    await dispatch(refreshProfile());
    await dispatch(updateTripCentralAndFlightStatus());
    const member = getMember(getState());
    expect(member?.passengerData.firstName).toBe('Ana');
    expect(member?.personalCreditCards.items).toHaveLength(cardsOfAna);
    expect(getState().shoppingCart).toMatchObject({ pendingSaves: 0, cartModel: { id: null } });
    expect(getState().tripCentral).toEqual([]);
    expect(showDialog).not.toHaveBeenCalled();
    expect(getState().errorHandling.isErrorBarOpen).toBe(false);
    const orders = airline
      .getRequestsTo('purchase-order')
      .filter(({ method }) => method === 'POST');
    const payers = orders.map(({ headers }) => headers['user-token']);
    expect(new Set(payers).size).toBeLessThan(2);
  },
);

test.each([
  ['a password', true],
  ['the session alone', false],
])(
  'a member stays signed out if the profile is refreshed during the sign-out with %s',
  async (_by, remember) => {
    await airline.restart();
    const { createAppStore } = await import('#/store/createAppStore');
    const { setSavedLogInData } = await import('./profileActions');
    const { refreshProfile } = await import('./renewSession');
    const { signInUserProfile } = await import('#/store/api/signInActions');
    const { signOut } = await import('./signOut');
    const { dispatch, getState } = await createAppStore({ reset: true });
    await dispatch(signInUserProfile(createCredentials('100200302', remember)));
    if (!remember) dispatch(setSavedLogInData({ accountNumber: '', password: '', remember }));
    const releaseSignOut = airline.delayResponse('sign-out', 'request');
    const signingOut = dispatch(signOut());
    await airline.waitForResponses();
    const respond = airline.delayResponse('profile');
    const refreshing = dispatch(refreshProfile());
    await airline.waitForResponses();
    releaseSignOut();
    await signingOut;
    respond();
    await refreshing;
    expect(getState().profile.profileData).toEqual({ userProfile: null });
  },
);
