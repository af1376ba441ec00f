import { act, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { makeLegIn, makeTrip } from '#/models/trips/fixtures';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { setClock } from '#/platform/clock';
import type { SentOrder } from '#/models/purchases/order';
import { makeState } from '#/reducers/stateFixtures';
import { getPendingTripCode } from '#/store/orders/orderSelectors';

import MyTrips from './MyTrips';

jest.mock('#/components/page/usePreloadScreens');
jest.mock('#/services/pushRegistration', () => ({
  getEngagementPlatformsIds: () => Promise.resolve({}),
}));
jest.mock('#/services/ApiService', () => ({
  ApiService: { retrieveUserProfileMyTrips: () => Promise.reject(new Error('No answer')) },
}));

test("shows an error, not an empty list, while a member's trips could not be loaded", async () => {
  const guest = await renderPage(MyTrips);
  expect(screen.getByText('No trips yet')).toBeOnTheScreen();
  guest.unmount();

  await renderPage(MyTrips, {}, makeState({ member: {} }));
  expect(await screen.findByText("We couldn't load your trips")).toBeOnTheScreen();
  expect(screen.queryByText('No trips yet')).toBeNull();
});

test('shows the code of a trip that cannot be rendered, and the other trips', async () => {
  for (const level of ['error', 'warn'] as const) jest.spyOn(console, level).mockImplementation();
  const damaged = { segment: { arrivalAirport: {} as string } };
  const trips = [
    makeTrip({ pnrCode: 'BROKEN', legs: [makeLegIn(30, damaged)] }),
    makeTrip({ pnrCode: 'WHOLE1', legs: [makeLegIn(40)] }),
  ];
  await renderPage(MyTrips, {}, makeState({ trips }));
  expect(screen.getByTestId('TRIP_WHOLE1')).toBeOnTheScreen();
  expect(screen.getByText("We couldn't show trip BROKEN")).toBeOnTheScreen();
});

test('does not offer check-in while it is unknown which travelers have checked in', async () => {
  const legs = [makeLegIn(20, { checkinStatus: 'OPEN' })];
  const trip = makeTrip({ pnrCode: 'LISTED', legs, travelers: [], isCalledCheckin: false });
  await renderPage(MyTrips, {}, makeState({ trips: [trip] }));
  expect(await screen.findByTestId('TRIP_LISTED')).toBeOnTheScreen();
  expect(screen.queryByText('Check-in open')).toBeNull();
});

test('shows a notice about a new trip until the trip is in the list', async () => {
  const order: SentOrder = {
    cartId: '1',
    flow: 'BOOKING',
    subject: 'MEX-CUN',
    pnrCode: 'BOOKED',
    lastName: 'Luna',
    email: '',
    isPayment: true,
    sentAt: Date.now(),
    state: 'paid',
    isTold: true,
    isSettled: false,
  };
  const [other, booked] = ['OTHER1', 'BOOKED'].map((pnrCode) =>
    makeTrip({ pnrCode, legs: [makeLegIn(40)] }),
  ) as [PNRUIModel, PNRUIModel];
  const notice = 'Your trip BOOKED is booked';
  const first = await renderPage(MyTrips, {}, makeState({ trips: [other], orders: [order] }));
  expect(await screen.findByText(notice)).toBeOnTheScreen();
  expect(screen.getByTestId('TRIP_OTHER1')).toBeOnTheScreen();
  first.unmount();

  // Only its receipt is still missing.
  const state = makeState({ trips: [other, booked], orders: [order] });
  expect(getPendingTripCode(state)).toBeUndefined();
});

test('analytics receive the trips of a member once for each time that the list is loaded', async () => {
  const { store, sent } = await renderPage(MyTrips, {}, makeState({ member: {} }));
  const countEventsAfterLoad = async (at: string) => {
    sent.length = 0;
    setClock(at);
    await act(async () => {
      store.dispatch({ type: 'RETRIEVE_USER_PROFILE_MY_TRIPS_SUCCESS', result: {} });
    });
    const payloads = JSON.stringify(sent.map(({ payload }) => payload));
    return payloads.split('Not Save Active Trips').length - 1;
  };
  expect([
    await countEventsAfterLoad('2026-12-22T12:00:00Z'),
    await countEventsAfterLoad('2026-12-22T12:30:00Z'),
  ]).toEqual([1, 1]);
  setClock();
});
