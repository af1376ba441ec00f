import AsyncStorage from '@react-native-async-storage/async-storage';
import { AppState } from 'react-native';

import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import { storage } from '#/platform/storage';
import {
  respondWith,
  connectToAirline,
  createCredentials,
  neverRespond,
} from '#/services/airlineTestUtils';
import type { AppStore } from '#/store/asyncActions';

jest.mock('#/config/NavigationService', () => ({
  NavigationService: { showErrorOverlay: jest.fn() },
}));
jest.mock('#/config/retryWithBackoff', () => ({
  retryWithBackoff: (work: () => unknown) => work(),
}));
jest.mock('#/config/theme', () => ({ images: {}, colors: {} }));

const MEMBER = { number: '100200300', password: 'Norvane2026' };
const MEMBER_DOCUMENTS = ['G41928374', 'K8837261'];
const GUEST = { firstName: 'Luz', passportNumber: 'N55500011', ktn: 'T99988877' };
/** The user has cleared the prefilled email address. */
const PAYER = { cardHolderName: 'Ana Rivera Solís', expiryDate: '09-35', email: '' };

let airline: Awaited<ReturnType<typeof connectToAirline>>;
let start: (options?: { reset: boolean }) => Promise<AppStore>;
let actions: typeof import('#/store/api/ApiActions').ApiActions;

const readEntries = async () =>
  Object.fromEntries(await AsyncStorage.multiGet([...(await AsyncStorage.getAllKeys())]));

const toPlainData = (value: unknown): unknown => JSON.parse(JSON.stringify(value));

/**
 * Waits until a store has written its changes by itself. Needed where a write fails or the app ends
 * during it.
 */
const waitForDelayedWrite = () => new Promise((resolve) => setTimeout(resolve, 150));

const flush = async () => (await import('./persistence/storeWriter')).flushPersistedState();

const addTrip = ({ dispatch }: AppStore, ticketNumber: string) =>
  dispatch(actions.retrievePNR('mx', 'TICKET', { lastName: 'Rivera', ticketNumber }, 'CHECKIN'));

const addTripWithPass = async (store: AppStore) => {
  await addTrip(store, 'ABORDA');
  const leg = store.getState().tripsCollection.at(-1)!.getAllLegs()[0]!;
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
  await waitForDelayedWrite();
  await AsyncStorage.clear();
  await airline.restart();
});
afterEach(() => {
  airline.setFault();
  jest.restoreAllMocks();
});
afterAll(async () => {
  // The scheduled refreshes of stored trips would keep the process running for days.
  (await import('#/services/Scheduler')).Scheduler.getInstance().removeAll();
  await airline.close();
});

it('restores trips, boarding passes, flights, the member and the language, and stores no secret unprotected', async () => {
  const { change, initialize } = await import('#/reducers/form');
  const { saveNewCart } = await import('#/reducers/shoppingCart');
  const { CartPNR } = await import('#/models/cart/CartPNR');
  const { PNRUIModel } = await import('#/models/trips/PNRUIModel');
  const { setPNR } = await import('./trips/reservationActions');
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
  const formActions = [
    initialize('payment', PAYER),
    setStoredFormPayment({ ...PAYER, ccNumber: '4111111111111111' }),
    change('passengerInfo', 'passportNumber', GUEST.passportNumber),
    change('timaticVisaInfo', 'visaNumber', GUEST.passportNumber),
    initialize('passengerDetails', GUEST),
    setStoredFormPassengerDetail(GUEST),
    saveNewCart(CartPNR.create({ travelerInfo: [{ ktn: GUEST.ktn }] })),
    setPNR(new PNRUIModel({ carts: [{ travelerInfo: [{ ktn: GUEST.ktn }] }] })),
  ];
  formActions.forEach((action) => dispatch(action));
  await flush();

  const { userToken, userProfile } = getState().profile.profileData;
  const unprotectedText = JSON.stringify([await readEntries(), formActions]);
  const documents = [...MEMBER_DOCUMENTS, GUEST.passportNumber, GUEST.ktn];
  for (const secret of [MEMBER.password, userToken!, PAYER.cardHolderName, ...documents]) {
    expect(unprotectedText).not.toContain(secret);
  }
  expect(JSON.stringify(userProfile)).toContain(MEMBER_DOCUMENTS[0]);

  const next = (await start()).getState();
  const trip = next.tripsCollection[0]!.getPNRByIndex(0)!;
  expect(toPlainData(trip.getAllLegs()[0])).toEqual(toPlainData(leg));
  expect(trip.getCartForLeg(leg.legCode)?.travelerInfo.first()?.firstName).toBeTruthy();
  expect(next.boardingPasses[0]!.getAllTravelers()).toHaveLength(1);
  const flights = getState().flightStatus.savedFlightStatusCollection;
  expect(flights).toHaveLength(1);
  expect(toPlainData(next.flightStatus.savedFlightStatusCollection)).toEqual(toPlainData(flights));
  expect([next.storefront.storefront, next.language.language]).toEqual(['us', 'es']);

  const { myTrips: _trips, consents: _consents, ...storedFields } = userProfile!;
  expect(next.profile.profileData.userToken).toBe(userToken);
  expect(toPlainData(next.profile.profileData.userProfile)).toMatchObject(
    toPlainData(storedFields) as object,
  );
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
])(
  'restores the values entered in %s, and never stores them unprotected',
  async (form, enteredValues) => {
    const { change, initialize } = await import('#/reducers/form');
    const { dispatch } = await start();
    Object.entries(enteredValues).forEach(([field, value]) => dispatch(change(form, field, value)));
    await flush();
    const stored = JSON.stringify(await readEntries());
    Object.values(enteredValues).forEach((value) => expect(stored).not.toContain(value));

    const next = await start();
    expect(next.getState().form[form]?.values).toEqual(enteredValues);
    // Saved values are not stored on the device, because the server has them.
    next.dispatch(initialize(form, enteredValues));
    await flush();
    expect((await start()).getState().form[form]).toBeUndefined();
  },
);

it('stores a boarding pass on a full device in place of texts, and loads them again after the next start', async () => {
  const { loadControlPanel, refreshContent } = await import('#/start/contentRefresh');
  const store = await start();
  store.dispatch({ type: 'SET_STOREFRONT_AND_LANGUAGE', storefront: 'us', language: 'en' });
  await store.dispatch(loadControlPanel());
  await store.dispatch(refreshContent());
  await flush();
  const { setMany } = storage;
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(storage, 'setMany').mockImplementation(async (changes) => {
    const isWrite = Object.values(changes).some((text) => text !== null);
    const keys = await storage.getAllKeys();
    if (isWrite && keys.some((key) => key.includes('language/'))) throw new Error('Full');
    return setMany(changes);
  });
  await addTripWithPass(store);
  const unwritten = await flush();
  expect(unwritten).not.toContain('boardingPasses');
  expect(unwritten).not.toContain('tripsCollection');
  const next = await start();
  expect(getTripCodes(next)).toEqual(['ABORDA']);
  expect(next.getState().boardingPasses).toHaveLength(1);
  expect(next.getState().language.language).toBe('en');
  expect(next.getState().language.bundles.NATIVE).toBeDefined();
  airline.requests.length = 0;
  await next.dispatch(refreshContent());
  expect(airline.getRequestsTo('bundle')).not.toEqual([]);
});

it('restores that a traveler has cleared and unchecked fields', async () => {
  const { change, initialize } = await import('#/reducers/form');
  const form = 'passengerInfo/ABIERT/1.1';
  const initialValues = { ktn: GUEST.ktn, specialServiceAvailable: true, redressNumber: '' };
  const clearedValues = { ktn: '', specialServiceAvailable: false };
  const store = await start();
  store.dispatch(initialize(form, initialValues));
  Object.entries(clearedValues).forEach(([field, value]) =>
    store.dispatch(change(form, field, value)),
  );
  await flush();
  const next = await start();
  // The user continues before the page has loaded the server's values again.
  next.dispatch(change(form, 'gender', 'F'));
  await flush();
  expect((await start()).getState().form[form]?.values).toEqual({ ...clearedValues, gender: 'F' });
});

it('restores the cart of a booking with its travelers, and saves the content of an expired cart in a new one', async () => {
  const { ApiService } = await import('#/services/ApiService');
  const { outbound, startBooking, testTravelers } = await import('#/services/api/bookingFixtures');
  const { restoreExpiredCart, getOrCreateBookingCart } = await import('./booking/bookingCart');
  const { saveFareBeforeSeat, resetBooking, setAcceptedTUACharge, updateSelectedPassengers } =
    await import('./booking/bookingFlowActions');
  const { toSelectedSeats, replaceSeats } = await import('#/models/booking/selectedSeats');
  const { initSeatmap } = await import('./cart/seatmapActions');
  const { setClock } = await import('#/platform/clock');
  const summarizeCart = ({ getState }: AppStore) => {
    const { bookingShoppingCart: cart } = getState().booking;
    const names = cart?.getTravelersCollection()?.map(({ firstName }) => firstName);
    return { id: cart?.getCartId(), segments: cart?.getSegmentCodes(), names };
  };
  const { dispatch, getState } = await start();
  const { cart: initialCart, selectedFares } = await startBooking(ApiService);
  const [{ segments, legFare: fare }] = selectedFares;
  // A selected seat has upgraded the fare. Without that seat, the previous fare applies again.
  const cart = initialCart.changeLegFare(fare.set('fareType', 'FIRST_FL'), 0);
  dispatch(actions.setBookingCart(cart));
  await dispatch(actions.updateBookingShoppingCart('mx', 'es', cart.setTravelers(testTravelers)));
  const fareBeforeSeat = { legCode: segments!.legCode!, fare, upgradedTo: 'FIRST_FL' };
  dispatch(saveFareBeforeSeat(fareBeforeSeat));
  dispatch(setAcceptedTUACharge(true));
  const phone = { isoCode: 'MX', phoneNumber: '5598765432' };
  dispatch(updateSelectedPassengers(1, { ...testTravelers[1], phone }));
  // The seats are selected, but the server does not have them yet.
  const [flight] = cart.getSegmentCodesForSeatmap()!;
  const cabins = await ApiService.getSeatmap('mx', cart.getCartId()!, 'BOOK');
  const freeSeat = cabins.getAvailableSeats([flight!], 0).at(-1)!;
  const seats = [{ travelerId: '2', segmentCode: flight!, code: freeSeat.code! }];
  const cartWithSeats = replaceSeats(getState().booking.bookingShoppingCart!, seats);
  const openSeatmap = (flightCode: string, travelerInfo: readonly BookingTravelerUIModel[]) =>
    initSeatmap({
      isMobileSeatmap: true,
      segmentsToDisplay: [flightCode],
      totalSegments: 1,
      totalTravelers: travelerInfo.length,
      travelerInfo,
    });
  dispatch(openSeatmap(flight!, cartWithSeats.getTravelersCollection()!));
  await flush();
  expect(JSON.stringify(await readEntries())).not.toContain(phone.phoneNumber);

  // Before the user continues the booking, they open the seats of a trip.
  (await start()).dispatch(openSeatmap('another flight', []));
  await flush();
  const next = await start();
  const expectedCart = { segments: cart.getSegmentCodes(), names: ['Eva', 'Ivo'] };
  // A lost response must not end the booking.
  airline.setFault(({ path }) =>
    path.includes(cart.getCartId()!) ? Promise.reject(new TypeError('lost')) : undefined,
  );
  await next.dispatch(getOrCreateBookingCart());
  expect(summarizeCart(next).id).toBeUndefined();
  airline.setFault();
  await next.dispatch(getOrCreateBookingCart());
  expect(summarizeCart(next)).toEqual({ id: cart.getCartId(), ...expectedCart });
  const restoredCart = next.getState().booking.bookingShoppingCart!;
  expect(toSelectedSeats(restoredCart.getTravelersCollection()!)).toEqual(seats);
  expect(toPlainData(next.getState().booking.faresBeforeSeats)).toEqual(
    toPlainData([fareBeforeSeat]),
  );
  expect(next.getState().booking.hasAcceptedTUACharge).toBe(true);
  const [firstPassenger, traveler] = next.getState().booking.selectedPassengers!;
  expect(firstPassenger).toBeUndefined();
  expect(traveler).toMatchObject({ firstName: 'Ivo', requiresWheelchair: true });
  expect(JSON.stringify(traveler!.phones)).toContain(phone.phoneNumber);

  setClock(new Date(Date.now() + 21 * 60_000));
  await next.dispatch(getOrCreateBookingCart());
  setClock();
  const { id } = summarizeCart(next);
  expect(id).not.toBe(cart.getCartId());
  await ApiService.searchDetailedFares({
    multiCity: false,
    cityPairDateCodes: outbound,
    travelersCode: cart.travelersCode!,
    storeCode: 'mx',
    couponCode: '',
    discountCode: '',
    cartId: id!,
  });
  await next.dispatch(restoreExpiredCart());
  expect(summarizeCart(next)).toEqual({ id, ...expectedCart });
  const { fare: previousFare } = next.getState().booking.faresBeforeSeats![0]!;
  const restored = next.getState().booking.bookingShoppingCart!.changeLegFare(previousFare, 0);
  await next.dispatch(actions.updateBookingShoppingCart('mx', 'es', restored));
  expect(next.getState().booking).toMatchObject({ faresBeforeSeats: [] });
  expect(next.getState().booking.bookingShoppingCart!.getLegFareType(0)).toBe('COACH_CL');
  next.dispatch(resetBooking());
  await flush();
  expect((await start()).getState().booking.selectedPassengers).toBeUndefined();
});

it('restores residences and health declarations, and stores neither unprotected', async () => {
  const { answerAttestation, removeAttestations } = await import('./cart/checkInActions');
  const { resetResidents, setResident } = await import('./cart/insuranceActions');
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
  await flush();
  const stored = JSON.stringify(await readEntries());
  ['Texas', 'NEGATIVE'].forEach((word) => expect(stored).not.toContain(word));

  const next = await start();
  expect(next.getState().travelersResidence).toEqual([residence]);
  expect(next.getState().attestation.answers).toEqual(answers);
  next.dispatch(resetResidents());
  next.dispatch(removeAttestations());
  await flush();
  const last = (await start()).getState();
  expect([last.travelersResidence, last.attestation.answers]).toEqual([[], undefined]);
});

it('restores the previous passport if the app ends while a new one is being stored', async () => {
  const { setStoredFormPassengerDetail } = await import('./appActions');
  const getPassport = ({ getState }: AppStore) =>
    getState().kx.storedForm.passengerDetail.passportNumber;
  (await start()).dispatch(setStoredFormPassengerDetail({ passportNumber: 'FORMER' }));
  await waitForDelayedWrite();

  const store = await start();
  jest.mocked(AsyncStorage.multiSet).mockReturnValueOnce(new Promise(() => {}));
  store.dispatch(setStoredFormPassengerDetail({ passportNumber: 'NEXT' }));
  await waitForDelayedWrite();
  const next = await start();
  expect(getPassport(next)).toBe('FORMER');
  next.dispatch(setStoredFormPassengerDetail({ passportNumber: 'NEXT' }));
  await waitForDelayedWrite();
  expect(getPassport(await start())).toBe('NEXT');
});

it('restores boarding passes at once and their barcodes a moment later, without writing them again', async () => {
  const store = await start();
  await addTripWithPass(store);
  await waitForDelayedWrite();
  const { boardingPasses } = store.getState();
  const write = jest.mocked(AsyncStorage.multiSet).mockClear();

  const next = await start();
  expect(next.getState().boardingPasses[0]!.items[0]).not.toHaveProperty('qrCodeImage');
  await waitForDelayedWrite();
  expect(toPlainData(next.getState().boardingPasses)).toEqual(toPlainData(boardingPasses));
  await waitForDelayedWrite();
  expect(JSON.stringify(write.mock.calls)).not.toContain('boardingPasses/');

  const keys = Object.keys(await readEntries());
  const documents = keys.find((key) => key.endsWith('/documents'))!;
  await AsyncStorage.setItem(documents, '{"items');
  jest.spyOn(console, 'warn').mockImplementation();
  const damaged = await start();
  await waitForDelayedWrite();
  expect(damaged.getState().boardingPasses[0]!.getAllTravelers()).toHaveLength(1);

  // Earlier versions stored the documents in the entry of the boarding passes.
  const earlierEntry = JSON.stringify(boardingPasses[0]!.getConstructorArguments());
  await AsyncStorage.setItem(documents.replace('/documents', ''), earlierEntry);
  const updated = await start();
  expect(toPlainData(updated.getState().boardingPasses)).toEqual(toPlainData(boardingPasses));

  updated.dispatch(
    (await import('./trips/tripActions')).removeTripFromDevice({ pnrCode: 'ABORDA' }),
  );
  updated.dispatch((await import('./trips/updateTripsCollection')).removeOldTrips());
  await waitForDelayedWrite();
  expect(Object.keys(await readEntries()).join()).not.toContain('boardingPasses/');
});

it("an older tab does not overwrite a new sign-in or a guest's entered data", async () => {
  const { setStoredFormPassengerDetail, setStoredFormFlightStatus } = await import('./appActions');
  const { watchOtherTabs } = await import('#/start/watchOtherTabs');
  const otherTab = await start();
  const listen = jest.spyOn(AppState, 'addEventListener');
  watchOtherTabs(otherTab);
  const [, showTab] = listen.mock.lastCall!;
  const { dispatch } = await start();
  await dispatch(actions.signInUserProfile(createCredentials(MEMBER.number, true)));
  dispatch(setStoredFormPassengerDetail(GUEST));
  await waitForDelayedWrite();
  otherTab.dispatch({ type: 'CLEAR_ERROR' });
  otherTab.dispatch({ type: 'FINISH_ONBOARDING' });
  otherTab.dispatch(setStoredFormFlightStatus({ dayOfSearch: 'TOMORROW' }));
  await waitForDelayedWrite();
  await (showTab('active') as unknown as Promise<void>);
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

it('a booking gets corrections that its member makes in another tab', async () => {
  const { watchOtherTabs } = await import('#/start/watchOtherTabs');
  const { updateSelectedPassengers } = await import('./booking/bookingFlowActions');
  const { savePerson } = await import('./profile/savePerson');
  const tab = await start();
  await tab.dispatch(actions.signInUserProfile(createCredentials(MEMBER.number, true)));
  const { id, firstName, lastName } = tab.getState().profile.profileData.userProfile!.passengerData;
  tab.dispatch(updateSelectedPassengers(0, { id: String(id), firstName, lastName }));
  await flush();
  const listen = jest.spyOn(AppState, 'addEventListener');
  watchOtherTabs(tab);
  const [, showTab] = listen.mock.lastCall!;
  const { dispatch } = await start();
  airline.requests.length = 0;
  await (showTab('active') as unknown as Promise<void>);
  expect(airline.requests).toEqual([]);

  const values = { lastName: 'Luna Gil' };
  await dispatch(savePerson({ owner: 'member', values, fields: ['lastName'] }));
  await flush();
  await (showTab('active') as unknown as Promise<void>);
  expect(tab.getState().booking.selectedPassengers).toMatchObject([values]);
});

it('a tab shows trips that were added in another tab, and none that was removed in either', async () => {
  const { watchOtherTabs } = await import('#/start/watchOtherTabs');
  const removeTrip = ({ dispatch }: AppStore, pnrCode: string) =>
    dispatch({ type: 'REMOVE_TRIP', payload: { pnrCode } });
  const tab = await start();
  for (const code of ['ABORDA', 'VISADO', 'CONEXI']) await addTrip(tab, code);
  await flush();
  const listen = jest.spyOn(AppState, 'addEventListener');
  watchOtherTabs(tab);
  const [, showTab] = listen.mock.lastCall!;
  const otherTab = await start();
  await addTrip(otherTab, 'ABIERT');
  removeTrip(otherTab, 'ABORDA');
  await flush();
  // The trips are fetched as soon as the user comes back to the tab. A trip may be removed at the
  // same time.
  const { getAllKeys } = storage;
  jest.spyOn(storage, 'getAllKeys').mockImplementationOnce(async () => {
    const keys = await getAllKeys();
    await addTrip(tab, 'ABORDA');
    removeTrip(tab, 'CONEXI');
    return keys;
  });
  await (showTab('active') as unknown as Promise<void>);
  expect(getTripCodes(tab)).toEqual(['VISADO', 'ABIERT']);
});

it('restores everything once protected storage can be read again', async () => {
  const { secrets } = await import('#/platform/secrets');
  const { setStoredFormPassengerDetail } = await import('./appActions');
  const { dispatch } = await start();
  await dispatch(actions.signInUserProfile(createCredentials(MEMBER.number, true)));
  dispatch(setStoredFormPassengerDetail(GUEST));
  await flush();

  const getSecret = jest.spyOn(secrets, 'getSecret').mockRejectedValue(new Error('locked'));
  const locked = await start();
  getSecret.mockRestore();
  expect(locked.getState().profile.profileData).toEqual({ userProfile: null });
  expect(locked.getState().kx.storedForm.passengerDetail).toMatchObject({ firstName: 'Luz' });
  locked.dispatch({ type: 'FINISH_ONBOARDING' });
  locked.dispatch({ type: 'SET_AS_GUEST', payload: true });
  await flush();

  const { kx, profile } = (await start()).getState();
  expect(kx.storedForm.passengerDetail).toEqual(GUEST);
  expect(profile).toMatchObject({
    profileData: { userToken: expect.any(String), userProfile: expect.any(Object) },
    savedLogInData: { accountNumber: MEMBER.number, password: expect.any(String), remember: true },
  });
});

it('restores what an earlier version has stored in one entry', async () => {
  const order = { cartId: '1', isPayment: true, state: 'unwatched', sentAt: 1 };
  await AsyncStorage.multiSet([
    ['qv-v1orders', JSON.stringify([order])],
    ['qv-v1kx', JSON.stringify({ storedForm: { passengerDetail: { firstName: 'Luz' } } })],
  ]);
  const { dispatch } = await start();
  dispatch({ type: 'SET_AS_GUEST', payload: true });
  const { ActionTypes } = await import('#/reducers/asyncActionTypes');
  dispatch({ type: ActionTypes.SUBMIT_PAYMENT.START, order: { ...order, cartId: '2', sentAt: 2 } });
  await flush();
  const { kx, orders } = (await start()).getState();
  expect(kx).toMatchObject({
    user: { isGuest: true },
    storedForm: { passengerDetail: { firstName: 'Luz' } },
  });
  expect(orders).toMatchObject([
    { cartId: '1', state: 'open' },
    { cartId: '2', state: 'open' },
  ]);
});

it('restores trips and boarding passes that an earlier version has stored in one entry each, and then stores them apart', async () => {
  const legCode = 'MEX_CUN_QV_2031-05-06_0700';
  const segment = {
    segmentCode: legCode,
    departureAirport: 'MEX',
    arrivalAirport: 'CUN',
    departureDateTime: '2031-05-06T07:00:00.000Z',
    arrivalDateTime: '2031-05-06T10:20:00.000Z',
    flightDurationInMinutes: 'PT2H20M',
    operatingCarrier: 'QV',
    operatingFlightCode: '0500',
  };
  const leg = {
    checkinStatus: 'OPEN',
    segmentCollection: { isNonStop: true, legCode, segments: [{ segment }] },
    // Today, the leg calculates these fields.
    legCode,
    segments: [segment],
    departureAirportCode: 'MEX',
    isLegFlown: false,
  };
  const phones = { items: [{ country: 'MX', number: '5512345678' }] };
  const travelerInfo = [{ id: '1', firstName: 'Luz', lastName: 'Rivera', phones }];
  const carts = [{ legCode, travelerInfo, unselectedTravelers: [] }];
  const creationDate = '2026-05-01T12:00:00.000Z';
  const toTrip = (pnrCode: string, legs: unknown) => ({
    items: [{ pnrCode, legs, carts, creationDate }],
    warnings: [],
  });
  const pass = { firstName: 'Luz', qrCodeImage: 'cXI=', seat: { seatCode: '4A' } };
  const passes = { items: [pass], pnr: 'ABIERT', warnings: [], itineraryPdf: {} };
  const trips = [toTrip('ABIERT', [leg]), toTrip('DANADO', 7), toTrip('PRONTO', [leg])];
  await AsyncStorage.multiSet([
    ['qv-v1tripsCollection', JSON.stringify(trips)],
    ['qv-v1pnr', JSON.stringify({ loadingPNR: null, pnrCollection: trips[0], pnr: null })],
    [
      'qv-v1boardingPasses',
      JSON.stringify([
        [passes, legCode],
        [null, legCode],
      ]),
    ],
  ]);
  jest.spyOn(console, 'warn').mockImplementation();
  const store = await start();
  expect(store.getState().pnr.pnrCollection.getPNRByIndex(0)?.pnrCode).toBe('ABIERT');
  await addTripWithPass(store);
  await flush();
  const entries = await readEntries();
  expect(entries['qv-v1tripsCollection']).toBe('["ABIERT","PRONTO","ABORDA"]');
  expect(entries['qv-v1boardingPasses']).not.toContain('Luz');

  const next = await start();
  await waitForDelayedWrite();
  expect(getTripCodes(next)).toEqual(['ABIERT', 'PRONTO', 'ABORDA']);
  const trip = next.getState().tripsCollection[0]!.getPNRByIndex(0)!;
  expect(trip.getAllLegs()[0]!.segments[0]!.getOperatingFlightNumber()).toBe('QV 0500');
  expect(trip.updatedTime?.toISOString()).toBe(creationDate);
  expect(toPlainData(trip.getTravelers())).toMatchObject([{ firstName: 'Luz', phones }]);
  expect(next.getState().boardingPasses).toMatchObject([
    { pnr: 'ABIERT', legCode, items: [pass] },
    { pnr: 'ABORDA' },
  ]);
});

it('silently signs out a member who is not to be remembered after a restart, even without a network', async () => {
  const { resumeSession } = await import('#/start/resumeSession');
  await (await start()).dispatch(actions.signInUserProfile(createCredentials(MEMBER.number)));
  await flush();
  const { dispatch, getState } = await start();
  expect(getState().profile.profileData.userToken).toBeTruthy();
  airline.setFault(() => Promise.reject(new TypeError('offline')));
  await dispatch(resumeSession(false));
  expect(getState().profile.profileData).toEqual({ userProfile: null });
  expect(getState().errorHandling.isErrorBarOpen).toBe(false);
});

it('keeps the trips, search and favorite card of a member whose session expired, and shows them to no other member', async () => {
  const { signOutLocally } = await import('./profile/signOut');
  const { getBankCards } = await import('./profile/paymentCards');
  const { setFavoriteCreditCardID } = await import('./profile/profileActions');
  const { getSearchForm } = await import('./booking/bookingSearch');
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
  await dispatch(signOutLocally('expiredInUse'));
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

it.each(['before a restart', 'right after a restart', 'before the session expired'])(
  'does not restore a trip that was removed %s, even if the server still has it on the list',
  async (moment) => {
    const { refreshMemberTrips, removeTripEverywhere } = await import('./trips/tripActions');
    const removeOffline = async ({ dispatch }: AppStore) => {
      airline.setFault(({ path }) =>
        path.includes('delete') ? Promise.reject(new TypeError('offline')) : undefined,
      );
      await dispatch(removeTripEverywhere({ pnrCode: 'APARTA' }));
      await airline.waitForResponses();
      airline.setFault();
    };
    const store = await start();
    await store.dispatch(actions.signInUserProfile(createCredentials('100200302')));
    await store.dispatch(refreshMemberTrips());
    if (moment !== 'right after a restart') await removeOffline(store);
    await flush();

    const next = await start();
    if (moment === 'right after a restart') await removeOffline(next);
    if (moment === 'before the session expired') {
      await next.dispatch((await import('./profile/signOut')).signOutLocally('expiredInUse'));
      await next.dispatch(actions.signInUserProfile(createCredentials('100200302')));
    }
    await next.dispatch(refreshMemberTrips());
    expect(getTripCodes(next)).toContain('ABORDA');
    expect(getTripCodes(next)).not.toContain('APARTA');
    // Now the server removes the trip from the list, which the member's other devices share.
    await next.dispatch((await import('./trips/syncMemberTripList')).syncMemberTripList());
    expect(next.getState().profile.myTrips.map(({ pnrCode }) => pnrCode)).not.toContain('APARTA');
  },
);

it('has no subscribed flights after a sign-out', async () => {
  const { signOut } = await import('./profile/signOut');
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
  await airline.waitForResponses();
  expect(getState().tripCentral).toHaveLength(2);
  await dispatch(signOut());
  await airline.waitForResponses();
  await dispatch(updateTripCentralAndFlightStatus());
  expect(getState().tripCentral).toEqual([]);
});

it("deletes the member's data at a sign-out, even if a closed tab has stored it", async () => {
  const { signOut } = await import('./profile/signOut');
  const otherTab = await start();
  const store = await start();
  store.dispatch({ type: 'FINISH_ONBOARDING' });
  await addTrip(otherTab, 'PRONTO');
  const reservation = { reservationCode: 'BREVES', passengers: ['Luz Rivera'] };
  otherTab.dispatch({ type: 'RETRIVE_PNR_LIGHT_SUCCESS', result: { data: reservation } });
  await waitForDelayedWrite();
  await store.dispatch(actions.signInUserProfile(createCredentials(MEMBER.number, true)));
  await addTrip(store, 'ABIERT');
  const { change } = await import('#/reducers/form');
  store.dispatch(change('bookAFlight', 'destination', { code: 'CUN' }));
  await flush();
  await store.dispatch(signOut());
  await flush();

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

it('completes a sign-out after a restart if the app was closed before the response arrived', async () => {
  const { signOut } = await import('./profile/signOut');
  const store = await start();
  await store.dispatch(actions.signInUserProfile(createCredentials(MEMBER.number, true)));
  await addTrip(store, 'ABIERT');
  airline.setFault(({ path }, signal) =>
    path.includes('sign-out') ? neverRespond(signal) : undefined,
  );
  void store.dispatch(signOut());
  await waitForDelayedWrite();
  airline.setFault();
  const previousSignOuts = airline.getRequestsTo('sign-out').length;

  const next = await start();
  expect(next.getState().profile.profileData).toEqual({ userProfile: null });
  expect(getTripCodes(next)).toEqual([]);
  while (airline.getRequestsTo('sign-out').length === previousSignOuts) await waitForDelayedWrite();
});

it('ends a session whose token was never stored: deletes documents and the search, but keeps the trips', async () => {
  const { secrets } = await import('#/platform/secrets');
  const { getSearchForm } = await import('./booking/bookingSearch');
  const { change } = await import('#/reducers/form');
  const store = await start();
  store.dispatch(change('bookAFlight', 'destination', { code: 'CUN' }));
  await store.dispatch(actions.signInUserProfile(createCredentials(MEMBER.number, true)));
  await addTrip(store, 'ABIERT');
  await flush();
  await secrets.removeSecret('qv-v1profile.userToken');

  const next = await start();
  expect(next.getState().profile.profileData).toEqual({ userProfile: null });
  expect(getTripCodes(next)).toEqual(['ABIERT']);
  await flush();
  expect((await readEntries())['qv-v1profile/userProfile']).toBe('null');
  expect(await secrets.getSecret('qv-v1profile.papers')).toBeNull();
  expect(getSearchForm(next.getState())).toEqual({});
});

it.each([
  ['with', undefined],
  ['without', () => Promise.reject(new TypeError('offline'))],
])('shows the selected language %s a network', async (_case, fault) => {
  const { default: TranslateManager } = await import('#/config/TranslateManager');
  const { setStorefrontAndLanguage } = await import('./content/languageActions');
  const { dispatch, getState } = await start();
  jest.spyOn(console, 'warn').mockImplementation();
  airline.setFault(fault);
  expect(TranslateManager.get('NATIVE_A11Y_ADD')).toBe('Add');
  await dispatch(setStorefrontAndLanguage({ storefront: 'mx', language: 'es', isChoice: true }));
  expect(TranslateManager.get('NATIVE_A11Y_ADD')).toBe('Agregar');
  expect(getState().storefront).toMatchObject({ storefront: 'mx', isChoice: true });
});

it('shows only the selected language if the app ends before the countries are loaded', async () => {
  const { setStorefrontAndLanguage } = await import('./content/languageActions');
  const { dispatch } = await start();
  const respond = airline.delayResponse('countries');
  await dispatch(setStorefrontAndLanguage({ storefront: 'mx', language: 'es', isChoice: true }));
  await flush();
  const { language, bundles } = (await start()).getState().language;
  respond();
  expect([language, bundles.NATIVE!.A11Y_ADD]).toEqual(['es', 'Agregar']);
});

it('keeps the language that was selected last, even if the texts of the first one arrive later', async () => {
  const { default: TranslateManager } = await import('#/config/TranslateManager');
  const { setStorefrontAndLanguage, reloadLanguageContent } =
    await import('./content/languageActions');
  const { dispatch, getState } = await start();
  jest.spyOn(console, 'warn').mockImplementation();
  let release = () => {};
  const slowResponse = new Promise<undefined>((resolve) => {
    release = () => resolve(undefined);
  });
  airline.setFault(({ path }) =>
    path.includes('language=en') ? slowResponse.then(() => respondWith('', 500)) : undefined,
  );
  const firstChange = dispatch(
    setStorefrontAndLanguage({ storefront: 'us', language: 'en', isChoice: true }),
  );
  const lastChange = dispatch(
    setStorefrontAndLanguage({ storefront: 'mx', language: 'es', isChoice: true }),
  );
  const automaticChange = dispatch(setStorefrontAndLanguage({ storefront: 'us', language: 'en' }));
  expect(await dispatch(reloadLanguageContent())).toBe(false);
  await Promise.all([lastChange, automaticChange]);
  release();
  await firstChange;
  expect(TranslateManager.get('NATIVE_A11Y_ADD')).toBe('Agregar');
  expect([getState().storefront.storefront, getState().language.language]).toEqual(['mx', 'es']);
});

describe('stored data', () => {
  beforeEach(async () => {
    const store = await start();
    await addTrip(store, 'ABIERT');
    await addTrip(store, 'PRONTO');
    await flush();
    jest.spyOn(console, 'warn').mockImplementation();
  });

  it.each<[string, () => Promise<unknown>, string[]]>([
    [
      'a damaged trip is lost alone',
      () => AsyncStorage.setItem('qv-v1tripsCollection/ABIERT', '{"items":[{"legs":7}'),
      ['PRONTO'],
    ],
    [
      'a trip of an unexpected form is lost alone',
      () => AsyncStorage.setItem('qv-v1tripsCollection/ABIERT', '{"items":{"legs":7}}'),
      ['PRONTO'],
    ],
    [
      'a damaged cart is lost alone',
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
      'a damaged list of trips loses no trip',
      () => AsyncStorage.setItem('qv-v1tripsCollection', '["AB'),
      ['ABIERT', 'PRONTO'],
    ],
    [
      'damaged markets are lost alone',
      () => AsyncStorage.setItem('qv-v1storefront/storefrontConfig', '{"mx":null}'),
      ['ABIERT', 'PRONTO'],
    ],
    [
      'a damaged slice is lost alone',
      () => AsyncStorage.setItem('qv-v1airport', '"text"'),
      ['ABIERT', 'PRONTO'],
    ],
    [
      'a slice of an unexpected form is lost alone',
      () => {
        // Redux reports the unexpected form as an error.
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

  it('without texts is completed with the built-in ones', async () => {
    const keys = (await AsyncStorage.getAllKeys()).filter((key) => key.includes('language'));
    await AsyncStorage.multiRemove(keys);
    const { getState } = await start();
    await flush();
    expect(getState().language.bundles.NATIVE!.GUEST).toBe('Traveler');
  });

  it('does not offer an update that was found in an earlier run', async () => {
    const { dispatch } = await start();
    for (const type of ['SHOW_MODAL', 'IS_REQUIRED', 'SET_AS_GUEST']) {
      dispatch({ type, payload: true });
    }
    await flush();
    const { user } = (await start()).getState().kx;
    expect(user).toMatchObject({ showModal: false, isRequired: false, isGuest: true });
  });

  it('is not overwritten in a run that could not read it', async () => {
    jest.spyOn(AsyncStorage, 'getAllKeys').mockRejectedValueOnce(new Error('blocked'));
    const blocked = await start();
    await addTrip(blocked, 'ABORDA');
    expect(await flush()).toContain('tripsCollection');
    expect(getTripCodes(await start())).toEqual(['ABIERT', 'PRONTO']);
  });

  it('stays when a write fails; the guest sees a message, and the next change writes the missing trip', async () => {
    const { fetchBookedTrip } = await import('./trips/fetchBookedTrip');
    const showMessage = jest
      .spyOn(await import('#/config/showMessage'), 'showMessage')
      .mockResolvedValue();
    const store = await start();
    const write = jest.mocked(AsyncStorage.multiSet);
    const originalWrite = write.getMockImplementation();
    write.mockRejectedValue(new Error('full'));
    await store.dispatch(fetchBookedTrip({ code: 'ABORDA', lastName: 'Rivera' }));
    expect(showMessage).toHaveBeenCalledTimes(1);
    expect(getTripCodes(await start())).toEqual(['ABIERT', 'PRONTO']);
    write.mockImplementation(originalWrite);
    store.dispatch({ type: 'SET_AS_GUEST', payload: true });
    await waitForDelayedWrite();
    expect(getTripCodes(await start())).toEqual(['ABIERT', 'PRONTO', 'ABORDA']);
  });

  it('is only written where it has changed', async () => {
    const store = await start();
    const write = jest.mocked(AsyncStorage.multiSet).mockClear();
    store.dispatch({ type: 'RETRIEVE_CMS_COUNTRIES' });
    store.dispatch({ type: 'REMOVE_TRIP', payload: { pnrCode: 'ABIERT' } });
    await flush();
    const keys = write.mock.calls.flatMap(([entries]) => entries.map(([key]) => key));
    expect(keys.toSorted()).toEqual(['qv-v1country', 'qv-v1tripsCollection']);
    expect(await readEntries()).not.toHaveProperty('qv-v1tripsCollection/ABIERT');
    expect((await start()).getState().country.loading).toBe(false);
  });

  it('contains the last change when the app goes to the background', async () => {
    const listen = jest.spyOn(AppState, 'addEventListener');
    const store = await start();
    const [, changeAppState] = listen.mock.calls.findLast(([event]) => event === 'change')!;
    store.dispatch({ type: 'SET_AS_GUEST', payload: true });
    changeAppState('background');
    await new Promise((resolve) => setTimeout(resolve, 20));
    expect((await start()).getState().kx.user.isGuest).toBe(true);
  });

  it('is deleted when the app starts with a reset', async () => {
    await AsyncStorage.multiSet([
      ['qv-v1formerSlice', '{}'],
      ['apptentiveIsActiveAndroid', 'true'],
    ]);
    expect(getTripCodes(await start({ reset: true }))).toEqual([]);
    const entries = await readEntries();
    expect(entries).not.toHaveProperty('qv-v1formerSlice');
    expect(entries).toHaveProperty('apptentiveIsActiveAndroid', 'true');
    expect(getTripCodes(await start())).toEqual([]);
  });
});
