import { createTestStore } from '#/components/page/pageTestUtils';
import { makeLegIn, makeTrip } from '#/models/trips/fixtures';
import { makeState } from '#/reducers/stateFixtures';

import { startCheckIn } from './legActions';
import { manageLeg } from './manageLeg';
import { buyBridgePass, buySeats } from './offerActions';

jest.mock('./legActions', () => ({ startCheckIn: jest.fn(() => () => undefined) }));
jest.mock('./manageLeg', () => ({ manageLeg: jest.fn(() => () => undefined) }));

test.each([
  ['in manage booking before check-in opens', 'CLOSED_DOMESTIC_WINDOW', manageLeg],
  ['at check-in once that is open, even if the trip can still be managed', 'OPEN', startCheckIn],
])('seats and bridge passes are bought %s', async (_place, checkinStatus, start) => {
  const leg = makeLegIn(20, { manageStatus: 'OPEN', checkinStatus });
  const trip = makeTrip({ legs: [leg] });
  const { dispatch } = createTestStore(makeState({ trips: [trip] }));
  const target = { componentId: '', pnrCode: trip.pnrCode, legCode: leg.legCode };
  await dispatch(buySeats(target));
  await dispatch(buyBridgePass(target));
  expect(start).toHaveBeenCalledTimes(2);
});
