import { showDialog } from '#/platform/dialog';
import { respondWith, connectToAirline, createCredentials } from '#/services/airlineTestUtils';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { AppStore } from '#/store/asyncActions';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsTestUtils'));
jest.mock('#/platform/dialog', () => ({ showDialog: jest.fn() }));

let airline: Awaited<ReturnType<typeof connectToAirline>>;
beforeAll(async () => {
  airline = await connectToAirline();
});
afterAll(() => airline.close());

const billingAddress = {
  ...{ country: 'MX', state: 'CMX', city: 'México', zipCode: '06600' },
  addressOne: 'Reforma 1',
};
const card = {
  ...{ ccNumber: '4012888888881881', cardType: 'VISA', expiryDate: '09-35', cvc: '987' },
  ...{ cardHolderName: 'Diego', email: 'diego@example.com', billingAddress },
  phone: { isoCode: 'MX', phoneNumber: '5512345678' },
};

type Begin = (store: AppStore) => Promise<{ answer: () => void; end: Promise<unknown> }>;

const saveCard: Begin = async ({ dispatch }) => {
  const { saveCardToWallet } = await import('./payment/saveCardToWallet');
  const answer = airline.holdBack(({ path }) => !/token|sign/.test(path), 'there');
  return { answer, end: dispatch(saveCardToWallet(card)) };
};

const startPayment = async ({ dispatch, getState }: AppStore) => {
  const { prepareBooking, defaultBookingOptions } =
    await import('#/pages/developer/shared/prepareBooking');
  const { getBookingAmountDue } = await import('./bookingSelectors');
  const { saveCardToProfileAfterSucessPayment } = await import('./bookingFlowActions');
  const { createPayableBooking } = await import('./payment/createPayableBooking');
  const { toMaskedCard } = await import('./payment/unmaskedCards');
  const entry = { kind: 'new-card', shouldSaveCard: true, card } as const;
  await dispatch(prepareBooking(defaultBookingOptions));
  dispatch(saveCardToProfileAfterSucessPayment(toMaskedCard(entry)));
  const { submit } = createPayableBooking(
    getState().booking.bookingShoppingCart!,
    getBookingAmountDue(getState()),
  );
  return () => dispatch(submit(entry));
};

const payBooking =
  (way?: 'there' | 'back'): Begin =>
  async (store) => {
    const pay = await startPayment(store);
    const answer = airline.holdBack('purchase-order', way);
    return { answer, end: pay() };
  };

const loseAnswerToPayment: Begin = async (store) => {
  const pay = await startPayment(store);
  airline.setFault(({ path }) => {
    if (!path.includes('purchase-order')) return undefined;
    airline.setFault();
    return Promise.reject(new TypeError('The connection is lost'));
  });
  return { answer: () => {}, end: pay() };
};

const saveCart: Begin = async ({ dispatch }) => {
  const { retrieveManageCart } = await import('#/flows/retrieveManageCart');
  const { saveShoppingCart } = await import('./api/cartActions');
  const { findTrips } = await import('./trips/tripActions');
  const pnrCode = 'SEMANA';
  await dispatch(findTrips({ lastName: 'Rivera', code: pnrCode }));
  const cart = (await dispatch(retrieveManageCart({ pnrCode, lastName: 'Rivera' }))) as CartPNR;
  const answer = airline.holdBack(({ method }) => method === 'PUT');
  return { answer, end: dispatch(saveShoppingCart('es', 'mx', cart, null, pnrCode)) };
};

const askForFollowedFlights: Begin = async ({ dispatch }) => {
  const { getDeviceDataForNotification } = await import('#/services/pushRegistration');
  const { addTripCentralFlight } = await import('./api/flightActions');
  const { updateTripCentralAndFlightStatus } =
    await import('./trips/updateTripCentralAndFlightStatus');
  const flight = { number: '404', departureDate: '2031-05-06' };
  const device = await getDeviceDataForNotification('mx', 'es');
  await dispatch(addTripCentralFlight('mx', flight, device));
  await airline.whenQuiet();
  const answer = airline.holdBack(
    ({ method, path }) => method === 'GET' && path.includes('notifications'),
  );
  return { answer, end: dispatch(updateTripCentralAndFlightStatus()) };
};

const beginToFollow =
  (heldBack: 'POST' | 'GET'): Begin =>
  async ({ dispatch }) => {
    const { findTrips, subscribeToTrip } = await import('./trips/tripActions');
    await dispatch(findTrips({ lastName: 'Rivera', code: 'SEMANA' }));
    const answer = airline.holdBack(({ method }) => method === heldBack);
    return { answer, end: dispatch(subscribeToTrip({ pnrCode: 'SEMANA' })) };
  };

const askWithOldPassword: Begin = async ({ dispatch }) => {
  const { refreshProfile } = await import('./api/renewSession');
  let isFirst = true;
  airline.setFault(({ path }) => {
    if (!isFirst || !path.includes('sign-in')) return undefined;
    isFirst = false;
    return respondWith('{"code":"500010"}', 401);
  });
  const answer = airline.holdBack('sign-in');
  return { answer, end: dispatch(refreshProfile()) };
};

test.each([
  ['a card that is being saved', saveCard],
  ['a booking that is being paid', payBooking()],
  ['a payment that arrives after they have left', payBooking('there')],
  ['a payment that gets lost', loseAnswerToPayment],
  ['a cart that is being saved', saveCart],
  ['a password that is refused', askWithOldPassword],
  ['the flights that are followed', askForFollowedFlights],
  ['a trip that begins to be followed', beginToFollow('POST')],
  ['a trip that has just been followed', beginToFollow('GET')],
])('the next member hears nothing of %s for the former one', async (_name, begin) => {
  await airline.renew();
  const { createAppStore } = await import('./createAppStore');
  const { refreshProfile } = await import('./api/renewSession');
  const { signInUserProfile } = await import('./api/signInActions');
  const { setStorefrontAndLanguage } = await import('./languageActions');
  const { getMember } = await import('./sessionSelectors');
  const { signOut } = await import('./signOut');
  const { updateTripCentralAndFlightStatus } =
    await import('./trips/updateTripCentralAndFlightStatus');
  const store = await createAppStore(true);
  const { dispatch, getState } = store;
  await dispatch(setStorefrontAndLanguage('mx', 'es', true));
  await dispatch(signInUserProfile(createCredentials('100200301', true)));

  const { answer, end } = await begin(store);
  await airline.whenQuiet();
  await dispatch(signOut());
  await dispatch(signInUserProfile(createCredentials('100200302')));
  const cardsOfAna = getMember(getState())!.personalCreditCards.items.length;
  answer();
  await end;
  await airline.whenQuiet();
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
  const orders = airline.sentTo('purchase-order').filter(({ method }) => method === 'POST');
  const payers = orders.map(({ headers }) => headers['user-token']);
  expect(new Set(payers).size).toBeLessThan(2);
});

test.each([
  ['a password', true],
  ['the session alone', false],
])(
  'who signs out stays so, though their profile is read meanwhile with %s',
  async (_by, remember) => {
    await airline.renew();
    const { createAppStore } = await import('./createAppStore');
    const { setSavedLogInData } = await import('./api/profileActions');
    const { refreshProfile } = await import('./api/renewSession');
    const { signInUserProfile } = await import('./api/signInActions');
    const { signOut } = await import('./signOut');
    const { dispatch, getState } = await createAppStore(true);
    await dispatch(signInUserProfile(createCredentials('100200302', remember)));
    if (!remember) dispatch(setSavedLogInData({ accountNumber: '', password: '', remember }));
    const letGo = airline.holdBack('sign-out', 'there');
    const leaving = dispatch(signOut());
    await airline.whenQuiet();
    const answer = airline.holdBack('profile');
    const reading = dispatch(refreshProfile());
    await airline.whenQuiet();
    letGo();
    await leaving;
    answer();
    await reading;
    expect(getState().profile.profileData).toEqual({ userProfile: null });
  },
);
