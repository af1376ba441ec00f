import AsyncStorage from '@react-native-async-storage/async-storage';

import { setClock } from '#/platform/clock';
import { storage } from '#/platform/storage';
import { respondWith, connectToAirline, createCredentials } from '#/services/airlineTestUtils';
import { Scheduler } from '#/services/Scheduler';
import { CartPNR } from '#/models/cart/CartPNR';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { SessionEndReason } from '#/reducers/sessionEnd';
import { saveNewCart } from '#/reducers/shoppingCart';
import { ActionTypes, type AppStore, isFailure } from '#/store/asyncActions';
import { flushPersistedState } from '#/store/persistence/storeWriter';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsTestUtils'));
jest.mock('#/config/NavigationService', () => ({ NavigationService: {} }));
jest.mock('#/config/theme', () => ({ images: {}, colors: {} }));

const MEMBER = '100200300';

let airline: Awaited<ReturnType<typeof connectToAirline>>;
let start: (reset?: boolean) => Promise<AppStore>;
let actions: typeof import('./tripActions');
let signIn: typeof import('#/store/api/signInActions').signInUserProfile;
let endNews: typeof import('./sendQueuedUnsubscriptions').sendQueuedUnsubscriptions;
let sendTripsAgain: typeof import('./syncMemberTripList').syncMemberTripList;
let store: AppStore;

/** Settles when all is answered, and the device holds it. */
const settle = async () => {
  await airline.whenQuiet();
  await flushPersistedState();
};
const getCodes = ({ getState }: AppStore = store) =>
  getState().tripsCollection.flatMap((trip) => trip.getAllPNR().map(({ pnrCode }) => pnrCode));
const find = (code: string, lastName = 'Rivera') =>
  store.dispatch(actions.findTrips({ lastName, code }));
const enter = async () => {
  await store.dispatch(signIn(createCredentials(MEMBER)));
  await store.dispatch(actions.refreshMemberTrips());
};

beforeAll(async () => {
  airline = await connectToAirline();
  start = (await import('#/store/createAppStore')).createAppStore;
  actions = await import('./tripActions');
  signIn = (await import('#/store/api/signInActions')).signInUserProfile;
  endNews = (await import('./sendQueuedUnsubscriptions')).sendQueuedUnsubscriptions;
  sendTripsAgain = (await import('./syncMemberTripList')).syncMemberTripList;
});
beforeEach(async () => {
  await settle();
  await AsyncStorage.clear();
  store = await start(true);
});
afterEach(() => {
  airline.setFault();
  jest.restoreAllMocks();
});
afterAll(async () => {
  // Else the process waits for the check-in of saved trips.
  Scheduler.getInstance().removeAll();
  await airline.close();
});

it('finds and saves a trip, and keeps it with the time of its news when a refresh fails', async () => {
  const [trip] = (await find('ABIERT')) as { pnrCode: string }[];
  expect(trip).toBe(store.getState().tripsCollection[0]!.getPNRByIndex(0));
  expect(isFailure(await find('NADIE1'))).toBe(true);
  airline.setFault(() => Promise.reject(new TypeError('offline')));
  expect(isFailure(await store.dispatch(actions.refreshTrip({ pnrCode: 'ABIERT' })))).toBe(true);
  expect(store.getState().errorHandling.isErrorBarOpen).toBe(false);
  expect(getCodes()).toEqual(['ABIERT']);
  expect(store.getState().tripsCollection[0]!.getPNRByIndex(0)).toBe(trip);
});

it('reads trips anew once their news is old or from the future, when somebody comes to look, and those on Home every minute', async () => {
  const { refreshStaleTrips } = await import('./refreshStaleTrips');
  const found = Date.now();
  setClock(new Date(found));
  await Promise.all(['SEMANA', 'PRONTO', 'CAMBIA'].map((code) => find(code)));
  const readAfter = async (minutes: number, seenAfter = -1) => {
    const toTime = (after: number) => found + after * 60_000;
    setClock(new Date(toTime(minutes)));
    airline.requests.length = 0;
    await Promise.all([1, 2].map(() => store.dispatch(refreshStaleTrips(toTime(seenAfter)))));
    return airline.sentTo('/pnr').length;
  };
  const reads = [
    await readAfter(0.4),
    await readAfter(1),
    await readAfter(1.4),
    await readAfter(61),
  ];
  expect(reads).toEqual([0, 2, 0, 3]);
  expect([await readAfter(63, 63), await readAfter(64, 63)]).toEqual([3, 2]);
  // The phone's clock was ahead, and is right again.
  expect([await readAfter(300), await readAfter(65)]).toEqual([3, 3]);
  Scheduler.getInstance().removeAll();
  setClock();
});

it('leaves a trip away that is removed while it is read anew', async () => {
  await find('ABIERT');
  const refresh = store.dispatch(actions.refreshTrip({ pnrCode: 'ABIERT' }));
  store.dispatch(actions.removeTripFromDevice({ pnrCode: 'ABIERT' }));
  expect(await refresh).toBeNull();
  expect(getCodes()).toEqual([]);
});

it('knows that a hold has ended when the airline has the trip no longer, before its own count does', async () => {
  const { refreshStoredTrips } = await import('./refreshStoredTrips');
  const { getPurchaseStatus } = await import('#/store/purchases/purchaseStatus');
  const trips = (await find('APARTA')) as PNRUIModel[];
  const isOver = () => getPurchaseStatus(store.getState(), 'APARTA').kind === 'lapsed';
  const answer = { code: '22111303', actionable: 'FIX' };
  airline.setFault(() => Promise.reject(new TypeError('offline')));
  expect([await store.dispatch(refreshStoredTrips(trips)), isOver()]).toEqual([false, false]);
  airline.setFault(({ path }) =>
    path.includes('/pnr') ? respondWith(JSON.stringify(answer), 404) : undefined,
  );
  expect([await store.dispatch(refreshStoredTrips(trips)), isOver()]).toEqual([true, true]);
});

const switchLightLookUpOn = () =>
  store.dispatch({
    type: ActionTypes.RETRIEVE_CMS_CONTROL_PANEL_SETTINGS.SUCCESS,
    result: { nodes: [{ node: { isActivePnrLight: 'true' } }] },
  });

it('hears that a trip has yet to be paid also after a light look-up', async () => {
  const { getPurchaseStatus } = await import('#/store/purchases/purchaseStatus');
  switchLightLookUpOn();
  await find('APARTA');
  expect(airline.sentTo('getPnrLight')).not.toEqual([]);
  expect(getPurchaseStatus(store.getState(), 'APARTA').kind).toBe('held');
});

it.each([
  ['is cut off', '{"reservationCode":"ABIERT'],
  ["is the sign-in page of a hotel's network", '<html>Welcome</html>'],
  ['tells of no reservation', '{}'],
])('takes a light look-up whose answer %s for a failure', async (_case, text) => {
  jest.spyOn(console, 'warn').mockImplementation();
  switchLightLookUpOn();
  airline.setFault(({ path }) => (path.includes('getPnrLight') ? respondWith(text) : undefined));
  expect(isFailure(await find('ABIERT'))).toBe(true);
  expect(getCodes()).toEqual([]);
});

it.each<[string, () => Promise<unknown>]>([
  [
    'their stored sign-in is too old',
    async () => store.dispatch((await import('#/store/signOut')).signOutLocally('inUse')),
  ],
  [
    'their password has changed',
    async () => store.dispatch((await import('#/store/api/endSession')).endSession()),
  ],
  [
    'another tab has signed them out',
    async () =>
      store.dispatch((await import('#/store/signOut')).applySignOutFromOtherTab('session-over')),
  ],
])('keeps the trips of a member for them alone when %s', async (_case, end) => {
  const { addTripToProfile, refreshMemberTrips } = actions;
  await find('ABORDA');
  await enter();
  // What is added goes on the list; that may fail.
  await find('APARTA');
  await find('LIGERA');
  await store.dispatch(addTripToProfile({ pnrCode: 'LIGERA' }));
  await store.dispatch(actions.subscribeToTrip({ pnrCode: 'LIGERA' }));
  await store.dispatch(refreshMemberTrips());
  const all = getCodes();
  expect(all).toEqual(expect.arrayContaining(['ABORDA', 'APARTA', 'LIGERA']));
  await end();
  await settle();
  store = await start();
  expect(getCodes()).toEqual(all);
  await enter();
  expect(getCodes()).toEqual(all);
  await end();
  const newsEnded = airline.sentTo('notifications/remove').length;
  await store.dispatch(signIn(createCredentials('100200301')));
  expect(getCodes()).toEqual(['ABORDA']);
  await store.dispatch(endNews());
  await settle();
  expect(airline.sentTo('notifications/remove')).toHaveLength(newsEnded + all.length - 1);
});

it.each<[string, SessionEndReason, string | undefined, boolean]>([
  ['signs out', 'asked', undefined, false],
  ['is signed out unasked', 'inUse', undefined, true],
  ['is signed out unasked, and another member comes', 'inUse', '100200301', false],
])(
  'a trip that is on its way when a member %s belongs to them alone',
  async (_case, end, next, comes) => {
    const { signOutLocally } = await import('#/store/signOut');
    await enter();
    const answer = airline.holdBack('/pnr');
    const search = find('LIGERA');
    await store.dispatch(signOutLocally(end));
    if (next) await store.dispatch(signIn(createCredentials(next)));
    answer();
    expect(isFailure(await search)).toBe(!comes);
    expect(getCodes().includes('LIGERA')).toBe(comes);
    expect(store.getState().pnr.pnrCollection.getAllPNR()).toHaveLength(comes ? 1 : 0);
  },
);

it('keeps the trips that come during a sign-out that fails for their member alone', async () => {
  const { signOutLocally, signOut } = await import('#/store/signOut');
  await store.dispatch(signIn(createCredentials(MEMBER)));
  const answers = ['my-trips', 'sign-out'].map((path) => airline.holdBack(path));
  airline.setFault(({ path }) => (path.includes('sign-out') ? respondWith('{}', 500) : undefined));
  const list = store.dispatch(actions.refreshMemberTrips());
  await airline.whenQuiet();
  const leaving = store.dispatch(signOut());
  await airline.whenQuiet();
  answers[0]!();
  await list;
  answers[1]!();
  await leaving;
  expect(getCodes()).not.toEqual([]);
  airline.setFault();
  await store.dispatch(signOutLocally('inUse'));
  await store.dispatch(signIn(createCredentials('100200301')));
  expect(getCodes()).toEqual([]);
});

it("puts a trip on the member's list, and takes it off everywhere", async () => {
  await enter();
  await find('ABIERT');
  const isListed = () =>
    store.getState().profile.myTrips.some(({ pnrCode }) => pnrCode === 'ABIERT');
  expect(isListed()).toBe(false);
  await store.dispatch(actions.addTripToProfile({ pnrCode: 'ABIERT' }));
  expect(isListed()).toBe(true);
  expect(await store.dispatch(actions.removeTripEverywhere({ pnrCode: 'ABIERT' }))).toBeUndefined();
  await settle();
  expect([isListed(), getCodes().includes('ABIERT')]).toEqual([false, false]);
  await store.dispatch(actions.refreshMemberTrips());
  expect(getCodes()).not.toContain('ABIERT');
});

it('leaves nothing of the travellers behind whose trip is removed, once nobody is at another one', async () => {
  const { retrieveManageCart } = await import('#/flows/retrieveManageCart');
  const { change } = await import('#/reducers/form');
  const { removeOldTrips } = await import('#/store/updateTripsCollection');
  await find('ABIERT');
  await store.dispatch(retrieveManageCart({ pnrCode: 'ABIERT', lastName: 'Rivera' }));
  store.dispatch(change('passengerInfo/ABIERT/1', 'passportNumber', 'N55500011'));
  const findTraces = async () => {
    const { form, manageCarts, pnr } = store.getState();
    const all = JSON.stringify([await AsyncStorage.getAllKeys(), form, manageCarts, pnr]);
    return ['Rivera', 'ABIERT', 'N55500011'].filter((trace) => all.includes(trace));
  };
  await settle();
  expect(await findTraces()).toHaveLength(3);
  store.dispatch(saveNewCart(CartPNR.create({ id: 'open' })));
  await store.dispatch(actions.removeTripEverywhere({ pnrCode: 'ABIERT' }));
  expect(store.getState().shoppingCart.cartModel.id).toBe('open');
  // The upkeep does it whenever trips have changed, or left.
  store.dispatch(removeOldTrips());
  await settle();
  expect(await findTraces()).toEqual([]);
});

it('keeps no passes and no cart that come after their trip was removed', async () => {
  const { retrieveManageCart } = await import('#/flows/retrieveManageCart');
  const { fetchBoardingPasses } = await import('./fetchBoardingPasses');
  const pnrCode = 'ABORDA';
  await find(pnrCode);
  const { legCode } = store.getState().tripsCollection[0]!.getAllLegs()[0]!;
  const answers = ['boarding', 'manage/pnr'].map((path) => airline.holdBack(path));
  const reading = [
    store.dispatch(fetchBoardingPasses({ pnrCode, legCode })),
    store.dispatch(retrieveManageCart({ pnrCode, lastName: 'Rivera' })),
  ];
  await airline.whenQuiet();
  await store.dispatch(actions.removeTripEverywhere({ pnrCode }));
  answers.forEach((answer) => answer());
  await Promise.all(reading);
  const { boardingPasses, manageCarts } = store.getState();
  expect([boardingPasses, manageCarts.pnrs]).toEqual([[], []]);
});

it('reads a trip once, also where it goes on the list of its member meanwhile', async () => {
  await find('SEMANA');
  await enter();
  await airline.whenQuiet();
  airline.requests.length = 0;
  const answer = airline.holdBack('/pnr');
  const refresh = store.dispatch(actions.refreshTrip({ pnrCode: 'SEMANA' }));
  await store.dispatch(actions.addTripToProfile({ pnrCode: 'SEMANA' }));
  answer();
  await refresh;
  expect([airline.sentTo('my-trips/add').length, airline.sentTo('/pnr').length]).toEqual([1, 1]);
});

it('leaves a removed trip away from lists that were on their way, or that the airline has yet to change', async () => {
  await store.dispatch(signIn(createCredentials(MEMBER)));
  const readList = () => store.dispatch(actions.refreshMemberTrips());
  const answers = [airline.holdBack('my-trips')];
  const lists = [readList()];
  await airline.whenQuiet();
  await readList();
  const [first, second] = getCodes() as [string, string];
  answers.push(airline.holdBack('my-trips'));
  lists.push(readList());
  await store.dispatch(actions.removeTripEverywhere({ pnrCode: first }));
  await airline.whenQuiet();
  answers.forEach((answer) => answer());
  await Promise.all(lists);
  expect(getCodes()).not.toContain(first);

  airline.setFault(({ path }) =>
    path.includes('my-trips/delete') ? Promise.reject(new TypeError('offline')) : undefined,
  );
  await store.dispatch(actions.removeTripEverywhere({ pnrCode: second }));
  await store.dispatch(actions.refreshMemberTrips());
  expect(getCodes()).not.toContain(second);
});

it("leaves a trip on the list that was added again elsewhere, though its removal here hadn't reached the airline", async () => {
  await enter();
  const [pnrCode] = getCodes() as [string];
  airline.setFault(({ path }) =>
    path.includes('my-trips/delete') ? Promise.reject(new TypeError('offline')) : undefined,
  );
  await store.dispatch(actions.removeTripEverywhere({ pnrCode }));
  await settle();
  airline.setFault();
  const phone = store;
  store = await start(true);
  await enter();
  const { lastName } = store.getState().tripsCollection[0]!.getPNRByIndex(0)!;
  await store.dispatch(actions.removeTripEverywhere({ pnrCode }));
  await settle();
  await phone.dispatch(actions.refreshMemberTrips());
  await find(pnrCode, lastName!);
  await store.dispatch(actions.addTripToProfile({ pnrCode }));
  for (const device of [phone, store]) {
    await device.dispatch(actions.refreshMemberTrips());
    await settle();
    expect(getCodes(device)).toContain(pnrCode);
  }
});

it.each([
  ['while it goes on the list', false],
  ['which is on the list since the app has ended', true],
])('leaves a trip away that is removed %s', async (_moment, hasEnded) => {
  await enter();
  await find('ABIERT');
  const answer = airline.holdBack('my-trips/add');
  const adding = store.dispatch(actions.addTripToProfile({ pnrCode: 'ABIERT' }));
  await airline.whenQuiet();
  if (hasEnded) {
    await flushPersistedState();
    store = await start();
    answer();
    await adding;
  }
  await store.dispatch(actions.removeTripEverywhere({ pnrCode: 'ABIERT' }));
  answer();
  await adding;
  await settle();
  await store.dispatch(actions.refreshMemberTrips());
  expect(getCodes()).not.toContain('ABIERT');
});

it('hears nothing more of a trip that its member has removed on another phone', async () => {
  const { getSubscribedTripCodes } = await import('#/reducers/tripCentral');
  await enter();
  const [pnrCode] = getCodes() as [string];
  await store.dispatch(actions.subscribeToTrip({ pnrCode }));
  const phone = store;
  store = await start(true);
  await enter();
  await store.dispatch(actions.removeTripFromProfile({ pnrCode }));
  await phone.dispatch(actions.refreshMemberTrips());
  await phone.dispatch(endNews());
  await settle();
  expect(getCodes(phone)).not.toContain(pnrCode);
  expect(getSubscribedTripCodes(phone.getState().tripCentral)).toEqual([]);
});

it("puts a trip on the member's list that the airline could not take at first, and one that they had added as a guest", async () => {
  const { signOut } = await import('#/store/signOut');
  await find('LIGERA');
  await store.dispatch(signIn(createCredentials('100200302')));
  await find('SEMANA');
  airline.setFault(({ path }) =>
    path.includes('my-trips/add') ? Promise.reject(new TypeError('offline')) : undefined,
  );
  await store.dispatch(actions.addTripToProfile({ pnrCode: 'SEMANA' }));
  airline.setFault();
  airline.requests.length = 0;
  await store.dispatch(actions.refreshMemberTrips());
  await settle();
  expect(airline.sentTo('my-trips/add')).toEqual([]);
  await store.dispatch(sendTripsAgain());
  await store.dispatch(signOut());
  await store.dispatch(signIn(createCredentials('100200302')));
  await store.dispatch(actions.refreshMemberTrips());
  expect(getCodes()).toEqual(expect.arrayContaining(['SEMANA', 'LIGERA']));
});

it('reads the trips of a member again after a payment, until that has worked', async () => {
  const { refreshStaleMemberTrips } = await import('./refreshStaleMemberTrips');
  const { setIsPaidSomeFlightOnHold } = await import('#/store/api/profileActions');
  const isDue = () => store.getState().profile.isPaidSomeFlightOnHold;
  await enter();
  store.dispatch(setIsPaidSomeFlightOnHold(true));
  airline.setFault(() => Promise.reject(new TypeError('offline')));
  await store.dispatch(refreshStaleMemberTrips());
  expect(isDue()).toBe(true);
  airline.setFault();
  await store.dispatch(refreshStaleMemberTrips());
  expect(isDue()).toBe(false);
});

it('follows a trip, and no longer on request', async () => {
  const { getPNRHasNotification } = await import('./tripStatus');
  await find('ABIERT');
  const isFollowed = () => getPNRHasNotification(store.getState(), 'ABIERT');
  await store.dispatch(actions.subscribeToTrip({ pnrCode: 'ABIERT' }));
  await settle();
  expect(isFollowed()).toBe(true);
  await store.dispatch(actions.subscribeToTrip({ pnrCode: 'ABIERT', isCanceled: true }));
  await settle();
  expect(isFollowed()).toBe(false);
});

it('knows what it follows, however late the lists of that and the flights come', async () => {
  const list = () => store.getState().tripCentral.map(({ flightData: { pnr } }) => pnr);
  const codes = ['APARTA', 'ABORDA'];
  for (const code of codes) await find(code);
  const answers = ['notifications?', 'flight-status'].map((path) => airline.holdBack(path));
  for (const pnrCode of codes) {
    void store.dispatch(actions.subscribeToTrip({ pnrCode }));
    await airline.whenQuiet();
  }
  answers[0]!();
  await airline.whenQuiet();
  expect(list()).toEqual(codes);
  await store.dispatch(actions.unsubscribeFromTrip({ pnrCode: 'ABORDA' }));
  await airline.whenQuiet();
  answers[1]!();
  await settle();
  expect(list()).toEqual(['APARTA']);
  expect(store.getState().flightStatus.savedFlightStatusCollection).toEqual([]);
});

it('takes over the live status of a flight, and keeps what is known when there is none', async () => {
  const { refreshLiveStatus } = await import('./refreshLiveStatus');
  await find('TARDEE');
  const getTrip = () => store.getState().tripsCollection[0]!.getPNRByIndex(0)!;
  const { legCode } = getTrip().getAllLegs()[0]!;
  const refresh = () =>
    store.dispatch(refreshLiveStatus({ pnrCode: 'TARDEE', legCode, isForced: true }));
  await refresh();
  const known = getTrip();
  const { segments } = known.getAllLegs()[0]!;
  await refresh();
  expect(getTrip()).toBe(known);

  const answer = (changes: object) => ({
    _collection: [
      {
        _collection: [{ segment: segments[0], ...changes }],
      },
    ],
  });
  const late = answer({ status: 'DELAYED', boardingGate: '99' });
  airline.setFault(({ path }) =>
    path.includes('flight') ? respondWith(JSON.stringify(late)) : undefined,
  );
  await refresh();
  const leg = getTrip().getAllLegs()[0]!;
  expect(leg).toMatchObject({ boardingGate: '99', flightStatus: 'DELAYED' });
  expect(leg.segments[0]!.estimatedArrivalTime).toBe(segments[0]!.estimatedArrivalTime);

  // The clock, which was two days ahead, is right by now: what was read half a minute ago is still old.
  const { syncClock } = await import('#/platform/clock');
  const time = Date.now();
  syncClock(new Date(time - 2 * 86_400_000).toUTCString(), time);
  const device = jest.spyOn(Date, 'now').mockReturnValue(time + 31_000);
  airline.requests.length = 0;
  await store.dispatch(refreshLiveStatus({ pnrCode: 'TARDEE', legCode }));
  expect(airline.sentTo('flight')).toHaveLength(1);
  device.mockRestore();
  syncClock(new Date().toUTCString(), Date.now());

  airline.setFault(() => Promise.reject(new TypeError('offline')));
  await refresh();
  expect(getTrip().getAllLegs()[0]).toBe(leg);
});

it('reads lists of former versions, with several reservations in a trip or one in several trips', async () => {
  await find('ABORDA');
  await find('ABIERT');
  await settle();
  const read = async (code: string) =>
    JSON.parse((await storage.getItem(`qv-v1tripsCollection/${code}`))!);
  const [boarding, open] = [await read('ABORDA'), await read('ABIERT')];
  const summary = { ...boarding.items[0], carts: undefined, lastName: 'RIVERA' };
  await storage.setItem(
    'qv-v1tripsCollection/ABORDA',
    JSON.stringify({ items: [...boarding.items, ...open.items] }),
  );
  await storage.setItem('qv-v1tripsCollection/ABIERT', JSON.stringify({ items: [summary] }));
  const next = await start();
  expect(getCodes(next)).toEqual(['ABORDA', 'ABIERT']);
  const trip = next.getState().tripsCollection[0]!;
  const { legCode } = trip.getAllLegs()[0]!;
  expect(trip.getPNRByIndex(0)?.getCartForLeg(legCode)?.getAllTravelers().size).toBe(1);
});
