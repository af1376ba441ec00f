import { act, waitFor } from '@testing-library/react-native';

import { NavigationService } from '#/config/NavigationService';
import { Navigation } from '#/platform/navigation';
import { respondWith, createCredentials } from '#/services/airlineTestUtils';
import { getPurchaseStatus } from '#/store/purchases/purchaseStatus';

import { createTestApp } from '../flowTestUtils';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsTestUtils'));

const CHECKOUT = 'MY_TRIPS_CHECK_IN_CHECKOUT';
const HELD = 'FIJADA';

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
  await host.airline.renew();
  await host.reset();
});
afterEach(async () => {
  const { signOut } = await import('#/store/signOut');
  host.airline.setFault();
  await act(() => host.store.dispatch(signOut()));
});
afterAll(() => host.airline.close());

const findTrip = (pnrCode: string) =>
  host.store
    .getState()
    .tripsCollection.flatMap((trip) => trip.getAllPNR())
    .find((trip) => trip.pnrCode === pnrCode)!;

const toHeld = (pnrCode: string) => {
  const [leg] = findTrip(pnrCode).getAllLegs();
  return { componentId: host.topId(), pnrCode, legCode: leg!.legCode };
};

const pay = async (presses = 1) => {
  const trip = toHeld(HELD);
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

it('sends a guest to the page of the airline that takes the payment, and reads the trip anew when that closes', async () => {
  const show = jest.spyOn(NavigationService, 'showModal');
  await act(() => host.store.dispatch(trips.findTrips({ lastName: 'Rivera', code: HELD })));
  await pay();
  await host.reach('WEB_VIEW');
  const { uri, onClose } = show.mock.lastCall![0].passProps as { uri: string; onClose: () => void };
  expect(uri).toContain(`/mx/en/payment?pnr=${HELD}&lastName=Rivera`);
  const lookups = host.airline.sentTo('checkin/pnr').length;
  await act(async () => {
    onClose();
    await host.airline.whenQuiet();
  });
  expect(host.airline.sentTo('checkin/pnr')).toHaveLength(lookups + 1);
});

it('takes over what was paid on the page of the airline, also when another payment begins as it closes', async () => {
  const show = jest.spyOn(NavigationService, 'showModal');
  for (const code of [HELD, 'APARTA']) {
    await act(() => host.store.dispatch(trips.findTrips({ lastName: 'Rivera', code })));
  }
  await pay();
  await host.reach('WEB_VIEW');
  const { onClose } = show.mock.lastCall![0].passProps as { onClose: () => void };
  const before = findTrip(HELD).updatedTime!;
  const answer = host.airline.holdBack('checkin/pnr');
  await act(async () => {
    onClose();
    await host.airline.whenQuiet();
    await host.store.dispatch(payHold(toHeld('APARTA')));
    answer();
    await host.airline.whenQuiet();
  });
  expect(findTrip(HELD).updatedTime!.isAfter(before)).toBe(true);
});

it.each([
  ['on the site', '100200300', 'trip'],
  ['in the app', '100200302', 'manage/pnr'],
])(
  'opens nothing over the page that somebody has gone on to before a payment %s could begin',
  async (_where, member, path) => {
    const { dispatch } = host.store;
    const { signInUserProfile } = await import('#/store/api/signInActions');
    await act(() => dispatch(signInUserProfile(createCredentials(member))));
    await act(() => dispatch(trips.refreshMemberTrips()));
    await act(() => dispatch(trips.findTrips({ lastName: 'Rivera', code: HELD })));
    host.airline.setFault((request) =>
      request.path.includes(path) ? respondWith('{}', 500) : undefined,
    );
    const answer = host.airline.holdBack(path);
    await act(async () => {
      const paying = dispatch(payHold(toHeld(HELD)));
      await host.airline.whenQuiet();
      await NavigationService.showModal({ screen: 'SETTINGS' });
      answer();
      await paying;
    });
    expect(host.names()).toEqual(['SETTINGS']);
  },
);

it('takes a member to the checkout, once for two presses, and nowhere when the airline fails', async () => {
  await signIn();
  host.airline.setFault(({ path }) =>
    path.includes('manage/pnr') ? respondWith('{}', 500) : undefined,
  );
  await pay();
  expect(host.names()).not.toContain(CHECKOUT);
  expect(findTrip(HELD).reservationStatus).toContain('ON_HOLD');

  // With its check-in open, manage booking may have it no longer.
  host.airline.setFault(({ path }) =>
    path.includes('manage/pnr') ? respondWith('{"code":"PNR_NOT_FOUND"}', 404) : undefined,
  );
  await pay();
  expect(host.store.getState().errorHandling).toMatchObject({ customTitleButton: 'Call us' });
  expect(getPurchaseStatus(host.store.getState(), HELD).kind).toBe('held');

  await host.reset();
  host.airline.setFault();
  const lookups = host.airline.sentTo('manage/pnr').length;
  await pay(2);
  await host.reach(CHECKOUT);
  expect(host.airline.sentTo('manage/pnr')).toHaveLength(lookups + 1);
});

it('opens the trip that was pressed last, whichever answer comes last', async () => {
  await signIn();
  const answerFirst = host.airline.holdBack('manage/pnr');
  const lookups = host.airline.sentTo('manage/pnr').length;
  const { dispatch } = host.store;
  const open = jest.spyOn(Navigation, 'push').mockClear();
  const openModal = jest.spyOn(Navigation, 'showModal').mockClear();
  await act(async () => {
    const first = dispatch(payHold(toHeld(HELD)));
    await waitFor(() => expect(host.airline.sentTo('manage/pnr')).toHaveLength(lookups + 1));
    await dispatch(payHold(toHeld('APARTA')));
    answerFirst();
    await first;
  });
  await host.reach(CHECKOUT);
  const opened = JSON.stringify([open.mock.calls, openModal.mock.calls]);
  expect(opened).toContain('APARTA');
  expect(opened).not.toContain(HELD);
});

it('opens the trip that was pressed last, also where the first one is saved before that', async () => {
  await signIn();
  const { dispatch } = host.store;
  const open = jest.spyOn(Navigation, 'showModal').mockClear();
  const answerFirst = host.airline.holdBack(({ method }) => method === 'PUT');
  const paying = [dispatch(payHold(toHeld(HELD)))];
  await host.airline.whenQuiet();
  const answerLast = host.airline.holdBack('manage/pnr');
  paying.push(dispatch(payHold(toHeld('APARTA'))));
  for (const answer of [answerFirst, answerLast]) {
    await act(async () => {
      await host.airline.whenQuiet();
      answer();
      await host.airline.whenQuiet();
    });
  }
  await act(() => Promise.all(paying));
  await host.reach(CHECKOUT);
  expect(JSON.stringify(open.mock.calls)).toContain('APARTA');
});

it('takes a member to the checkout for a trip that has just been booked, before their list tells of it', async () => {
  const { payBooking, defaultBookingOptions } =
    await import('#/pages/developer/shared/prepareBooking');
  const { fetchBookedTrip } = await import('#/store/trips/fetchBookedTrip');
  await signIn();
  const { dispatch } = host.store;
  const purchase = await act(() =>
    dispatch(payBooking({ ...defaultBookingOptions, payment: 'in cash' })),
  );
  const { pnr: code } = purchase as { pnr: string };
  // Its place on the list is still on its way.
  const add = host.airline.holdBack(
    ({ method, path }) => method === 'POST' && path.includes('trip'),
    'there',
  );
  await act(() => dispatch(fetchBookedTrip({ code, lastName: 'Rivera' })));
  await act(async () => {
    const paying = dispatch(payHold(toHeld(code)));
    add();
    await paying;
  });
  await host.reach(CHECKOUT);
  expect(host.names()).not.toContain('WEB_VIEW');
});
