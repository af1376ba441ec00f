import { act, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { makeLegIn, makeTrip } from '#/models/trips/fixtures';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { setClock } from '#/platform/clock';
import type { SentOrder } from '#/reducers/orders';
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

test("a member's list that has never come is not told to be empty; a guest's is", async () => {
  const guest = await renderPage(MyTrips);
  expect(screen.getByText('no trips')).toBeOnTheScreen();
  guest.unmount();

  await renderPage(MyTrips, {}, makeState({ member: {} }));
  expect(await screen.findByText("We couldn't load your trips")).toBeOnTheScreen();
  expect(screen.queryByText('no trips')).toBeNull();
});

test('a trip that cannot be drawn leaves the others in view', async () => {
  for (const level of ['error', 'warn'] as const) jest.spyOn(console, level).mockImplementation();
  const damaged = { segment: { arrivalAirport: {} as string } };
  const trips = [
    makeTrip({ pnrCode: 'BROKEN', legs: [makeLegIn(30, damaged)] }),
    makeTrip({ pnrCode: 'WHOLE1', legs: [makeLegIn(40)] }),
  ];
  await renderPage(MyTrips, {}, makeState({ trips }));
  expect(screen.getByTestId('TRIP_WHOLE1')).toBeOnTheScreen();
  expect(screen.queryByTestId('TRIP_BROKEN')).toBeNull();
});

test('nobody is asked to check in on a trip of which it is not known who has done so', async () => {
  const legs = [makeLegIn(20, { checkinStatus: 'OPEN' })];
  const trip = makeTrip({ pnrCode: 'LISTED', legs, travelers: [], isCalledCheckin: false });
  await renderPage(MyTrips, {}, makeState({ trips: [trip] }));
  expect(await screen.findByTestId('TRIP_LISTED')).toBeOnTheScreen();
  expect(screen.queryByText('Check-in open')).toBeNull();
});

test('a new trip that has yet to come is told above the others, and no more once it is there', async () => {
  const order: SentOrder = {
    ...{ cartId: '1', flow: 'BOOKING', subject: 'MEX-CUN', pnrCode: 'BOOKED' },
    ...{ lastName: 'Luna', email: '', isPayment: true, sentAt: Date.now() },
    ...{ state: 'paid', isTold: true, isSettled: false },
  };
  const [other, booked] = ['OTHER1', 'BOOKED'].map((pnrCode) =>
    makeTrip({ pnrCode, legs: [makeLegIn(40)] }),
  ) as [PNRUIModel, PNRUIModel];
  const told = 'Your trip BOOKED is booked';
  const first = await renderPage(MyTrips, {}, makeState({ trips: [other], orders: [order] }));
  expect(await screen.findByText(told)).toBeOnTheScreen();
  expect(screen.getByTestId('TRIP_OTHER1')).toBeOnTheScreen();
  first.unmount();

  // Its receipt alone is still to be sent.
  const state = makeState({ trips: [other, booked], orders: [order] });
  expect(getPendingTripCode(state)).toBeUndefined();
});

test("analytics hear what is on a member's list once for each time that it was read, also from Home", async () => {
  const { store, sent } = await renderPage(MyTrips, {}, makeState({ member: {} }));
  const read = async (at: string) => {
    sent.length = 0;
    setClock(at);
    await act(async () => {
      store.dispatch({ type: 'RETRIEVE_USER_PROFILE_MY_TRIPS_SUCCESS', result: {} });
    });
    const told = JSON.stringify(sent.map(({ payload }) => payload));
    return told.split('Not Save Active Trips').length - 1;
  };
  expect([await read('2026-12-22T12:00:00Z'), await read('2026-12-22T12:30:00Z')]).toEqual([1, 1]);
  setClock();
});
