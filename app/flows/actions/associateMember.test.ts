import { createTestStore } from '#/components/page/pageTestUtils';
import { PNRUIModel } from '#/models/trips/PNRUIModel';
import { makeState } from '#/reducers/stateFixtures';

import { associateMember } from './associateMember';

const ana = { firstName: 'Ana', lastName: 'Rivera', dateOfBirth: '1988-03-04' };
const member = { ffNumber: '100200302', passengerData: ana };

test.each([
  [
    'her number beside a mistyped birth date',
    { ...ana, dateOfBirth: '1988-04-03' },
    '100200302',
    [],
  ],
  ['nobody of her name', { firstName: 'Diego', lastName: 'Marín' }, '', []],
  ['her with a second name', { ...ana, firstName: 'Ana Sofía' }, '', ['ERROR_DATA']],
])(
  'a member who adds a trip that has %s hears of a missing number only where it may be hers',
  async (_has, traveler, frequentFlyerNumber, told) => {
    const { dispatch, getState } = createTestStore(makeState({ member }));
    const travelerInfo = [{ ...traveler, frequentFlyerNumber }];
    const trip = new PNRUIModel({ pnrCode: 'ABIERT', carts: [{ travelerInfo }] });
    await dispatch(associateMember(trip, ''));
    expect(getState().recentFFN.map(({ ffnAssociation }) => ffnAssociation)).toEqual(told);
  },
);
