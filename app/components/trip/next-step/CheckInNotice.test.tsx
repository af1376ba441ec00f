import { screen } from '@testing-library/react-native';

import { openPage } from '#/components/page/pageForTest';
import { makeLegIn, makeTrip } from '#/models/trips/fixtures';
import { makeState } from '#/reducers/stateForTest';

import { CheckInNotice } from './CheckInNotice';

const [done, waiting] = [true, false].map((checkinStatus) => ({ firstName: 'Ana', checkinStatus }));
const grandmother = { firstName: 'Eva', ssrRemarks: { ssrCodes: ['WCHR'] } };

test.each([
  ['can still check in here', [waiting!, grandmother], false],
  ['have their passes', [done!, grandmother], true],
  ['were checked in there, as a group', Array.from({ length: 8 }, () => done!), false],
])(
  'whether the counter checks in who is left, once the others %s',
  async (_, travelers, isTold) => {
    const pnr = makeTrip({ legs: [makeLegIn(20, { checkinStatus: 'OPEN' })], travelers });
    const [leg] = pnr.getAllLegs();
    await openPage(CheckInNotice, { pnr, leg: leg! }, makeState({ trips: [pnr] }));
    expect(screen.queryByText('Check in at the counter') !== null).toBe(isTold);
  },
);
