import { createTestStore } from '#/components/page/pageTestUtils';
import { makeLegIn, makeTrip } from '#/models/trips/fixtures';
import { setClock } from '#/platform/clock';
import { makeState } from '#/reducers/stateFixtures';

import { getAllPNRFromTripCollection } from './api/reservationSelectors';
import { removeOldTrips } from './updateTripsCollection';

const HOURS_AGO = -12 * 24;

test('a trip goes ten days after it, but not while its travellers have another flight to choose', () => {
  setClock(new Date());
  const cancelled = [makeLegIn(HOURS_AGO, { flightStatus: 'CANCELLED' })];
  const trips = [
    makeTrip({ pnrCode: 'FLOWN1', legs: [makeLegIn(HOURS_AGO)] }),
    makeTrip({ pnrCode: 'OWED11', legs: cancelled }),
    makeTrip({ pnrCode: 'OWED22', legs: [...cancelled, makeLegIn(HOURS_AGO)] }),
    makeTrip({ pnrCode: 'UNPAID', legs: cancelled, reservationStatus: 'ON_HOLD' }),
  ];
  const { dispatch, getState } = createTestStore(makeState({ trips }));
  dispatch(removeOldTrips());
  const codes = getAllPNRFromTripCollection(getState()).map(({ pnrCode }) => pnrCode);
  expect(codes).toEqual(['OWED11', 'OWED22']);
  setClock();
});
