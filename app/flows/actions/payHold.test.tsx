import { act, waitFor } from '@testing-library/react-native';

import { NavigationService } from '#/config/NavigationService';
import { Navigation } from '#/platform/navigation';
import { respondWith, createCredentials } from '#/services/airlineTestUtils';
import { getPurchaseStatus } from '#/store/purchases/purchaseStatus';

import { createTestApp } from '../flowTestUtils';

const CHECKOUT = 'MY_TRIPS_CHECK_IN_CHECKOUT';
const HOLD = 'FIJADA';

let host: Awaited<ReturnType<typeof createTestApp>>;
let payHold: typeof import('./payHold').payHold;
let trips: typeof import('#/store/trips/tripActions');

beforeAll(async () => {
  host = await createTestApp();
  ({ payHold } = await import('./payHold'));
  trips = await import('#/store/trips/tripActions');
  const { dispatch } = host.store;
  dispatch({ type: 'SET_STOREFRONT_AND_LANGUAGE', storefront: 'mx', language: 'en' });
});
beforeEach(async () => {
  await host.airline.restart();
  await host.reset();
});
afterEach(async () => {
  const { signOut } = await import('#/store/profile/signOut');
  host.airline.setFault();
  await act(() => host.store.dispatch(signOut()));
});
afterAll(() => host.airline.close());

const findTrip = (pnrCode: string) =>
  host.store
    .getState()
    .tripsCollection.flatMap((trip) => trip.getAllPNR())
    .find((trip) => trip.pnrCode === pnrCode)!;

const createTarget = (pnrCode: string) => {
  const [leg] = findTrip(pnrCode).getAllLegs();
  return { componentId: host.getTopScreenId(), pnrCode, legCode: leg!.legCode };
};

const pay = async (presses = 1) => {
  const trip = createTarget(HOLD);
  await act(async () => {
    await Promise.all(Array.from({ length: presses }, () => host.store.dispatch(payHold(trip))));
  });
};

const signIn = async () => {
  const { signInUserProfile } = await import('#/store/api/signInActions');
  await act(async () => {
    await host.store.dispatch(signInUserProfile(createCredentials('100200302')));
    await host.store.dispatch(trips.refreshMemberTrips());
  });
};

it("opens the airline's payment page for a guest, and loads the trip again when it closes", async () => {
  const show = jest.spyOn(NavigationService, 'showModal');
  await act(() => host.store.dispatch(trips.findTrips({ lastName: 'Rivera', code: HOLD })));
  await pay();
  await host.waitForScreen('WEB_VIEW');
  const { uri, onClose } = show.mock.lastCall![0].passProps as { uri: string; onClose: () => void };
  expect(uri).toContain(`/mx/en/payment?pnr=${HOLD}&lastName=Rivera`);
  const lookups = host.airline.getRequestsTo('checkin/pnr').length;
  await act(async () => {
    onClose();
    await host.airline.waitForResponses();
  });
  expect(host.airline.getRequestsTo('checkin/pnr')).toHaveLength(lookups + 1);
});

it("loads the trip again after a payment on the airline's page, even if another payment begins as the page closes", async () => {
  const show = jest.spyOn(NavigationService, 'showModal');
  for (const code of [HOLD, 'APARTA']) {
    await act(() => host.store.dispatch(trips.findTrips({ lastName: 'Rivera', code })));
  }
  await pay();
  await host.waitForScreen('WEB_VIEW');
  const { onClose } = show.mock.lastCall![0].passProps as { onClose: () => void };
  const before = findTrip(HOLD).updatedTime!;
  const respond = host.airline.delayResponse('checkin/pnr');
  await act(async () => {
    onClose();
    await host.airline.waitForResponses();
    await host.store.dispatch(payHold(createTarget('APARTA')));
    respond();
    await host.airline.waitForResponses();
  });
  expect(findTrip(HOLD).updatedTime!.isAfter(before)).toBe(true);
});

it.each([
  ['on the website', '100200300', 'trip'],
  ['in the app', '100200302', 'manage/pnr'],
])(
  'opens nothing if the user has opened another page before a payment %s could begin',
  async (_where, member, path) => {
    const { dispatch } = host.store;
    const { signInUserProfile } = await import('#/store/api/signInActions');
    await act(() => dispatch(signInUserProfile(createCredentials(member))));
    await act(() => dispatch(trips.refreshMemberTrips()));
    await act(() => dispatch(trips.findTrips({ lastName: 'Rivera', code: HOLD })));
    host.airline.setFault((request) =>
      request.path.includes(path) ? respondWith('{}', 500) : undefined,
    );
    const respond = host.airline.delayResponse(path);
    await act(async () => {
      const paying = dispatch(payHold(createTarget(HOLD)));
      await host.airline.waitForResponses();
      await NavigationService.showModal({ screen: 'SETTINGS' });
      respond();
      await paying;
    });
    expect(host.getScreenNames()).toEqual(['SETTINGS']);
  },
);

it('opens the checkout for a member, once for two presses, and not after a server error', async () => {
  await signIn();
  host.airline.setFault(({ path }) =>
    path.includes('manage/pnr') ? respondWith('{}', 500) : undefined,
  );
  await pay();
  expect(host.getScreenNames()).not.toContain(CHECKOUT);
  expect(findTrip(HOLD).reservationStatus).toContain('ON_HOLD');

  // Once check-in is open, manage booking may not find the hold any more.
  host.airline.setFault(({ path }) =>
    path.includes('manage/pnr') ? respondWith('{"code":"PNR_NOT_FOUND"}', 404) : undefined,
  );
  await pay();
  expect(host.store.getState().errorHandling).toMatchObject({ customTitleButton: 'Call us' });
  expect(getPurchaseStatus(host.store.getState(), HOLD).kind).toBe('held');

  await host.reset();
  host.airline.setFault();
  const lookups = host.airline.getRequestsTo('manage/pnr').length;
  await pay(2);
  await host.waitForScreen(CHECKOUT);
  expect(host.airline.getRequestsTo('manage/pnr')).toHaveLength(lookups + 1);
});

it('does not call a hold paid that the airline has canceled meanwhile', async () => {
  await signIn();
  const cancelHold = async (response: Response) =>
    respondWith((await response.text()).replaceAll('"ON_HOLD_FARELOCK"', '"CANCELLED"'));
  host.airline.setFault((request) =>
    request.path.includes('pnr')
      ? host.airline.forwardRequest(request).then(cancelHold)
      : undefined,
  );
  await pay();
  expect(host.getScreenNames()).not.toContain(CHECKOUT);
  expect(getPurchaseStatus(host.store.getState(), HOLD).kind).toBe('expired');
});

it('opens the trip that the user has pressed last, whichever response comes last', async () => {
  await signIn();
  const respondToFirst = host.airline.delayResponse('manage/pnr');
  const lookups = host.airline.getRequestsTo('manage/pnr').length;
  const { dispatch } = host.store;
  const open = jest.spyOn(Navigation, 'push').mockClear();
  const openModal = jest.spyOn(Navigation, 'showModal').mockClear();
  await act(async () => {
    const first = dispatch(payHold(createTarget(HOLD)));
    await waitFor(() => expect(host.airline.getRequestsTo('manage/pnr')).toHaveLength(lookups + 1));
    await dispatch(payHold(createTarget('APARTA')));
    respondToFirst();
    await first;
  });
  await host.waitForScreen(CHECKOUT);
  const opened = JSON.stringify([open.mock.calls, openModal.mock.calls]);
  expect(opened).toContain('APARTA');
  expect(opened).not.toContain(HOLD);
});

it('opens the trip that the user has pressed last, even if the first one is still being saved', async () => {
  await signIn();
  const { dispatch } = host.store;
  const open = jest.spyOn(Navigation, 'showModal').mockClear();
  const respondToFirst = host.airline.delayResponse(({ method }) => method === 'PUT');
  const paying = [dispatch(payHold(createTarget(HOLD)))];
  await host.airline.waitForResponses();
  const respondToLast = host.airline.delayResponse('manage/pnr');
  paying.push(dispatch(payHold(createTarget('APARTA'))));
  for (const respond of [respondToFirst, respondToLast]) {
    await act(async () => {
      await host.airline.waitForResponses();
      respond();
      await host.airline.waitForResponses();
    });
  }
  await act(() => Promise.all(paying));
  await host.waitForScreen(CHECKOUT);
  expect(JSON.stringify(open.mock.calls)).toContain('APARTA');
});

it("opens the checkout for a new booking that is not on the member's list yet", async () => {
  const { payBooking, defaultBookingOptions } =
    await import('#/pages/developer/shared/prepareBooking');
  const { fetchBookedTrip } = await import('#/store/trips/fetchBookedTrip');
  await signIn();
  const { dispatch } = host.store;
  const purchase = await act(() =>
    dispatch(payBooking({ ...defaultBookingOptions, payment: 'in cash' })),
  );
  const { pnr: code } = purchase as { pnr: string };
  const sendRequest = host.airline.delayResponse(
    ({ method, path }) => method === 'POST' && path.includes('trip'),
    'request',
  );
  await act(() => dispatch(fetchBookedTrip({ code, lastName: 'Rivera' })));
  await act(async () => {
    const paying = dispatch(payHold(createTarget(code)));
    sendRequest();
    await paying;
  });
  await host.waitForScreen(CHECKOUT);
  expect(host.getScreenNames()).not.toContain('WEB_VIEW');
});
