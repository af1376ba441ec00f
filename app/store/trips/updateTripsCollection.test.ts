import { createTestStore } from '#/components/page/pageTestUtils';
import { makeLegIn, makeTrip } from '#/models/trips/fixtures';
import { setClock } from '#/platform/clock';
import { makeState } from '#/reducers/stateFixtures';

import { getAllPNRFromTripCollection } from './reservationSelectors';
import { removeOldTrips } from './updateTripsCollection';

const TWELVE_DAYS_AGO = -12 * 24;

test('removes trips ten days after they end, but keeps paid trips with a canceled flight', () => {
  setClock(new Date());
  const cancelled = [makeLegIn(TWELVE_DAYS_AGO, { flightStatus: 'CANCELLED' })];
  const trips = [
    makeTrip({ pnrCode: 'FLOWN1', legs: [makeLegIn(TWELVE_DAYS_AGO)] }),
    makeTrip({ pnrCode: 'OWED11', legs: cancelled }),
    makeTrip({ pnrCode: 'OWED22', legs: [...cancelled, makeLegIn(TWELVE_DAYS_AGO)] }),
    makeTrip({ pnrCode: 'UNPAID', legs: cancelled, reservationStatus: 'ON_HOLD' }),
  ];
  const { dispatch, getState } = createTestStore(makeState({ trips }));
  dispatch(removeOldTrips());
  const codes = getAllPNRFromTripCollection(getState()).map(({ pnrCode }) => pnrCode);
  expect(codes).toEqual(['OWED11', 'OWED22']);
  setClock();
});
