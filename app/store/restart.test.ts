import AsyncStorage from '@react-native-async-storage/async-storage';
import { AppState } from 'react-native';

import { storage } from '#/platform/storage';
import {
  respondWith,
  connectToAirline,
  createCredentials,
  neverRespond,
} from '#/services/airlineTestUtils';
import type { AppStore } from '#/store/asyncActions';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsTestUtils'));
jest.mock('#/config/NavigationService', () => ({
  NavigationService: { showErrorOverlay: jest.fn() },
}));
jest.mock('#/config/retryWithBackoff', () => ({
  retryWithBackoff: (work: () => unknown) => work(),
}));
jest.mock('#/config/theme', () => ({ images: {}, colors: {} }));

const MEMBER = { number: '100200300', password: 'Norvane2026' };
const MEMBERS_PAPERS = ['G41928374', 'K8837261'];
const GUEST = { firstName: 'Luz', passportNumber: 'N55500011', ktn: 'T99988877' };
/** They have emptied the e-mail that the form knew. */
const PAYER = { cardHolderName: 'Ana Rivera Solís', expiryDate: '09-35', email: '' };

let airline: Awaited<ReturnType<typeof connectToAirline>>;
let start: (reset?: boolean) => Promise<AppStore>;
let actions: typeof import('#/store/api/ApiActions').ApiActions;

const readEntries = async () =>
  Object.fromEntries(await AsyncStorage.multiGet([...(await AsyncStorage.getAllKeys())]));

const asData = (value: unknown): unknown => JSON.parse(JSON.stringify(value));

/** For an app that cannot write, or has ended while it did: long enough for its next try. */
const waitForWriting = () => new Promise((resolve) => setTimeout(resolve, 150));

/** Settles when the device holds the last change. */
const settle = async () => (await import('./persistence/storeWriter')).flushPersistedState();

const addTrip = ({ dispatch }: AppStore, ticketNumber: string) =>
  dispatch(actions.retrievePNR('mx', 'TICKET', { lastName: 'Rivera', ticketNumber }, 'CHECKIN'));

const addTripWithPass = async (store: AppStore) => {
  await addTrip(store, 'ABORDA');
  const leg = store.getState().tripsCollection[0]!.getAllLegs()[0]!;
  await store.dispatch(actions.retrieveBoardingPassesSilent('mx', 'ABORDA', leg.legCode, 'es'));
  return leg;
};

const getTripCodes = ({ getState }: AppStore) =>
  getState().tripsCollection.map((trip) => trip.getPNRByIndex(0)?.pnrCode);

beforeAll(async () => {
  airline = await connectToAirline();
  start = (await import('./createAppStore')).createAppStore;
  actions = (await import('#/store/api/ApiActions')).ApiActions;
});
beforeEach(async () => {
  await waitForWriting();
  await AsyncStorage.clear();
  await airline.renew();
});
afterEach(() => {
  airline.setFault();
  jest.restoreAllMocks();
});
afterAll(async () => {
  // Else the process waits for the check-in of saved trips, days ahead.
  (await import('#/services/Scheduler')).Scheduler.getInstance().removeAll();
  await airline.close();
});

it('brings trips, passes, flights, the member and the language back, and leaves no secret in the open', async () => {
  const { change, initialize } = await import('#/reducers/form');
  const { saveNewCart } = await import('#/reducers/shoppingCart');
  const { CartPNR } = await import('#/models/cart/CartPNR');
  const { PNRUIModel } = await import('#/models/trips/PNRUIModel');
  const { setPNR } = await import('./api/reservationActions');
  const { setStoredFormPassengerDetail, setStoredFormPayment } = await import('./appActions');
  const store = await start();
  const { dispatch, getState } = store;
  const leg = await addTripWithPass(store);
  await dispatch(actions.signInUserProfile(createCredentials(MEMBER.number, true)));
  const { departureDateTime, operatingFlightCode = '' } = leg.segments[0]!;
  const day = departureDateTime!.format('YYYY-MM-DD');
  const search = { flightNumber: operatingFlightCode, date: day };
  await dispatch(actions.retrieveFlightStatusAndSavedIt('mx', day, search, 'followed'));
  dispatch({ type: 'SET_STOREFRONT_AND_LANGUAGE', storefront: 'us', language: 'es' });
  const typed = [
    initialize('payment', PAYER),
    setStoredFormPayment({ ...PAYER, ccNumber: '4111111111111111' }),
    change('passengerInfo', 'passportNumber', GUEST.passportNumber),
    change('timaticVisaInfo', 'visaNumber', GUEST.passportNumber),
    initialize('passengerDetails', GUEST),
    setStoredFormPassengerDetail(GUEST),
    saveNewCart(CartPNR.create({ travelerInfo: [{ ktn: GUEST.ktn }] })),
    setPNR(new PNRUIModel({ carts: [{ travelerInfo: [{ ktn: GUEST.ktn }] }] })),
  ];
  typed.forEach((action) => dispatch(action));
  await settle();

  const { userToken, userProfile } = getState().profile.profileData;
  const inTheOpen = JSON.stringify([await readEntries(), typed]);
  const papers = [...MEMBERS_PAPERS, GUEST.passportNumber, GUEST.ktn];
  for (const secret of [MEMBER.password, userToken!, PAYER.cardHolderName, ...papers]) {
    expect(inTheOpen).not.toContain(secret);
  }
  expect(JSON.stringify(userProfile)).toContain(MEMBERS_PAPERS[0]);

  const next = (await start()).getState();
  const trip = next.tripsCollection[0]!.getPNRByIndex(0)!;
  expect(asData(trip.getAllLegs()[0])).toEqual(asData(leg));
  expect(trip.getCartForLeg(leg.legCode)?.travelerInfo.first()?.firstName).toBeTruthy();
  expect(next.boardingPasses[0]!.getAllTravelers()).toHaveLength(1);
  const flights = getState().flightStatus.savedFlightStatusCollection;
  expect(flights).toHaveLength(1);
  expect(asData(next.flightStatus.savedFlightStatusCollection)).toEqual(asData(flights));
  expect([next.storefront.storefront, next.language.language]).toEqual(['us', 'es']);

  const { myTrips: _trips, consents: _consents, ...kept } = userProfile!;
  expect(next.profile.profileData.userToken).toBe(userToken);
  expect(asData(next.profile.profileData.userProfile)).toMatchObject(asData(kept) as object);
  expect(next.profile.savedLogInData).toMatchObject({ accountNumber: MEMBER.number });
  expect(next.form.payment?.values).toEqual(PAYER);
  expect(next.kx.storedForm.payment).toEqual({ ...PAYER, lastDigits: '1111' });
  expect(next.kx.storedForm.passengerDetail).toEqual(GUEST);
});

it.each([
  [
    'passengerInfo/ABIERT/1',
    { passportNumber: GUEST.passportNumber, destinationAddress: '1 Main Street' },
  ],
  [
    'timaticVisaInfo/ABIERT/1',
    { paper: 'visa', visaNumber: 'K1234567', visaEmisionCountry: 'MX-issuer' },
  ],
  ['timaticInfo/ABIERT/1', { stayType: 'VACATION-STAY', returnDate: '2031-05-06' }],
  ['passengerDetails', { firstName: 'Luzmila', passportNumber: GUEST.passportNumber }],
])('brings back what was typed in %s, which never lies in the open', async (form, typed) => {
  const { change, initialize } = await import('#/reducers/form');
  const { dispatch } = await start();
  Object.entries(typed).forEach(([field, value]) => dispatch(change(form, field, value)));
  await settle();
  const stored = JSON.stringify(await readEntries());
  Object.values(typed).forEach((value) => expect(stored).not.toContain(value));

  const next = await start();
  expect(next.getState().form[form]?.values).toEqual(typed);
  // Once it is saved, the airline keeps it.
  next.dispatch(initialize(form, typed));
  await settle();
  expect((await start()).getState().form[form]).toBeUndefined();
});

it('still knows after a restart what a traveller has emptied and unticked', async () => {
  const { change, initialize } = await import('#/reducers/form');
  const form = 'passengerInfo/ABIERT/1.1';
  const known = { ktn: GUEST.ktn, specialServiceAvailable: true, redressNumber: '' };
  const emptied = { ktn: '', specialServiceAvailable: false };
  const store = await start();
  store.dispatch(initialize(form, known));
  Object.entries(emptied).forEach(([field, value]) => store.dispatch(change(form, field, value)));
  await settle();
  const next = await start();
  // Whoever goes on typing before the page has told again what the airline holds.
  next.dispatch(change(form, 'gender', 'F'));
  await settle();
  expect((await start()).getState().form[form]?.values).toEqual({ ...emptied, gender: 'F' });
});

it('goes on with the cart of a booking and its travellers, and books anew what an expired one held', async () => {
  const { ApiService } = await import('#/services/ApiService');
  const { outbound, startBooking, testTravelers } = await import('#/services/api/bookingFixtures');
  const { restoreExpiredCart, getOrCreateBookingCart } = await import('./bookingCart');
  const { saveFareBeforeSeat, resetBooking, setAcceptedTUACharge, updateSelectedPassengers } =
    await import('./bookingFlowActions');
  const { toSelectedSeats, replaceSeats } = await import('#/models/booking/selectedSeats');
  const { initSeatModel } = await import('./seatmapActions');
  const { setClock } = await import('#/platform/clock');
  const describeCart = ({ getState }: AppStore) => {
    const { bookingShoppingCart: opened } = getState().booking;
    const names = opened?.getTravelersCollection()?.map(({ firstName }) => firstName);
    return { id: opened?.getCartId(), segments: opened?.getSegmentCodes(), names };
  };
  const { dispatch, getState } = await start();
  const { cart: chosen, choices } = await startBooking(ApiService);
  const [{ segments, legFare: fare }] = choices;
  // A seat in front has brought a better fare. Who gives it back has the one of before.
  const cart = chosen.changeLegFare(fare.set('fareType', 'FIRST_FL'), 0);
  dispatch(actions.setBookingCart(cart));
  await dispatch(actions.updateBookingShoppingCart('mx', 'es', cart.setTravelers(testTravelers)));
  const before = { legCode: segments!.legCode!, fare, upgradedTo: 'FIRST_FL' };
  dispatch(saveFareBeforeSeat(before));
  dispatch(setAcceptedTUACharge(true));
  const phone = { isoCode: 'MX', phoneNumber: '5598765432' };
  dispatch(updateSelectedPassengers(1, { ...testTravelers[1], phone }));
  // The airline has not heard yet of the seats that are being chosen.
  const [flight] = cart.getSegmentCodesForSeatmap()!;
  const cabins = await ApiService.getSeatmap('mx', cart.getCartId()!, 'BOOK');
  const free = cabins.getAvailableSeats([flight!], 0).at(-1)!;
  const seats = [{ travelerId: '2', segmentCode: flight!, code: free.code! }];
  const seated = replaceSeats(getState().booking.bookingShoppingCart!, seats);
  dispatch(initSeatModel(seated.getTravelersCollection()!));
  await settle();
  expect(JSON.stringify(await readEntries())).not.toContain(phone.phoneNumber);

  const next = await start();
  const held = { segments: cart.getSegmentCodes(), names: ['Eva', 'Ivo'] };
  // A lost answer costs no booking.
  airline.setFault(({ path }) =>
    path.includes(cart.getCartId()!) ? Promise.reject(new TypeError('lost')) : undefined,
  );
  await next.dispatch(getOrCreateBookingCart());
  expect(describeCart(next).id).toBeUndefined();
  airline.setFault();
  await next.dispatch(getOrCreateBookingCart());
  expect(describeCart(next)).toEqual({ id: cart.getCartId(), ...held });
  const goesOn = next.getState().booking.bookingShoppingCart!;
  expect(toSelectedSeats(goesOn.getTravelersCollection()!)).toEqual(seats);
  expect(asData(next.getState().booking.faresBeforeSeats)).toEqual(asData([before]));
  expect(next.getState().booking.hasAcceptedTUACharge).toBe(true);
  const [nobody, traveler] = next.getState().booking.selectedPassengers!;
  expect(nobody).toBeUndefined();
  expect(traveler).toMatchObject({ firstName: 'Ivo', requiresWheelchair: true });
  expect(JSON.stringify(traveler!.phones)).toContain(phone.phoneNumber);

  setClock(new Date(Date.now() + 21 * 60_000));
  await next.dispatch(getOrCreateBookingCart());
  setClock();
  const { id } = describeCart(next);
  expect(id).not.toBe(cart.getCartId());
  await ApiService.searchDetailedFares(false, outbound, cart.travelersCode!, 'mx', '', '', id!);
  await next.dispatch(restoreExpiredCart());
  expect(describeCart(next)).toEqual({ id, ...held });
  const { fare: former } = next.getState().booking.faresBeforeSeats![0]!;
  const restored = next.getState().booking.bookingShoppingCart!.changeLegFare(former, 0);
  await next.dispatch(actions.updateBookingShoppingCart('mx', 'es', restored));
  expect(next.getState().booking).toMatchObject({ faresBeforeSeats: [] });
  expect(next.getState().booking.bookingShoppingCart!.getLegFareType(0)).toBe('COACH_CL');
  next.dispatch(resetBooking());
  await settle();
  expect((await start()).getState().booking.selectedPassengers).toBeUndefined();
});

it('brings back where travellers live and what one declared of their health, and nothing of it in the open', async () => {
  const { answerAttestation, removeAttestations } = await import('./checkInActions');
  const { resetResidents, setResident } = await import('./insuranceActions');
  const residence = {
    passengerIndex: 0,
    traveler: 'passengerInfo/ABIERT/1',
    isLivingInUSA: true,
    selectedUSAState: { value: 'TX', text: 'Texas' },
  };
  const answers = { flight: 'ABIERT/1', signatory: '1', declared: { 1: 'WITH_NEGATIVE_TEST' } };
  const { dispatch } = await start();
  dispatch(setResident(residence));
  dispatch(answerAttestation(answers));
  await settle();
  const stored = JSON.stringify(await readEntries());
  ['Texas', 'NEGATIVE'].forEach((word) => expect(stored).not.toContain(word));

  const next = await start();
  expect(next.getState().travelersResidence).toEqual([residence]);
  expect(next.getState().attestation.answers).toEqual(answers);
  next.dispatch(resetResidents());
  next.dispatch(removeAttestations());
  await settle();
  const last = (await start()).getState();
  expect([last.travelersResidence, last.attestation.answers]).toEqual([[], undefined]);
});

it('still has the former passport when the app ends while a new one is being stored', async () => {
  const { setStoredFormPassengerDetail } = await import('./appActions');
  const getPassport = ({ getState }: AppStore) =>
    getState().kx.storedForm.passengerDetail.passportNumber;
  (await start()).dispatch(setStoredFormPassengerDetail({ passportNumber: 'FORMER' }));
  await waitForWriting();

  const store = await start();
  jest.mocked(AsyncStorage.multiSet).mockReturnValueOnce(new Promise(() => {}));
  store.dispatch(setStoredFormPassengerDetail({ passportNumber: 'NEXT' }));
  await waitForWriting();
  const next = await start();
  expect(getPassport(next)).toBe('FORMER');
  next.dispatch(setStoredFormPassengerDetail({ passportNumber: 'NEXT' }));
  await waitForWriting();
  expect(getPassport(await start())).toBe('NEXT');
});

it('has the passes at once and their codes a moment later, without writing them again', async () => {
  const store = await start();
  await addTripWithPass(store);
  await waitForWriting();
  const { boardingPasses } = store.getState();
  const writing = jest.mocked(AsyncStorage.multiSet).mockClear();

  const next = await start();
  expect(next.getState().boardingPasses[0]!.items[0]).not.toHaveProperty('qrCodeImage');
  await waitForWriting();
  expect(asData(next.getState().boardingPasses)).toEqual(asData(boardingPasses));
  await waitForWriting();
  expect(JSON.stringify(writing.mock.calls)).not.toContain('boardingPasses/');

  const keys = Object.keys(await readEntries());
  const documents = keys.find((key) => key.endsWith('/documents'))!;
  await AsyncStorage.setItem(documents, '{"items');
  jest.spyOn(console, 'warn').mockImplementation();
  const damaged = await start();
  await waitForWriting();
  expect(damaged.getState().boardingPasses[0]!.getAllTravelers()).toHaveLength(1);

  // Former versions kept the documents in the entry of the passes.
  const former = JSON.stringify(boardingPasses[0]!.getConstructorArguments());
  await AsyncStorage.setItem(documents.replace('/documents', ''), former);
  const updated = await start();
  expect(asData(updated.getState().boardingPasses)).toEqual(asData(boardingPasses));

  updated.dispatch(
    (await import('./trips/tripActions')).removeTripFromDevice({ pnrCode: 'ABORDA' }),
  );
  updated.dispatch((await import('./updateTripsCollection')).removeOldTrips());
  await waitForWriting();
  expect(Object.keys(await readEntries()).join()).not.toContain('boardingPasses/');
});

it('keeps who has signed in and what a guest has typed, whatever a tab that was opened before goes on with', async () => {
  const { setStoredFormPassengerDetail, setStoredFormFlightStatus } = await import('./appActions');
  const { watchOtherTabs } = await import('#/start/watchOtherTabs');
  const otherTab = await start();
  const listen = jest.spyOn(AppState, 'addEventListener');
  watchOtherTabs(otherTab);
  const [, comeBack] = listen.mock.lastCall!;
  const { dispatch } = await start();
  await dispatch(actions.signInUserProfile(createCredentials(MEMBER.number, true)));
  dispatch(setStoredFormPassengerDetail(GUEST));
  await waitForWriting();
  otherTab.dispatch({ type: 'CLEAR_ERROR' });
  otherTab.dispatch({ type: 'FINISH_ONBOARDING' });
  otherTab.dispatch(setStoredFormFlightStatus({ dayOfSearch: 'TOMORROW' }));
  await waitForWriting();
  await (comeBack('active') as unknown as Promise<void>);
  expect(otherTab.getState().kx.storedForm.passengerDetail).toEqual(GUEST);

  const { kx, profile } = (await start()).getState();
  expect(kx.storedForm).toMatchObject({
    passengerDetail: GUEST,
    flighStatusDetails: { dayOfSearch: 'TOMORROW' },
  });
  expect(profile).toMatchObject({
    hasFinishedOnboarding: true,
    profileData: { userToken: expect.any(String), userProfile: expect.any(Object) },
    savedLogInData: { accountNumber: MEMBER.number, remember: true },
  });
});

it('has a booking follow what its member corrects in another tab', async () => {
  const { watchOtherTabs } = await import('#/start/watchOtherTabs');
  const { updateSelectedPassengers } = await import('./bookingFlowActions');
  const { savePerson } = await import('./savePerson');
  const tab = await start();
  await tab.dispatch(actions.signInUserProfile(createCredentials(MEMBER.number, true)));
  const { id, firstName, lastName } = tab.getState().profile.profileData.userProfile!.passengerData;
  tab.dispatch(updateSelectedPassengers(0, { id: String(id), firstName, lastName }));
  await settle();
  const listen = jest.spyOn(AppState, 'addEventListener');
  watchOtherTabs(tab);
  const [, comeBack] = listen.mock.lastCall!;
  const { dispatch } = await start();
  airline.requests.length = 0;
  await (comeBack('active') as unknown as Promise<void>);
  expect(airline.requests).toEqual([]);

  const values = { lastName: 'Luna Gil' };
  await dispatch(savePerson({ owner: 'member', values, shown: ['lastName'] }));
  await settle();
  await (comeBack('active') as unknown as Promise<void>);
  expect(tab.getState().booking.selectedPassengers).toMatchObject([values]);
});

it('has in each tab the trips that were added in another one, and none that was removed in one of them', async () => {
  const { watchOtherTabs } = await import('#/start/watchOtherTabs');
  const remove = ({ dispatch }: AppStore, pnrCode: string) =>
    dispatch({ type: 'REMOVE_TRIP', payload: { pnrCode } });
  const tab = await start();
  for (const code of ['ABORDA', 'VISADO', 'CONEXI']) await addTrip(tab, code);
  await settle();
  const listen = jest.spyOn(AppState, 'addEventListener');
  watchOtherTabs(tab);
  const [, comeBack] = listen.mock.lastCall!;
  const otherTab = await start();
  await addTrip(otherTab, 'ABIERT');
  remove(otherTab, 'ABORDA');
  await settle();
  // Whoever comes back has their trips read anew at once, and may have asked before to remove one.
  const { getAllKeys } = storage;
  jest.spyOn(storage, 'getAllKeys').mockImplementationOnce(async () => {
    const keys = await getAllKeys();
    await addTrip(tab, 'ABORDA');
    remove(tab, 'CONEXI');
    return keys;
  });
  await (comeBack('active') as unknown as Promise<void>);
  expect(getTripCodes(tab)).toEqual(['VISADO', 'ABIERT']);
});

it('has everything again once the phone can read its protected storage, which it could not at one start', async () => {
  const { secrets } = await import('#/platform/secrets');
  const { setStoredFormPassengerDetail } = await import('./appActions');
  const { dispatch } = await start();
  await dispatch(actions.signInUserProfile(createCredentials(MEMBER.number, true)));
  dispatch(setStoredFormPassengerDetail(GUEST));
  await settle();

  const reading = jest.spyOn(secrets, 'getSecret').mockRejectedValue(new Error('locked'));
  const locked = await start();
  reading.mockRestore();
  expect(locked.getState().profile.profileData).toEqual({ userProfile: null });
  expect(locked.getState().kx.storedForm.passengerDetail).toMatchObject({ firstName: 'Luz' });
  locked.dispatch({ type: 'FINISH_ONBOARDING' });
  locked.dispatch({ type: 'SET_AS_GUEST', payload: true });
  await settle();

  const { kx, profile } = (await start()).getState();
  expect(kx.storedForm.passengerDetail).toEqual(GUEST);
  expect(profile).toMatchObject({
    profileData: { userToken: expect.any(String), userProfile: expect.any(Object) },
    savedLogInData: { accountNumber: MEMBER.number, password: expect.any(String), remember: true },
  });
});

it('goes on with what a former version has kept in one entry', async () => {
  const order = { cartId: '1', isPayment: true, state: 'open', sentAt: 1 };
  await AsyncStorage.multiSet([
    ['qv-v1orders', JSON.stringify([order])],
    ['qv-v1kx', JSON.stringify({ storedForm: { passengerDetail: { firstName: 'Luz' } } })],
  ]);
  const { dispatch } = await start();
  dispatch({ type: 'SET_AS_GUEST', payload: true });
  const { ActionTypes } = await import('#/reducers/asyncActionTypes');
  dispatch({ type: ActionTypes.SUBMIT_PAYMENT.START, order: { ...order, cartId: '2', sentAt: 2 } });
  await settle();
  const { kx, orders } = (await start()).getState();
  expect(kx).toMatchObject({
    user: { isGuest: true },
    storedForm: { passengerDetail: { firstName: 'Luz' } },
  });
  expect(orders.map(({ cartId }) => cartId)).toEqual(['1', '2']);
});

it('signs out at the next start who is not to be remembered, also without a network, and says nothing of it', async () => {
  const { resumeSession } = await import('#/start/resumeSession');
  await (await start()).dispatch(actions.signInUserProfile(createCredentials(MEMBER.number)));
  await settle();
  const { dispatch, getState } = await start();
  expect(getState().profile.profileData.userToken).toBeTruthy();
  airline.setFault(() => Promise.reject(new TypeError('offline')));
  await dispatch(resumeSession(false));
  expect(getState().profile.profileData).toEqual({ userProfile: null });
  expect(getState().errorHandling.isErrorBarOpen).toBe(false);
});

it('keeps the trips, the search and the favourite card of who is signed out unasked, and shows them to no other member', async () => {
  const { signOutLocally } = await import('./signOut');
  const { getBankCards } = await import('./paymentCards');
  const { setFavoriteCreditCardID } = await import('./api/profileActions');
  const { getSearchForm } = await import('./bookingSearch');
  const { change } = await import('#/reducers/form');
  const { refreshMemberTrips } = await import('./trips/tripActions');
  const store = await start();
  const { dispatch, getState } = store;
  const signIn = (number: string) => dispatch(actions.signInUserProfile(createCredentials(number)));
  await signIn('100200302');
  await dispatch(refreshMemberTrips());
  const card = getBankCards(getState()).at(-1)!.id;
  dispatch(setFavoriteCreditCardID(card));
  dispatch(change('bookAFlight', 'destination', { code: 'CUN' }));
  await dispatch(signOutLocally('inUse'));
  const trips = getTripCodes(store);
  expect(trips).toContain('APARTA');

  await signIn('100200302');
  expect(getTripCodes(store)).toEqual(trips);
  expect(getSearchForm(getState()).destination).toEqual({ code: 'CUN' });
  expect(getState().profile.favoriteCreditCardID).toBe(card);
  await signIn(MEMBER.number);
  expect(getState().profile.favoriteCreditCardID).toBeNull();
  expect(getTripCodes(store)).toEqual([]);
  expect(getSearchForm(getState())).toEqual({});
});

it.each(['before a restart', 'right after it', 'before they were signed out unasked'])(
  'keeps a trip away that was removed here %s, though the airline could not take it off the list',
  async (moment) => {
    const { refreshMemberTrips, removeTripEverywhere } = await import('./trips/tripActions');
    const remove = async ({ dispatch }: AppStore) => {
      airline.setFault(({ path }) =>
        path.includes('delete') ? Promise.reject(new TypeError('offline')) : undefined,
      );
      await dispatch(removeTripEverywhere({ pnrCode: 'APARTA' }));
      await airline.whenQuiet();
      airline.setFault();
    };
    const store = await start();
    await store.dispatch(actions.signInUserProfile(createCredentials('100200302')));
    await store.dispatch(refreshMemberTrips());
    if (moment !== 'right after it') await remove(store);
    await settle();

    const next = await start();
    if (moment === 'right after it') await remove(next);
    if (moment === 'before they were signed out unasked') {
      await next.dispatch((await import('./signOut')).signOutLocally('inUse'));
      await next.dispatch(actions.signInUserProfile(createCredentials('100200302')));
    }
    await next.dispatch(refreshMemberTrips());
    expect(getTripCodes(next)).toContain('ABORDA');
    expect(getTripCodes(next)).not.toContain('APARTA');
    // Now the airline hears of it, and so do the member's other phones.
    await next.dispatch((await import('./trips/syncMemberTripList')).syncMemberTripList());
    expect(next.getState().profile.myTrips.map(({ pnrCode }) => pnrCode)).not.toContain('APARTA');
  },
);

it('follows no flight any more once the member is signed out', async () => {
  const { signOut } = await import('./signOut');
  const { subscribeToTrip } = await import('./trips/tripActions');
  const { updateTripCentralAndFlightStatus } =
    await import('./trips/updateTripCentralAndFlightStatus');
  const { getDeviceDataForNotification } = await import('#/services/pushRegistration');
  const { dispatch, getState } = await start();
  await dispatch(actions.signInUserProfile(createCredentials(MEMBER.number)));
  const device = await getDeviceDataForNotification('mx', 'es');
  const day = new Date().toISOString().slice(0, 10);
  const flight = { number: '100', departureDate: day, arrivalDate: day };
  await dispatch(actions.addTripCentralFlight('mx', flight, device));
  await dispatch(subscribeToTrip({ pnrCode: 'ABORDA' }));
  await airline.whenQuiet();
  expect(getState().tripCentral).toHaveLength(2);
  await dispatch(signOut());
  await dispatch((await import('./trips/sendQueuedUnsubscriptions')).sendQueuedUnsubscriptions());
  await dispatch(updateTripCentralAndFlightStatus());
  expect(getState().tripCentral).toEqual([]);
});

it('ends the news of a trip at the next start where a sign-out could not', async () => {
  const { signOut } = await import('./signOut');
  const { sendQueuedUnsubscriptions } = await import('./trips/sendQueuedUnsubscriptions');
  const { subscribeToTrip } = await import('./trips/tripActions');
  const { dispatch, getState } = await start();
  await dispatch(actions.signInUserProfile(createCredentials(MEMBER.number)));
  await dispatch(subscribeToTrip({ pnrCode: 'ABORDA' }));
  await airline.whenQuiet();
  airline.setFault(({ path }) =>
    path.includes('notifications/remove') ? Promise.reject(new TypeError('offline')) : undefined,
  );
  await dispatch(signOut());
  await airline.whenQuiet();
  expect(getState().newsToEnd).toEqual(['ABORDA']);
  await settle();

  const next = await start();
  expect(await next.dispatch(sendQueuedUnsubscriptions())).toBe(false);
  airline.setFault();
  expect(await next.dispatch(sendQueuedUnsubscriptions())).toBe(true);
  expect(next.getState().newsToEnd).toEqual([]);
});

it('removes what belongs to the member at sign-out, also what a tab that is closed by now has kept', async () => {
  const { signOut } = await import('./signOut');
  const otherTab = await start();
  const store = await start();
  store.dispatch({ type: 'FINISH_ONBOARDING' });
  await addTrip(otherTab, 'PRONTO');
  const reservation = { reservationCode: 'BREVES', passengers: ['Luz Rivera'] };
  otherTab.dispatch({ type: 'RETRIVE_PNR_LIGHT_SUCCESS', result: { data: reservation } });
  await waitForWriting();
  await store.dispatch(actions.signInUserProfile(createCredentials(MEMBER.number, true)));
  await addTrip(store, 'ABIERT');
  const { change } = await import('#/reducers/form');
  store.dispatch(change('bookAFlight', 'destination', { code: 'CUN' }));
  await settle();
  await store.dispatch(signOut());
  await settle();

  const next = await start();
  expect(next.getState().profile).toMatchObject({
    profileData: { userToken: undefined, userProfile: null },
    savedLogInData: { remember: false, password: null },
    hasFinishedOnboarding: true,
  });
  expect(getTripCodes(next)).toEqual([]);
  expect(next.getState().form).toEqual({});
  expect(JSON.stringify(await readEntries())).not.toMatch(/PRONTO|BREVES|Rivera/);
});

it('signs a member out at the next start who has closed the app before the airline answered', async () => {
  const { signOut } = await import('./signOut');
  const store = await start();
  await store.dispatch(actions.signInUserProfile(createCredentials(MEMBER.number, true)));
  await addTrip(store, 'ABIERT');
  airline.setFault(({ path }, signal) =>
    path.includes('sign-out') ? neverRespond(signal) : undefined,
  );
  void store.dispatch(signOut());
  await waitForWriting();
  airline.setFault();
  const before = airline.sentTo('sign-out').length;

  const next = await start();
  expect(next.getState().profile.profileData).toEqual({ userProfile: null });
  expect(getTripCodes(next)).toEqual([]);
  while (airline.sentTo('sign-out').length === before) await waitForWriting();
});

it('takes a member for signed out whose token was never stored, forgets the papers and the search, and keeps the trips', async () => {
  const { secrets } = await import('#/platform/secrets');
  const { getSearchForm } = await import('./bookingSearch');
  const { change } = await import('#/reducers/form');
  const store = await start();
  store.dispatch(change('bookAFlight', 'destination', { code: 'CUN' }));
  await store.dispatch(actions.signInUserProfile(createCredentials(MEMBER.number, true)));
  await addTrip(store, 'ABIERT');
  await settle();
  await secrets.removeSecret('qv-v1profile.userToken');

  const next = await start();
  expect(next.getState().profile.profileData).toEqual({ userProfile: null });
  expect(getTripCodes(next)).toEqual(['ABIERT']);
  await settle();
  expect((await readEntries())['qv-v1profile/userProfile']).toBe('null');
  expect(await secrets.getSecret('qv-v1profile.papers')).toBeNull();
  expect(getSearchForm(next.getState())).toEqual({});
});

it.each([
  ['with', undefined],
  ['without', () => Promise.reject(new TypeError('offline'))],
])('speaks the chosen language %s a network', async (_case, fault) => {
  const { default: TranslateManager } = await import('#/config/TranslateManager');
  const { setStorefrontAndLanguage } = await import('./languageActions');
  const { dispatch, getState } = await start();
  jest.spyOn(console, 'warn').mockImplementation();
  airline.setFault(fault);
  expect(TranslateManager.get('NATIVE_A11Y_ADD')).toBe('Add');
  await dispatch(setStorefrontAndLanguage('mx', 'es', true));
  expect(TranslateManager.get('NATIVE_A11Y_ADD')).toBe('Agregar');
  expect(getState().storefront).toMatchObject({ storefront: 'mx', isChoice: true });
});

it('speaks the chosen language, and no other, where the app has ended before the countries came', async () => {
  const { setStorefrontAndLanguage } = await import('./languageActions');
  const { dispatch } = await start();
  const answer = airline.holdBack('countries');
  await dispatch(setStorefrontAndLanguage('mx', 'es', true));
  await settle();
  const { language, bundles } = (await start()).getState().language;
  answer();
  expect([language, bundles.NATIVE!.A11Y_ADD]).toEqual(['es', 'Agregar']);
});

it('stays in the language that was chosen last, however slow the texts of the first one are', async () => {
  const { default: TranslateManager } = await import('#/config/TranslateManager');
  const { setStorefrontAndLanguage, reloadLanguageContent } = await import('./languageActions');
  const { dispatch, getState } = await start();
  jest.spyOn(console, 'warn').mockImplementation();
  let release = () => {};
  const slow = new Promise<undefined>((resolve) => {
    release = () => resolve(undefined);
  });
  airline.setFault(({ path }) =>
    path.includes('language=en') ? slow.then(() => respondWith('', 500)) : undefined,
  );
  const first = dispatch(setStorefrontAndLanguage('us', 'en', true));
  const last = dispatch(setStorefrontAndLanguage('mx', 'es', true));
  const proposed = dispatch(setStorefrontAndLanguage('us', 'en'));
  expect(await dispatch(reloadLanguageContent())).toBe(false);
  await Promise.all([last, proposed]);
  release();
  await first;
  expect(TranslateManager.get('NATIVE_A11Y_ADD')).toBe('Agregar');
  expect([getState().storefront.storefront, getState().language.language]).toEqual(['mx', 'es']);
});

describe('what the device has kept', () => {
  beforeEach(async () => {
    const store = await start();
    await addTrip(store, 'ABIERT');
    await addTrip(store, 'PRONTO');
    await settle();
    jest.spyOn(console, 'warn').mockImplementation();
  });

  it.each<[string, () => Promise<unknown>, string[]]>([
    [
      'a damaged trip costs that trip',
      () => AsyncStorage.setItem('qv-v1tripsCollection/ABIERT', '{"items":[{"legs":7}'),
      ['PRONTO'],
    ],
    [
      'a trip of another form costs that trip',
      () => AsyncStorage.setItem('qv-v1tripsCollection/ABIERT', '{"items":{"legs":7}}'),
      ['PRONTO'],
    ],
    [
      'a damaged cart costs that cart',
      async () => {
        const key = 'qv-v1tripsCollection/ABIERT';
        const { items } = JSON.parse((await storage.getItem(key))!);
        await AsyncStorage.setItem(
          key,
          JSON.stringify({ items: [{ ...items[0], carts: [null] }] }),
        );
      },
      ['ABIERT', 'PRONTO'],
    ],
    [
      'a damaged list of the trips costs none',
      () => AsyncStorage.setItem('qv-v1tripsCollection', '["AB'),
      ['ABIERT', 'PRONTO'],
    ],
    [
      'odd markets cost the markets',
      () => AsyncStorage.setItem('qv-v1storefront/storefrontConfig', '{"mx":null}'),
      ['ABIERT', 'PRONTO'],
    ],
    [
      'a damaged slice costs that slice',
      () => AsyncStorage.setItem('qv-v1airport', '"text"'),
      ['ABIERT', 'PRONTO'],
    ],
    [
      'a slice of another form costs that slice',
      () => {
        // The reducers' library reports the form.
        jest.spyOn(console, 'error').mockImplementation();
        return AsyncStorage.setItem('qv-v1kx', '[1]');
      },
      ['ABIERT', 'PRONTO'],
    ],
  ])('%s', async (_case, damage, codes) => {
    await damage();
    const store = await start();
    expect(getTripCodes(store)).toEqual(codes);
    store.getState().tripsCollection.forEach((trip) => trip.getPNRByIndex(0)?.getCartForLeg(''));
    expect(store.getState().kx.app.isFirstStart).toBe(true);
    expect(store.getState().airport.airportsMapModel.getAirportCityByCode('CUN')).toBe('Cancun');
  });

  it('has all texts again when they are gone', async () => {
    const keys = (await AsyncStorage.getAllKeys()).filter((key) => key.includes('language'));
    await AsyncStorage.multiRemove(keys);
    const { getState } = await start();
    await settle();
    expect(getState().language.bundles.NATIVE!.GUEST).toBe('Traveler');
  });

  it('offers no update that an earlier run has found', async () => {
    const { dispatch } = await start();
    for (const type of ['SHOW_MODAL', 'IS_REQUIRED', 'SET_AS_GUEST']) {
      dispatch({ type, payload: true });
    }
    await settle();
    const { user } = (await start()).getState().kx;
    expect(user).toMatchObject({ showModal: false, isRequired: false, isGuest: true });
  });

  it('is not written over in a run that could not read it', async () => {
    jest.spyOn(AsyncStorage, 'getAllKeys').mockRejectedValueOnce(new Error('blocked'));
    const blocked = await start();
    await addTrip(blocked, 'ABORDA');
    expect(await settle()).toContain('tripsCollection');
    expect(getTripCodes(await start())).toEqual(['ABIERT', 'PRONTO']);
  });

  it('stays when a write fails, whoever has booked is told so, and the next change brings the missing one along', async () => {
    const { fetchBookedTrip } = await import('./trips/fetchBookedTrip');
    const tell = jest
      .spyOn(await import('#/config/showMessage'), 'showMessage')
      .mockResolvedValue();
    const store = await start();
    const write = jest.mocked(AsyncStorage.multiSet);
    const works = write.getMockImplementation();
    write.mockRejectedValue(new Error('full'));
    await store.dispatch(fetchBookedTrip({ code: 'ABORDA', lastName: 'Rivera' }));
    expect(tell).toHaveBeenCalledTimes(1);
    expect(getTripCodes(await start())).toEqual(['ABIERT', 'PRONTO']);
    write.mockImplementation(works);
    store.dispatch({ type: 'SET_AS_GUEST', payload: true });
    await waitForWriting();
    expect(getTripCodes(await start())).toEqual(['ABIERT', 'PRONTO', 'ABORDA']);
  });

  it('grows by what changed only', async () => {
    const store = await start();
    const write = jest.mocked(AsyncStorage.multiSet).mockClear();
    store.dispatch({ type: 'RETRIEVE_CMS_COUNTRIES' });
    store.dispatch({ type: 'REMOVE_TRIP', payload: { pnrCode: 'ABIERT' } });
    await settle();
    const keys = write.mock.calls.flatMap(([entries]) => entries.map(([key]) => key));
    expect(keys.toSorted()).toEqual(['qv-v1country', 'qv-v1tripsCollection']);
    expect(await readEntries()).not.toHaveProperty('qv-v1tripsCollection/ABIERT');
    expect((await start()).getState().country.loading).toBe(false);
  });

  it('has the last change when the app leaves the screen', async () => {
    const listen = jest.spyOn(AppState, 'addEventListener');
    const store = await start();
    const [, tell] = listen.mock.calls.findLast(([event]) => event === 'change')!;
    store.dispatch({ type: 'SET_AS_GUEST', payload: true });
    tell('background');
    await new Promise((resolve) => setTimeout(resolve, 20));
    expect((await start()).getState().kx.user.isGuest).toBe(true);
  });

  it('goes when the app starts with a reset', async () => {
    await AsyncStorage.multiSet([
      ['qv-v1formerSlice', '{}'],
      ['apptentiveIsActiveAndroid', 'true'],
    ]);
    expect(getTripCodes(await start(true))).toEqual([]);
    const entries = await readEntries();
    expect(entries).not.toHaveProperty('qv-v1formerSlice');
    expect(entries).toHaveProperty('apptentiveIsActiveAndroid', 'true');
    expect(getTripCodes(await start())).toEqual([]);
  });
});
