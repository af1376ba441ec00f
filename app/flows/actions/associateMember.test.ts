import { createTestStore } from '#/components/page/pageTestUtils';
import { PNRUIModel } from '#/models/trips/PNRUIModel';
import { makeState } from '#/reducers/stateFixtures';

import { associateMember } from './associateMember';

const ana = { firstName: 'Ana', lastName: 'Rivera', dateOfBirth: '1988-03-04' };
const member = { ffNumber: '100200302', passengerData: ana };

test.each([
  ['their number with a wrong birth date', { ...ana, dateOfBirth: '1988-04-03' }, '100200302', []],
  ['no traveler of their name', { firstName: 'Diego', lastName: 'Marín' }, '', []],
  [
    'a traveler of their name with a second first name',
    { ...ana, firstName: 'Ana Sofía' },
    '',
    ['ERROR_DATA'],
  ],
])(
  'a member who adds a trip with %s gets a notice only if the traveler may be the member',
  async (_case, traveler, frequentFlyerNumber, notices) => {
    const { dispatch, getState } = createTestStore(makeState({ member }));
    const travelerInfo = [{ ...traveler, frequentFlyerNumber }];
    const trip = new PNRUIModel({ pnrCode: 'ABIERT', carts: [{ travelerInfo }] });
    await dispatch(associateMember(trip, ''));
    expect(getState().recentFFN.map(({ ffnAssociation }) => ffnAssociation)).toEqual(notices);
  },
);
