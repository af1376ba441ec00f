import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { makeLegIn, makeTrip } from '#/models/trips/fixtures';
import { makeState } from '#/reducers/stateFixtures';

import { HoldNotice } from './HoldNotice';

test.each([
  [5.4, /^You have 5 hours to pay$/],
  [1.4, /^Your booking is held until \d/],
])('a guest reads how long they can pay, with %s hours left', async (hoursToExpire, text) => {
  const hold = { reservationStatus: 'ON_HOLD', hoursToExpire };
  const trip = makeTrip({ pnrCode: 'APARTA', legs: [72], ...hold });
  const { legCode } = trip.getAllLegs()[0]!;
  await renderPage(HoldNotice, { pnrCode: 'APARTA', legCode }, makeState({ trips: [trip] }));
  expect(screen.getByText(text)).toBeOnTheScreen();
});

test('a member reads that the fare is locked, even if the reservation is only "on hold"', async () => {
  const trip = makeTrip({ reservationStatus: 'ON_HOLD', hoursToExpire: 5 });
  const { legCode } = trip.getAllLegs()[0]!;
  const memberTrips = [{ pnrCode: 'ABC123', pnrStatus: 'ON_HOLD_FARELOCK' }];
  const state = makeState({ trips: [trip], member: {}, memberTrips });
  await renderPage(HoldNotice, { pnrCode: 'ABC123', legCode }, state);
  expect(screen.getByText('Your fare is locked')).toBeOnTheScreen();
});

test('shows the text of the airline without its markup', async () => {
  const hold = { reservationStatus: 'ON_HOLD', hoursToExpire: 5 };
  const trip = makeTrip({ pnrCode: 'APARTA', legs: [72], ...hold });
  const { legCode } = trip.getAllLegs()[0]!;
  const text = 'Hurry! You have **!{varOneText} hours** to pay!';
  const state = makeState({ trips: [trip] });
  const bundles = { NATIVE: { MY_TRIPS_ON_HOLD_AVAILABLE_TITLE: text } };
  await renderPage(
    HoldNotice,
    { pnrCode: 'APARTA', legCode },
    { ...state, language: { ...state.language, bundles } },
  );
  expect(screen.getByText('Hurry! You have 5 hours to pay!')).toBeOnTheScreen();
});

test.each([
  [5, 'Pay for this one too: APARTA'],
  [-1, undefined],
])(
  'a user who has paid for the same flight in another booking is told so, with %s hours left',
  async (hoursToExpire, pay) => {
    const travelers = [{ firstName: 'Ana', lastName: 'Rivera' }];
    const leg = makeLegIn(72);
    const hold = { reservationStatus: 'ON_HOLD', hoursToExpire };
    const trips = [
      makeTrip({ pnrCode: 'APARTA', legs: [leg], travelers, ...hold }),
      makeTrip({ pnrCode: 'PAGADA', legs: [leg], travelers, reservationStatus: 'PAID' }),
    ];
    await renderPage(HoldNotice, { pnrCode: 'APARTA', legCode: leg.legCode }, makeState({ trips }));
    expect(screen.getByText('You already have this flight')).toBeOnTheScreen();
    expect(
      screen.queryAllByRole('button').map((button) => button.props.accessibilityLabel),
    ).toEqual(pay ? [pay] : []);
  },
);
